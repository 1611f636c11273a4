import { readFileSync } from 'node:fs';
import { finishWeb } from './finishWeb.mjs';
import { giveUp, knownReason, run } from './run.mjs';

const stations = JSON.parse(readFileSync(new URL('../../stations.json', import.meta.url), 'utf8'));
const environments = ['live', 'stage', 'dev'];

/** Reads the station and environment from the variables STATION and ENVIRONMENT. */
export const readTarget = () => {
  const { STATION: station = 'orbela', ENVIRONMENT: environment = 'live' } = process.env;
  if (!stations[station]) {
    giveUp(`There is no station "${station}". Known: ${Object.keys(stations).join(', ')}.`);
  }
  if (!environments.includes(environment)) {
    giveUp(`There is no environment "${environment}". Known: ${environments.join(', ')}.`);
  }
  return { station, environment, name: stations[station].name };
};

export const buildEnvironment = ({ station, environment }) => ({
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_PUBLIC_STATION: station,
  EXPO_PUBLIC_ENVIRONMENT: environment,
});

/**
 * Imports take their value once, instead of asking the other module at each use. The app starts 5 %
 * faster; modules that import each other in a circle wouldn't work.
 */
const plainImports = { EXPO_UNSTABLE_LIVE_BINDINGS: '0' };

/** Builds the web app of one station into a folder and resolves with that folder. */
export const buildWeb = async (target, folder, env = {}) => {
  const environment = { ...process.env, ...buildEnvironment(target), ...plainImports, ...env };
  const build = await run('npx', ['expo', 'export', '-p', 'web', '--output-dir', folder], {
    env: environment,
  });
  if (build.code !== 0) {
    giveUp(knownReason(build.output) ?? `The web app can’t be built:\n${build.output}`);
  }
  await finishWeb(folder, environment);
  return folder;
};
