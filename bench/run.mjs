// Compares the app with a minimal app from the same packages, and prints a table. The figures
// depend on the machine, so both apps are measured in one run, and no result fails a build.
import { spawn } from 'node:child_process';
import { fileURLToPath } from 'node:url';
import { buildEnvironment, buildWeb, readTarget } from '../scripts/lib/buildWeb.mjs';
import { readPort } from '../scripts/lib/port.mjs';
import { giveUp, run } from '../scripts/lib/run.mjs';
import { launch, openPhone } from './browser.mjs';
import { measurePlayback } from './figures/playback.mjs';
import { measureProgramme } from './figures/programme.mjs';
import { measureScrolling } from './figures/scrolling.mjs';
import { measureStart } from './figures/start.mjs';
import { measureTaps } from './figures/taps.mjs';

/**
 * Two neighbouring ports: the app is served on the first, the bare app on the next.
 */
const port = await readPort({ usual: 8090, count: 2 });
const runs = Number(process.env.RUNS ?? 5);

const buildBare = async (target) => {
  // Both paths are resolved from this file, so the command may be started in any folder.
  const folder = fileURLToPath(new URL('../dist/bare', import.meta.url));
  const build = await run('npx', ['expo', 'export', '-p', 'web', '--output-dir', folder], {
    env: buildEnvironment(target),
    cwd: fileURLToPath(new URL('bare', import.meta.url)),
  });
  if (build.code !== 0) giveUp(`The bare app can’t be built:\n${build.output}`);
  return folder;
};

/** Starts the station services; resolves with their address when they answer. */
const serve = async (station, webRoot, ownPort) => {
  // Each app gets a process of its own with the same station data; they differ in port and in the
  // folder they serve.
  const services = spawn(process.execPath, ['--import', 'tsx', 'services/main.ts'], {
    env: { ...process.env, PORT: String(ownPort), STATION: station, WEB_ROOT: webRoot },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  // A child process outlives its parent unless it is killed. This also runs after `process.exit`.
  process.on('exit', () => services.kill());
  // The first output is taken as the sign that the services listen. If they end, then or later,
  // the whole benchmark ends with code 1, as there is nothing left to measure.
  await new Promise((resolve) => {
    services.stdout.once('data', resolve);
    services.once('close', () => process.exit(1));
  });
  return `http://localhost:${ownPort}`;
};

/** The browser's storage after a first visit: the introduction is closed, one audio was played. */
const visitOnce = async (browser, app) => {
  const { page, close } = await openPhone(browser);
  await page.goto(app);
  await page.getByText('Einleitung beenden').click();
  await page.locator('[data-testid=teaser-rail] [aria-label=Abspielen]').first().click();
  await page.waitForFunction(() => globalThis.playing);
  await page.waitForTimeout(3_000);
  // Leaves the app first, so that it can't write to its storage any more while this is read.
  await page.goto('about:blank');
  const storageState = await page.context().storageState();
  await close();
  return storageState;
};

/**
 * A missing value gives a dash, but zero is shown as a number. With 'kB' the value is in bytes:
 * 512345 becomes "512 kB". Others keep one decimal: 16.66 with 'ms' becomes "16.7 ms".
 */
const show = (value, unit = '') => {
  if (value === null || value === undefined) return '–';
  if (unit === 'kB') return `${Math.round(value / 1000)} kB`;
  return `${Math.round(value * 10) / 10} ${unit}`.trim();
};

const target = readTarget();
console.log(`Building ${target.name} and a bare app …`);
const appFolder = await buildWeb(target, `dist/${target.station}-${target.environment}`);
const bareFolder = await buildBare(target);
const app = await serve(target.station, appFolder, port);
const bare = await serve(target.station, bareFolder, port + 1);
const browser = await launch();
const { station } = target;
/**
 * Must come before the measurements, whose pages start from this storage and so without the
 * introduction.
 */
const storageState = await visitOnce(browser, app);
const bench = { browser, app, bare, runs, station, storageState };

const table = [];
// One after the other, because measurements at the same time would compete for the machine.
for (const measure of [
  measureStart,
  measureTaps,
  measureScrolling,
  measureProgramme,
  measurePlayback,
]) {
  console.log(`${measure.name} …`);
  // A measurement that fails loses its own rows, and the table still shows the others.
  try {
    table.push(...(await measure(bench)));
  } catch (error) {
    console.log(`${measure.name} gave up: ${error.message.split('\n')[0]}`);
  }
}
await browser.close();

// The figure's name is the key, so names must differ between all measurements, or a later row
// replaces an earlier one.
console.table(
  Object.fromEntries(
    table.map(({ figure, unit, ...values }) => [
      figure,
      {
        app: show(values.app, unit),
        'bare app': show(values.bare, unit),
        budget: show(values.budget, unit),
      },
    ]),
  ),
);
// The services still run and would keep this process alive. Exiting also triggers the handlers
// that kill them.
process.exit(0);
