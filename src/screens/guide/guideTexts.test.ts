/*
 * Checks that getEntryLabel strips tags, turns a line break into a space and leaves no blank lines
 * for absent fields.
 */
import { getEntryLabel } from './guideTexts';

test('a programme is read without the markup of its texts', () => {
  const entry = {
    startTime: '2026-03-03T16:00:00+01:00',
    sendetitel: 'Session',
    untertitel: ['Live aus dem <em>Hof</em>', 'Kunst<br>und mehr'],
    kurztext: '<p>Mit <a href="https://funk.de">Chor</a></p>',
  };
  expect(getEntryLabel(entry, true)).toBe(
    'Live 16:00 Session\nLive aus dem Hof Kunst und mehr\nMit Chor',
  );
});
