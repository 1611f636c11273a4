/*
 * Renders the sheet once per row and checks which name its heading has for a screen reader.
 */
import { render, screen } from '@testing-library/react';
import { Frame } from '@/api/testing/Frame';
import { NewActionSheetTemplate } from './NewActionSheetTemplate';

// "Deine Region - 7 Optionen" starts with its header and is said alone; "6 Optionen zur Auswahl"
// doesn't, so "Sleeptimer, " goes before it.
test.each([
  ['Sleeptimer', '6 Optionen zur Auswahl', 'Sleeptimer, 6 Optionen zur Auswahl'],
  ['Deine Region', 'Deine Region - 7 Optionen', 'Deine Region - 7 Optionen'],
  ['Version', '', 'Version'],
])('a screen reader says %j and %j as %j', async (header, headerA11y, name) => {
  render(
    <NewActionSheetTemplate
      isVisible
      closeModal={jest.fn()}
      actionGroups={[]}
      header={header}
      headerA11y={headerA11y}
    />,
    { wrapper: Frame },
  );
  expect(await screen.findByRole('heading', { name })).toBeTruthy();
});
