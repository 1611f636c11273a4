import { createHash } from 'node:crypto';

/** Derives the id from its input, so favourites and links still work after a restart. */
export const idOf = (...words: (string | number)[]): string => {
  const hex = createHash('sha1').update(words.join('/')).digest('hex');
  return [
    hex.slice(0, 8),
    hex.slice(8, 12),
    `4${hex.slice(13, 16)}`,
    `8${hex.slice(17, 20)}`,
    hex.slice(20, 32),
  ].join('-');
};
