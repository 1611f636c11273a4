/** The width of a bold letter, as a part of the font size. */
const getLetterWidth = (letter: string): number => {
  if ('ijl '.includes(letter)) return 0.3;
  if ('frt'.includes(letter)) return 0.4;
  return 'mwMW'.includes(letter) ? 0.84 : 0.58;
};

/** The width of a header's title, in font sizes. */
export const getTitleWidth = (text: string): number =>
  [...text].reduce((sum, letter) => sum + getLetterWidth(letter), 0);
