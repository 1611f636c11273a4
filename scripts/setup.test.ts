/*
 * Starts the setup script twice at once in a temporary folder whose installed package holds an
 * outdated patch. The new patch doesn't fit that text, so the packages must be installed again
 * before it applies. A shell script stands in for npm and logs each run, which lets the test count
 * the installations.
 */
import { createHash } from 'node:crypto';
import { spawn } from 'node:child_process';
import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { delimiter, join } from 'node:path';

/** Installs the package as its makers have published it. */
const npm = `#!/bin/sh
echo installed >> log
sleep 0.5
rm -r node_modules
mkdir -p node_modules/pack
printf 'one\\ntwo\\n' > node_modules/pack/a.js
`;

const PATCH = `--- a/node_modules/pack/a.js
+++ b/node_modules/pack/a.js
@@ -1,2 +1,2 @@
 one
-two
+zwei
`;

test('two starts with a changed patch install the packages once', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'setup-'));
  const write = (name: string, text: string, mode?: number): void =>
    writeFileSync(join(folder, name), text, { mode });
  mkdirSync(join(folder, 'node_modules/pack'), { recursive: true });
  mkdirSync(join(folder, 'patches'));
  write('npm', npm, 0o755);
  write('package-lock.json', '{}');
  // Matches the hash of the lock file, so setup takes the packages as installed and only the patch
  // causes trouble.
  write('node_modules/.installed-lock', createHash('sha256').update('{}').digest('hex'));
  write('node_modules/pack/a.js', 'one\nan earlier patch\n');
  write('patches/pack.patch', PATCH);
  // The folder comes first in PATH, so that its npm is found before the real one.
  const env = { ...process.env, PATH: [folder, process.env.PATH].join(delimiter) };
  const start = (): Promise<unknown> =>
    new Promise((resolve) =>
      spawn(process.execPath, [join(__dirname, 'setup.mjs')], { cwd: folder, env }).on(
        'close',
        resolve,
      ),
    );
  // Both starts must succeed, including the one that finds the work already done.
  expect(await Promise.all([start(), start()])).toEqual([0, 0]);
  expect(readFileSync(join(folder, 'log'), 'utf8')).toBe('installed\n');
  expect(readFileSync(join(folder, 'node_modules/pack/a.js'), 'utf8')).toBe('one\nzwei\n');
  rmSync(folder, { recursive: true });
});
