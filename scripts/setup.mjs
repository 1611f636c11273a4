// Prepares a fresh clone for building the app. Until the packages are installed, it can import only
// Node's own modules.
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { findChromium, installChromium } from './lib/chromium.mjs';
import { applyPatches } from './lib/patches.mjs';
import { giveUp, knownReason, run } from './lib/run.mjs';
import { takeTurn } from './lib/turn.mjs';

const needed = [20, 19];
const [major = 0, minor = 0] = process.versions.node.split('.').map(Number);
if (major < needed[0] || (major === needed[0] && minor < needed[1])) {
  giveUp(`This needs Node.js ${needed.join('.')} or newer; here is ${process.versions.node}.`);
}

const stampFile = 'node_modules/.installed-lock';
const lock = createHash('sha256').update(readFileSync('package-lock.json')).digest('hex');
const isInstalled = () => existsSync(stampFile) && readFileSync(stampFile, 'utf8') === lock;

const explain = (error) => giveUp(knownReason(String(error)) ?? String(error));

const markInstalled = () => {
  try {
    writeFileSync(stampFile, lock);
  } catch (error) {
    explain(error);
  }
};

const install = async () => {
  console.log('Installing packages …');
  const { code, output } = await run('npm', ['ci', '--no-audit', '--no-fund']);
  if (code !== 0) {
    giveUp(knownReason(output) ?? `The packages can’t be installed:\n${output}`);
  }
  markInstalled();
};

/** Returns the reason if the patches can't be applied. */
const patch = () => {
  try {
    applyPatches();
  } catch ({ message }) {
    return knownReason(message) ?? message;
  }
};

// npm runs this script at the end of `npm install`, so that nothing is left for the first start.
if (process.env.npm_lifecycle_event === 'postinstall') {
  markInstalled();
  const misfit = patch();
  if (misfit) giveUp(misfit);
  process.exit();
}

const wasInstalled = isInstalled();
if (!wasInstalled) {
  await takeTurn().catch(explain);
  if (!isInstalled()) await install();
}
let trouble = patch();
if (trouble && wasInstalled) {
  // The installed packages may contain an older version of the patch, unless another start has
  // replaced them in the meantime.
  await takeTurn().catch(explain);
  if (patch()) await install();
  trouble = patch();
}
if (trouble) giveUp(trouble);

if (process.argv.includes('--browser') && !(await findChromium())) {
  const named = process.env.CHROMIUM_PATH;
  if (named) giveUp(`CHROMIUM_PATH names no program: ${named}`);
  if (!(await installChromium())) {
    giveUp('Chromium can’t be installed: install it yourself, and name it in CHROMIUM_PATH.');
  }
}
