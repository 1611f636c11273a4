/*
 * Draws twelve square pictures per topic and expects none to fail as XML; DOMParser reports bad
 * markup through a parsererror element instead of throwing.
 */
import { drawPicture, topics } from './picture';

const isBroken = (key: string): boolean =>
  new DOMParser()
    .parseFromString(drawPicture(key, 'square-m'), 'image/svg+xml')
    .querySelector('parsererror') !== null;

test('browsers can read the pictures of every motif', () => {
  const keys = topics.flatMap((topic) =>
    // Enough for each of the motif's drawings.
    Array.from({ length: 12 }, (_, index) => `${topic}-${index}`),
  );
  expect(keys.filter(isBroken)).toEqual([]);
});
