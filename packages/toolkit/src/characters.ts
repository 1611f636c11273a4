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
  laquo: '«',
  raquo: '»',
  szlig: 'ß',
};

/** They follow their letter: "&uuml;", "&eacute;". */
const accents: Readonly<Record<string, string>> = {
  uml: '\u0308',
  acute: '\u0301',
  grave: '\u0300',
  circ: '\u0302',
  tilde: '\u0303',
  cedil: '\u0327',
};

const anyOf = (names: object): string => Object.keys(names).join('|');
const escaped = new RegExp(
  String.raw`&(?:(${anyOf(characters)})|([a-zA-Z])(${anyOf(accents)})|#(\d{2,6}|[xX][\da-fA-F]{2,5}));`,
  'g',
);

/** Reads the characters that markup escapes: "Kunst &amp; Kultur", "Wahl &#8211; live". */
export const decodeCharacters = (text: string): string =>
  text.replace(escaped, (_written, name: string, letter: string, accent: string, code: string) => {
    if (letter) return `${letter}${accents[accent] ?? ''}`.normalize('NFC');
    return name ? (characters[name] ?? '') : String.fromCodePoint(Number(`0${code}`));
  });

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
