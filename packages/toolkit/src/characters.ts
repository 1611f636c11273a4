const characters: Readonly<Record<string, string>> = {
  amp: '&',
  lt: '<',
  gt: '>',
  quot: '"',
  apos: "'",
  nbsp: '\u00A0',
  shy: '\u00AD',
  ndash: '–',
  mdash: '—',
  hellip: '…',
  euro: '€',
  bdquo: '„',
  ldquo: '“',
  rdquo: '”',
  sbquo: '‚',
  lsquo: '‘',
  rsquo: '’',
  auml: 'ä',
  ouml: 'ö',
  uuml: 'ü',
  Auml: 'Ä',
  Ouml: 'Ö',
  Uuml: 'Ü',
  szlig: 'ß',
};

const escaped = new RegExp(
  String.raw`&(?:(${Object.keys(characters).join('|')})|#(\d{2,6}|[xX][\da-fA-F]{2,5}));`,
  'g',
);

/** Reads the characters that markup escapes: "Kunst &amp; Kultur", "Wahl &#8211; live". */
export const decodeCharacters = (text: string): string =>
  text.replace(escaped, (_written, name: string, code: string) =>
    name ? (characters[name] ?? '') : String.fromCodePoint(Number(`0${code}`)),
  );

/**
 * The text to search for. Texts copied from pages and files can contain invisible characters, and
 * umlauts made of two characters, with which the services would find nothing.
 */
export const toSearchText = (typed: string): string =>
  typed
    .normalize('NFC')
    .replace(/[\u00AD\u200B]/g, '')
    .replace(/\s+/g, ' ')
    .trim();
