const characters: Readonly<Record<string, string>> = {
  '&amp;': '&',
  '&lt;': '<',
  '&gt;': '>',
  '&quot;': '"',
  '&#39;': "'",
};

/** Reads the characters that markup escapes: "Kunst &amp; Kultur". */
export const decodeCharacters = (text: string): string =>
  text.replace(/&(?:amp|lt|gt|quot|#39);/g, (name) => characters[name] ?? name);
