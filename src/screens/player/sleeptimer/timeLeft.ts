/** Keeps the line's height while there is nothing to count; a browser drops a common blank. */
const EMPTY_LINE = '\u00A0';

/** "4:59"; whole seconds first, so that a minute never has sixty of them. */
export const formatTimeLeft = (milliseconds: number): string => {
  if (milliseconds <= 0) return EMPTY_LINE;
  const seconds = Math.round(milliseconds / 1000);
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;
};
