// All checks that a change must pass: types, lint, unit tests, both phone bundles and the browser
// tests. All of them run even if one fails, so that one run shows every problem.
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { buildEnvironment, buildWeb } from './lib/buildWeb.mjs';
import { findChromium } from './lib/chromium.mjs';
import { run } from './lib/run.mjs';

const target = { station: 'orbela', environment: 'live' };
const scratch = mkdtempSync(join(tmpdir(), 'station-radio-'));
const failed = [];
let checks = 0;

const check = async (name, command, args, env = {}) => {
  const start = Date.now();
  checks += 1;
  const { code, output } = await run(command, args, { quiet: true, env });
  const seconds = Math.round((Date.now() - start) / 1000);
  console.log(`\n=== ${name}: ${code === 0 ? 'passed' : 'FAILED'} (${seconds} s)`);
  if (code === 0) {
    console.log(output.trim().split('\n').slice(-6).join('\n'));
  } else {
    failed.push(name);
    console.log(output);
  }
};

const bundle = (platform) =>
  check(
    `${platform} bundle`,
    'npx',
    ['expo', 'export', '-p', platform, '--no-bytecode', '--output-dir', join(scratch, platform)],
    buildEnvironment(target),
  );

await Promise.all([
  check('types', process.execPath, ['scripts/types.mjs']),
  check('lint', 'npx', ['eslint', '.']),
  check('format', 'npx', ['prettier', '--check', '.']),
]);
await Promise.all([
  check('unit tests', 'npx', ['jest', '--maxWorkers=4']),
  bundle('android').then(() => bundle('ios')),
]);

const webRoot = await buildWeb(target, 'dist/test', { EXPO_PUBLIC_TEST_BRIDGE: '1' });
await check('browser tests', 'npx', ['playwright', 'test'], {
  CHROMIUM_PATH: await findChromium(),
  WEB_ROOT: webRoot,
});

rmSync(scratch, { recursive: true, force: true });
console.log(failed.length === 0 ? '\nAll checks passed.' : `\nFailed: ${failed.join(', ')}.`);
console.log(`checks: ${checks - failed.length} passed, ${failed.length} failed`);
process.exit(failed.length === 0 ? 0 : 1);
