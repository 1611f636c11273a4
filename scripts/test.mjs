// All checks that a change must pass: types, lint, unit tests, both phone bundles and the browser
// tests. All of them run even if one fails, so that one run shows every problem.
// `npm test -- e2e/search.spec.ts` runs only these browser tests, with a new build of the app.
import { buildPhone, buildSimulator } from './lib/buildPhones.mjs';
import { buildWeb } from './lib/buildWeb.mjs';
import { findChromium } from './lib/chromium.mjs';
import { run } from './lib/run.mjs';

const target = { station: 'orbela', environment: 'live' };
const phoneRoot = 'dist/test-phone';
const chosen = process.argv.slice(2);
const isComplete = chosen.length === 0;
/** Building the phones' apps takes longer than most files of tests, and a single file uses them. */
const usesPhones =
  isComplete || chosen.some((name) => !name.includes('.spec.ts') || name.includes('phones'));
const failed = [];
let checks = 0;

const check = async (name, step) => {
  const start = Date.now();
  checks += 1;
  const { code, output } = await step();
  const seconds = Math.round((Date.now() - start) / 1000);
  console.log(`\n=== ${name}: ${code === 0 ? 'passed' : 'FAILED'} (${seconds} s)`);
  if (code === 0) {
    console.log(output.trim().split('\n').slice(-6).join('\n'));
  } else {
    failed.push(name);
    console.log(output);
  }
};

const command = (name, args, env) => () => run(name, args, { env });

const bundle = (os) => check(`${os} bundle`, () => buildPhone(os, target, phoneRoot));

// Runs beside the other checks, because it takes longest but uses a single core.
const lint = isComplete && check('lint', command('npx', ['eslint', '.']));
if (isComplete) {
  await Promise.all([
    check('types', command(process.execPath, ['scripts/types.mjs'])),
    check('format', command('npx', ['prettier', '--check', '.'])),
  ]);
}
await Promise.all([
  isComplete && check('unit tests', command('npx', ['jest', '--maxWorkers=4'])),
  usesPhones && bundle('android').then(() => bundle('ios')),
]);

const [webRoot] = await Promise.all([
  buildWeb(target, 'dist/test', { EXPO_PUBLIC_TEST_BRIDGE: '1' }),
  usesPhones && buildSimulator(target, phoneRoot),
  lint,
]);
const settings = { CHROMIUM_PATH: await findChromium(), WEB_ROOT: webRoot, PHONE_ROOT: phoneRoot };
await check('browser tests', command('npx', ['playwright', 'test', ...chosen], settings));

console.log(failed.length === 0 ? '\nAll checks passed.' : `\nFailed: ${failed.join(', ')}.`);
console.log(`checks: ${checks - failed.length} passed, ${failed.length} failed`);
process.exit(failed.length === 0 ? 0 : 1);
