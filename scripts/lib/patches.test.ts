/*
 * Tests the patching on a tiny package in a temporary folder, made anew for each test. The patches
 * run in a child process, whose output is the error's message, or empty on success. The last test
 * compares the project's own patches with its package.json instead.
 */
import { execFileSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import packageFile from '../../package.json';

/**
 * The first hunk replaces a line, the second only adds one. `four` belongs to neither and must
 * stay.
 */
const PATCH = `--- a/pack/a.kt
+++ b/pack/a.kt
@@ -1,3 +1,3 @@
 one
-two
+zwei
 three
@@ -5,2 +5,3 @@
 five
+fünf und ein halb
 six
`;

let folder = '';
const file = () => join(folder, 'pack/a.kt');

/** Applies the patches like the set-up script; returns the message of an error. */
const apply = (): string => {
  // The error is caught, so the child exits with 0 and `execFileSync` returns the message instead
  // of throwing.
  const script = `import(${JSON.stringify(join(__dirname, 'patches.mjs'))})
    .then(({ applyPatches }) => applyPatches(${JSON.stringify(folder)}))
    .catch(({ message }) => process.stdout.write(message))`;
  return execFileSync(process.execPath, ['-e', script], { encoding: 'utf8' });
};

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'patches-'));
  mkdirSync(join(folder, 'patches'));
  mkdirSync(join(folder, 'pack'));
  writeFileSync(join(folder, 'patches/pack.patch'), PATCH);
  writeFileSync(file(), 'one\ntwo\nthree\nfour\nfive\nsix\n');
});
afterEach(() => rmSync(folder, { recursive: true }));

test('a patch is applied once, however often it is asked for', () => {
  const patched = 'one\nzwei\nthree\nfour\nfive\nfünf und ein halb\nsix\n';
  for (const _time of [1, 2]) {
    expect(apply()).toBe('');
    expect(readFileSync(file(), 'utf8')).toBe(patched);
  }
});

test('a changed patch takes the place of its last version', () => {
  apply();
  // This works only from the saved original: in the patched file, `five` and `six` are no longer
  // neighbours, so the second hunk wouldn't fit.
  writeFileSync(join(folder, 'patches/pack.patch'), PATCH.replace('+fünf', '+etwa fünf'));
  apply();
  expect(readFileSync(file(), 'utf8')).toBe(
    'one\nzwei\nthree\nfour\nfive\netwa fünf und ein halb\nsix\n',
  );
});

test('a patch that doesn’t fit any more says so, and leaves the file alone', () => {
  // `new` breaks only the second hunk. The first still fits, but nothing is written before all
  // hunks do, so `two` remains.
  writeFileSync(file(), 'one\ntwo\nthree\nfour\nfive\nnew\nsix\n');
  expect(apply()).toBe(
    'patches/pack.patch doesn’t fit the installed package: pack/a.kt has changed',
  );
  expect(readFileSync(file(), 'utf8')).toContain('two');
});

test('the patched libraries of Expo are built from source, because they come ready-built', () => {
  // The package's name ends at the first `+` of the patch's name. The list in package.json must be
  // sorted too.
  const names = readdirSync(join(__dirname, '../../patches')).map((name) => name.split('+')[0]!);
  expect(packageFile.expo.autolinking.buildFromSource).toEqual(
    names.filter((name) => name.startsWith('expo-')).sort(),
  );
});
