/*
 * Runs device.mjs in a temporary folder, with a small shell script as `npx` that returns the
 * setting as the configuration and tells by `mkdir` whether the native project was still there.
 */
import { execFileSync } from 'node:child_process';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { delimiter, join } from 'node:path';

/** Like Expo's tools, makes the native project only where there is none. */
const tools = `#!/bin/sh
if [ "$2" = config ]; then
  echo "{\\"googleServicesFile\\":\\"$GOOGLE_SERVICES_FILE\\"}"
elif mkdir android 2>/dev/null; then
  echo new
else
  echo kept
fi
`;

test('a phone’s project is made anew when a setting has changed, and only then', () => {
  const folder = mkdtempSync(join(tmpdir(), 'device-'));
  // Must be executable; the folder comes first in PATH, so this `npx` is the one found.
  writeFileSync(join(folder, 'npx'), tools, { mode: 0o755 });
  const build = (file: string): string =>
    execFileSync(process.execPath, [join(__dirname, 'device.mjs'), 'android'], {
      cwd: folder,
      encoding: 'utf8',
      env: {
        ...process.env,
        PATH: [folder, process.env.PATH].join(delimiter),
        GOOGLE_SERVICES_FILE: file,
      },
    }).trim();
  // The runs share one folder, so their order matters: the third finds a stamp with the old
  // setting, and the project is deleted and made again.
  expect(['', '', 'google.json', 'google.json'].map(build)).toEqual(['new', 'kept', 'new', 'kept']);
  rmSync(folder, { recursive: true });
});
