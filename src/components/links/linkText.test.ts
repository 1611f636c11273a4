/*
 * Pins down how running text is cut at its addresses and which of the pieces count as links.
 * `getTextParts` is tested by position: in each group of three, entry 1 is the mail address and
 * entry 2 the link. `isLinkText` then decides by the top-level domain, and `getLinkText` gives the
 * words to show.
 */
import { getLinkText, getTextParts, isLinkText } from './linkText';

describe('getTextParts', () => {
  test('cuts a text into three entries per address and the rest', () => {
    // The pattern has two capture groups, and `split` puts both into the result, with undefined
    // for the one that did not match. Two addresses therefore give 2 * 3 + 1 = 7 entries.
    expect(getTextParts('Mail an studio@funk.de oder www.funk.de/hilfe besuchen')).toEqual([
      'Mail an ',
      'studio@funk.de',
      undefined,
      ' oder ',
      undefined,
      'www.funk.de/hilfe',
      ' besuchen',
    ]);
  });

  // Null and undefined give an empty list, but an empty text still gives one entry. In
  // "danke.grüße" the letter after ".gr" is a "ü", which the pattern refuses as the end of a name.
  test.each([
    [undefined, []],
    ['', ['']],
    ['Nur Text', ['Nur Text']],
    ['danke.grüße', ['danke.grüße']],
  ])('%p has no address', (text, parts) => expect(getTextParts(text)).toEqual(parts));

  test.each([
    ['Siehe www.funk.de.', 'www.funk.de'],
    ['(mehr: https://funk.de/a-b)', 'https://funk.de/a-b'],
    ['https://funk.de/bild_gross.html?x=1&y=ä', 'https://funk.de/bild_gross.html?x=1&y=ä'],
    ['Auf hör-mal.de, jetzt', 'hör-mal.de'],
    ['Auf funk.de/straße, jetzt', 'funk.de/straße'],
    ['Teil 2 (funk.de/2) und mehr', 'funk.de/2'],
    ['Siehe funk.de/wiki/Merkur_(Planet).', 'funk.de/wiki/Merkur_(Planet)'],
    ['Auf www.funk.de(kostenlos)', 'www.funk.de'],
    ['https://funk.de/größe,bild-100.html!', 'https://funk.de/größe,bild-100.html'],
    ['Folgt uns: https://funk.de/@orbela.radio!', 'https://funk.de/@orbela.radio'],
    ['Karte: www.funk.de/maps/@50.9,6.9,15z.', 'www.funk.de/maps/@50.9,6.9,15z'],
    ['Danke!funk.de/chor👍', 'funk.de/chor'],
    ['u.a. auf https://t.me/orbela', 'https://t.me/orbela'],
    ['Auf *www.funk.de*…', 'www.funk.de'],
    ['Auf https://www.çiçek-straße.de/a', 'https://www.çiçek-straße.de/a'],
  ])('finds the whole address and no punctuation in %p', (text, link) =>
    expect(getTextParts(text)[2]).toBe(link),
  );

  // Colon, comma, bracket and emoji are in none of the character sets for a mail address, so each
  // of them ends it.
  test.each([
    'Fragen (an info@funk.de)?',
    'E-Mail:info@funk.de',
    'info@funk.de,chor@funk.de',
    '📧info@funk.de👍',
  ])('takes nothing but the mail address from %p', (text) =>
    expect(getTextParts(text)[1]).toBe('info@funk.de'),
  );
});

test('a long text without a link is read at once', () => {
  // Not by the clock, because a busy machine lets the test wait.
  const start = process.cpuUsage();
  // 8000 characters without a dot: the pattern can start at many places and fails at each, which
  // is the costly case.
  expect(getTextParts('http'.repeat(2000))).toHaveLength(1);
  // `cpuUsage` counts in microseconds; divided by 1000, the limit is 1000 ms of computing time.
  expect(process.cpuUsage(start).user / 1000).toBeLessThan(1000);
});

test.each([
  ['www.funk.de', true],
  ['https://funk.radio/live', true],
  ['Frage.Antwort', false],
  ['gern.Es', false],
  ['song.mp3', false],
  ['kein Link', false],
  // The third label of a long host is taken for its top level.
  ['a.b.funk.de', false],
  ['https://a.b.funk.de', true],
  ['https://www.straße.de', true],
  ['https://funk.de.Das', false],
  ['', false],
])('isLinkText(%p) is %p', (text, expected) => expect(isLinkText(text)).toBe(expected));

test('a link is shown without its scheme', () =>
  expect(getLinkText('https://www.funk.de')).toBe('www.funk.de'));
