/*
 * Checks how a combined headline is split into its parts, and that the label for screen readers
 * contains only the first part.
 */
import { render, screen } from '@testing-library/react';
import { Frame } from '@/api/testing/Frame';
import { HorizontalListHeader } from './HorizontalListHeader';

it.each([
  ['Neu | Jeden Tag', ['Neu', 'Jeden Tag']],
  // The service's texts arrive without the space at their end.
  ['Neu |', ['Neu']],
  ['| Jeden Tag', ['Jeden Tag']],
  ['Rock|Pop', ['Rock|Pop']],
])('shows the parts of "%s" without their separator', (fullHeadline, parts) => {
  // No itemLength is passed, so the label shows its default of 0.
  render(<HorizontalListHeader fullHeadline={fullHeadline} />, { wrapper: Frame });
  const heading = screen.getByRole('heading');
  expect([...heading.children].map(({ textContent }) => textContent)).toEqual(parts);
  expect(heading.getAttribute('aria-label')).toBe(`${parts[0]}. Es gibt 0 elemente`);
});
