/**
 * Turns seconds into padded minutes and seconds; 3725 gives "62:05".
 */
const pad = (value: number): string => String(value).padStart(2, '0');

/** "01:05" */
export const toClockText = (seconds: number): string =>
  `${pad(Math.floor(seconds / 60))}:${pad(Math.floor(seconds) % 60)}`;
