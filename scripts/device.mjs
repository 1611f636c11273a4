// Builds the app of one station for a phone, and starts it there.
import { spawn } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { readConfig } from './lib/buildPhones.mjs';
import { readTarget } from './lib/buildWeb.mjs';

const [os, ...options] = process.argv.slice(2);
const target = readTarget();

// The native project has the app's name, pictures and rights. Expo makes it only where there is
// none, so another station or setting needs a new one.
const stamp = `.expo/${os}-config.json`;
const config = await readConfig(target);
if (!existsSync(stamp) || readFileSync(stamp, 'utf8') !== config) {
  rmSync(os, { recursive: true, force: true });
  mkdirSync('.expo', { recursive: true });
  writeFileSync(stamp, config);
}

const build = spawn('npx', ['expo', `run:${os}`, ...options], {
  stdio: 'inherit',
  env: {
    ...process.env,
    EXPO_PUBLIC_STATION: target.station,
    EXPO_PUBLIC_ENVIRONMENT: target.environment,
  },
});
build.on('close', (code) => process.exit(code ?? 0));
