/*
 * Finds a Chromium program for the browser tests, or installs one. Both ways end in the same
 * search, so an installation that failed shows as undefined, like a search without a result.
 */
import { accessSync, constants, existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { run } from './run.mjs';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

const isProgram = (path) => {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
};

/**
 * Imported only here, so a missing playwright-core counts as no download instead of stopping the
 * search.
 */
const ownDownload = async () => {
  try {
    const { chromium } = await import('playwright-core');
    return existsSync(chromium.executablePath()) ? chromium.executablePath() : undefined;
  } catch {
    return undefined;
  }
};

/** The path of Chromium: from CHROMIUM_PATH, from PATH, or from an earlier download. */
export const findChromium = async () => {
  const named = process.env.CHROMIUM_PATH;
  // A wrong CHROMIUM_PATH ends the search, so that no other browser takes its place unnoticed.
  if (named) return isProgram(named) ? named : undefined;
  const folders = (process.env.PATH ?? '').split(delimiter);
  // The name counts before the folder: `chromium` in the last folder wins over `google-chrome` in
  // the first.
  const onPath = names
    .flatMap((name) => folders.map((folder) => join(folder, name)))
    .find(isProgram);
  return onPath ?? (await ownDownload());
};

const installFromDebian = async () => {
  // Windows has no `getuid`, so the result is false there too.
  if (process.getuid?.() !== 0 || !isProgram('/usr/bin/apt-get')) return false;
  const env = { DEBIAN_FRONTEND: 'noninteractive' };
  await run('apt-get', ['update', '-q'], { env });
  const install = [
    'install',
    '-y',
    '-q',
    '--no-install-recommends',
    'chromium',
    'fonts-liberation',
  ];
  return (await run('apt-get', install, { env })).code === 0;
};

export const installChromium = async () => {
  console.log('Installing Chromium for the browser tests …');
  if (!(await installFromDebian())) {
    await run('npx', ['playwright-core', 'install', 'chromium']);
  }
  return findChromium();
};
