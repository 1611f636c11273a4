/** A simple hash of a text, used to select demo data that stays the same on each request. */
export const sumOf = (text: string): number =>
  [...text].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 9973, 7);
