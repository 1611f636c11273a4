// Builds the app of one station for a phone, and starts it there.
import { spawn } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { readTarget } from './lib/buildWeb.mjs';

const [os, ...options] = process.argv.slice(2);
const { station, environment } = readTarget();

// The native project has the station's name and pictures. Expo would use it for the next one too.
const stamp = `.expo/${os}-station`;
if (!existsSync(stamp) || readFileSync(stamp, 'utf8') !== station) {
  rmSync(os, { recursive: true, force: true });
  mkdirSync('.expo', { recursive: true });
  writeFileSync(stamp, station);
}

const build = spawn('npx', ['expo', `run:${os}`, ...options], {
  stdio: 'inherit',
  env: { ...process.env, EXPO_PUBLIC_STATION: station, EXPO_PUBLIC_ENVIRONMENT: environment },
});
build.on('close', (code) => process.exit(code ?? 0));
