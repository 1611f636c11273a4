/*
 * Runs `migrate` with its own numbered steps, each leaving a letter in the salt, so that the
 * result shows which steps ran and in what order.
 */
import { migrate, type StoredTree } from './migrations';

const append = (letter: string) => (tree: StoredTree) => ({
  ...tree,
  quassl: { salt: `${String(tree.quassl?.salt)}${letter}` },
});

const steps = {
  1: append('a'),
  // A failing step is reported but doesn't stop the later ones: without a version, 1 adds "a", 2
  // throws, the gap from 3 to 9 is passed over and 10 adds "c", which gives "-ac".
  2: () => {
    throw new Error('unforeseen');
  },
  10: append('c'),
};

test.each<[version: unknown, salt: string, broken: string[]]>([
  [undefined, '-ac', ['migration 2']],
  [-1, '-ac', ['migration 2']],
  [1, '-c', ['migration 2']],
  [2, '-c', []],
  [10, '-', []],
  [11, '-', []],
])('a state of version %s gets all newer migrations, in order', (version, salt, expected) => {
  const broken: string[] = [];
  const stored = { quassl: { salt: '-' }, ...(version ? { _persist: { version } } : {}) };
  const tree = migrate(stored, (step) => broken.push(step), steps);
  expect([tree.quassl?.salt, broken]).toEqual([salt, expected]);
});
