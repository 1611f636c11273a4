/*
 * Checks that an error in one row leaves its neighbour on the page, and that a new row object
 * brings the row back.
 */
import { render } from '@testing-library/react';
import { type OverviewSection } from '@/api/model';
import { RowGuard } from './RowGuard';

/**
 * Throws on null, as the `!` has no effect at run time.
 */
const Row = ({ title }: { title: string | null }) => <p>{title!.toUpperCase()}</p>;

/**
 * Each call creates a new `row` object, which is what makes the guard try again.
 */
const drawPage = (title: string | null) => (
  <>
    <RowGuard row={{ display: title } as unknown as OverviewSection}>
      <Row title={title} />
    </RowGuard>
    <p>Next row</p>
  </>
);

it('leaves out a row that can’t be drawn, until it has new content', () => {
  // React logs render errors even if a boundary catches them.
  const log = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const { container, rerender } = render(drawPage(null));
  expect(container.textContent).toBe('Next row');
  rerender(drawPage('a'));
  expect(container.textContent).toBe('ANext row');
  log.mockRestore();
});
