/** A number that stays the same for the same text: it chooses among songs and voices. */
export const sumOf = (text: string): number =>
  [...text].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 9973, 7);
