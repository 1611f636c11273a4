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
