const characters: Readonly<Record<string, string>> = {
  amp: '&',
  lt: '<',
  gt: '>',
  quot: '"',
  apos: "'",
  nbsp: '\u00A0',
};

/** Reads the characters that markup escapes: "Kunst &amp; Kultur", "Wahl &#8211; live". */
export const decodeCharacters = (text: string): string =>
  text.replace(/&(?:(amp|lt|gt|quot|apos|nbsp)|#(\d{2,6}));/g, (written, name: string, code) =>
    code ? String.fromCodePoint(Number(code)) : (characters[name] ?? written),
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
