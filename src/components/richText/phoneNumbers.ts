type Piece = { piece: string; isNumber: boolean };

/** "0800 123 45 67", "0221/5678-90", "(030) 12345", "+49 221 567890", "0049 221 567890" */
const candidate =
  /(?:(?:\+|00)[1-9]\d{0,2}|\(0[1-9]\d{1,4}\)|0[1-9]\d{1,})(?:(?: ?[-/–] ?| ?\(0\) ?| )?\d+)*/g;

const FEWEST_DIGITS = 7;

/** Part of a longer number, a date, an amount of money or a code, not a phone number. */
const isCut = (before: string, after: string): boolean =>
  /[\w.,+/-]$|\d[: ]$/.test(before) || /^(?:\w|[.,:]\d)/.test(after);

/** Cuts a text at its phone numbers. */
export const findPhoneNumbers = (text: string): Piece[] => {
  // Editors keep a number on one line by spaces that don't break.
  const spaced = text.replace(/[\u00A0\u202F]/g, ' ');
  const pieces: Piece[] = [];
  let end = 0;
  for (const { 0: number, index } of spaced.matchAll(candidate)) {
    const behind = index + number.length;
    const isShort = number.replace(/\D/g, '').length < FEWEST_DIGITS;
    const before = spaced.slice(Math.max(0, index - 2), index);
    if (isShort || isCut(before, spaced.slice(behind, behind + 2))) continue;
    if (index > end) pieces.push({ piece: text.slice(end, index), isNumber: false });
    pieces.push({ piece: text.slice(index, behind), isNumber: true });
    end = behind;
  }
  if (end < text.length) pieces.push({ piece: text.slice(end), isNumber: false });
  return pieces;
};

/** As it is dialled: "(0)" is for those who call from inside the country. */
export const getDialled = (number: string): string =>
  `tel:${number.replace('(0)', '').replace(/[^\d+]/g, '')}`;
