/*
 * Tests the waiting with real programs that share a temporary folder and write to one log there.
 */
import { spawn } from 'node:child_process';
import { mkdirSync, mkdtempSync, readFileSync, rmSync, utimesSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

const turn = join(__dirname, 'turn.mjs');
/**
 * Half a second lies between the two entries, so programs running at once would log `begin begin`.
 */
const work = `
  import { appendFileSync } from 'node:fs';
  import { takeTurn } from ${JSON.stringify(turn)};
  await takeTurn();
  appendFileSync('log', 'begin ');
  setTimeout(() => appendFileSync('log', 'end '), 500);`;

const start = (cwd: string): Promise<unknown> =>
  new Promise((resolve) =>
    spawn(process.execPath, ['--input-type=module', '-e', work], { cwd }).on('close', resolve),
  );

test('starts in one folder install one after the other, and don’t wait for one that was killed', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'turn-'));
  const left = join(folder, '.cache/installing');
  mkdirSync(join(folder, '.cache'));
  writeFileSync(left, '');
  // A time in 1970 makes the file look abandoned, so the first start removes it after one wait.
  // The other two then compete for the turn.
  utimesSync(left, 0, 0);
  await start(folder);
  await Promise.all([start(folder), start(folder)]);
  expect(readFileSync(join(folder, 'log'), 'utf8')).toBe('begin end begin end begin end ');
  rmSync(folder, { recursive: true });
});
