/** A number stays with its word: some stations' names end with one. */
export const keepNumbers = (text: string): string => text.replace(/ (?=\d)/g, '\u00a0');
