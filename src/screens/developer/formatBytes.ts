/**
 * Divides by 1024 until less than that is left or the units run out, then rounds.
 */
const units = ['Bytes', 'KiB', 'MiB', 'GiB', 'TiB', 'PiB', 'EiB', 'ZiB', 'YiB'];
const STEP = 1024;

/** "1.21 KiB"; some devices report an unknown size as -1. */
export const formatBytes = (bytes: number, decimals = 2): string => {
  // Written as a negation to catch NaN too, for which `bytes <= 0` would be false.
  if (!(bytes > 0)) return '0 Bytes';
  let index = 0;
  let count = bytes;
  while (count >= STEP && index < units.length - 1) {
    count /= STEP;
    index += 1;
  }
  // `Number` drops trailing zeros: 1024 bytes give "1.00", shown as "1 KiB".
  return `${Number(count.toFixed(Math.max(0, decimals)))} ${units[index]}`;
};
