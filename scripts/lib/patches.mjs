// Fixes for packages that have no fixed release yet: unified diffs in `patches/`.
import {
  copyFileSync,
  existsSync,
  readdirSync,
  readFileSync,
  renameSync,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';

const HUNK = /^@@ .*\n/m;

/** The lines of a hunk before and after the change. */
const readHunk = (text) => {
  const lines = text.replace(/\n$/, '').split('\n');
  const pick = (dropped) =>
    lines
      .filter((line) => !line.startsWith(dropped))
      .map((line) => line.slice(1))
      .join('\n');
  return { before: pick('+'), after: pick('-') };
};

const readPatch = (text) =>
  text
    .split(/^--- .*\n\+\+\+ b\//m)
    .slice(1)
    .map((part) => {
      const [path, ...hunks] = part.split(HUNK);
      return { path: path.trim(), hunks: hunks.map(readHunk) };
    });

const patchFile = (folder, { path, hunks }) => {
  const file = join(folder, path);
  // A changed patch wouldn't fit what its last version has left.
  const original = `${file}.original`;
  if (!existsSync(original)) copyFileSync(file, original);
  const text = hunks.reduce(
    (current, { before, after }) => {
      if (current.includes(after)) return current;
      if (!current.includes(before)) throw new Error(`${path} has changed`);
      return current.replace(before, () => after);
    },
    readFileSync(original, 'utf8'),
  );
  if (text === readFileSync(file, 'utf8')) return;
  // Written as a new file, because the old one may be hard-linked in other folders.
  writeFileSync(`${file}.new`, text);
  renameSync(`${file}.new`, file);
};

/** Applies missing patches. Throws if a patch no longer fits its package. */
export const applyPatches = (folder = '.') => {
  for (const name of readdirSync(join(folder, 'patches'))) {
    const files = readPatch(readFileSync(join(folder, 'patches', name), 'utf8'));
    try {
      files.forEach((file) => patchFile(folder, file));
    } catch (error) {
      throw new Error(`patches/${name} doesn’t fit the installed package: ${error.message}`);
    }
  }
};
