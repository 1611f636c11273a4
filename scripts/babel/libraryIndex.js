/**
 * Finds out which file each exported name of a library's index comes from, by matching the index's
 * import and export lines as text. Imports are collected first under their local names, then the
 * exports look them up. The result maps an exported name to a file and the name to import from
 * there.
 */
const { readFileSync } = require('node:fs');
const { join, dirname } = require('node:path');

/**
 * Each pattern takes one statement that begins and ends at a line's bounds; other forms are passed
 * over without an error.
 */
const statements = {
  taken: /^import \{ ([^}]+?) \} from ["'](\.[^"']+)["'];?$/gm,
  takenWhole: /^import \* as (\w+) from ["'](\.[^"']+)["'];?$/gm,
  takenDefault: /^import (\w+) from ["'](\.[^"']+)["'];?$/gm,
  passedOn: /^export \{ ([^}]+?) \} from ["'](\.[^"']+)["'];?$/gm,
  given: /^export \{ ([^}]+?) \};?$/gm,
  all: /^export \* from ["']([^."'][^"']*)["'];?$/gm,
};

/** "a, b as c" → [["a", "a"], ["b", "c"]] */
const readNames = (list) =>
  list
    .split(',')
    .map((each) => each.trim().split(' as '))
    .filter(([name]) => name)
    .map(([name, as = name]) => [name, as]);

/**
 * The source of each name that an index exports: name → {file, imported}. `indexes` contains the
 * index of each library, because one library may export everything from another.
 */
const readIndex = (library, indexes) => {
  const index = join(dirname(require.resolve(`${library}/package.json`)), indexes[library]);
  const text = readFileSync(index, 'utf8');
  const toFile = (path) => join(dirname(index), path);
  const homes = new Map();
  const locals = new Map();

  // Comes first, so that a name the index exports itself replaces the same name from another
  // library. Libraries missing in `indexes` are skipped.
  for (const [, other] of text.matchAll(statements.all)) {
    if (indexes[other]) readIndex(other, indexes).forEach((home, name) => homes.set(name, home));
  }
  for (const [, list, path] of text.matchAll(statements.taken)) {
    readNames(list).forEach(([imported, as]) => locals.set(as, { file: toFile(path), imported }));
  }
  for (const [, name, path] of text.matchAll(statements.takenWhole)) {
    locals.set(name, { file: toFile(path), imported: '*' });
  }
  for (const [, name, path] of text.matchAll(statements.takenDefault)) {
    locals.set(name, { file: toFile(path), imported: 'default' });
  }
  for (const [, list] of text.matchAll(statements.given)) {
    // With `import { a as b } from './x'` and `export { b as c }`, `c` leads to `a` in `x`. Names
    // that weren't imported here are left out.
    readNames(list).forEach(([name, as]) => locals.has(name) && homes.set(as, locals.get(name)));
  }
  for (const [, list, path] of text.matchAll(statements.passedOn)) {
    readNames(list).forEach(([imported, as]) => homes.set(as, { file: toFile(path), imported }));
  }
  return homes;
};

module.exports = { readIndex };
