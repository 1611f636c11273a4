import { cpSync, mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { build } from 'esbuild';
import { buildEnvironment } from './buildWeb.mjs';
import { readFeatureFlags, readNativeModules } from './nativeModules.mjs';
import { giveUp, run } from './run.mjs';

/** Compiles the app of one station for a phone. Resolves with the compiler's code and output. */
export const buildPhone = (os, target, folder) =>
  run('npx', ['expo', 'export', '-p', os, '--no-bytecode', '--output-dir', join(folder, os)], {
    env: buildEnvironment(target),
  });

/** The app's configuration as text. */
export const readConfig = async (target, ...options) => {
  const { code, output } = await run('npx', ['expo', 'config', '--json', ...options], {
    env: buildEnvironment(target),
  });
  if (code !== 0) giveUp(`The app’s configuration can’t be read:\n${output}`);
  return output.slice(output.indexOf('{'));
};

/** Builds the page that plays the phones, for the apps in the same folder. */
export const buildSimulator = async (target, folder) => {
  mkdirSync(folder, { recursive: true });
  const facts = {
    config: await readConfig(target, '--type', 'public'),
    modules: readNativeModules(),
    flags: readFeatureFlags(),
  };
  writeFileSync(join(folder, 'facts.json'), JSON.stringify(facts));
  await build({
    entryPoints: ['phone/main.ts'],
    bundle: true,
    format: 'esm',
    outfile: join(folder, 'phone.js'),
    logLevel: 'error',
  });
  for (const name of ['index.html', 'phone.css']) cpSync(join('phone', name), join(folder, name));
  // The app asks for its pictures and fonts by their place in the project.
  cpSync('src/assets', join(folder, 'assets/src/assets'), { recursive: true });
};

export const buildPhones = async (target, folder) => {
  const results = await Promise.all([
    buildPhone('android', target, folder),
    buildPhone('ios', target, folder),
    buildSimulator(target, folder),
  ]);
  for (const result of results) {
    if (result?.code) giveUp(`The phones’ app can’t be built:\n${result.output}`);
  }
  return folder;
};
