/*
 * Builds the app for the chosen target, then runs the station services as a child process. The
 * services learn the port, the station and the folder of the build from their environment, so the
 * build must be finished first. From then on this process only passes on signals and ends when the
 * child does.
 */
import { spawn } from 'node:child_process';
import { buildPhones } from './lib/buildPhones.mjs';
import { buildWeb, readTarget } from './lib/buildWeb.mjs';
import { readPort } from './lib/port.mjs';
import { giveUp } from './lib/run.mjs';

const port = await readPort();
const target = readTarget();
const folder = `${target.station}-${target.environment}`;
const isPhone = process.argv[2] === 'phone';
console.log(`Building ${target.name} for ${isPhone ? 'the simulated phone' : 'the browser'} …`);
const webRoot = isPhone
  ? await buildPhones(target, `dist/phone-${folder}`)
  : await buildWeb(target, `dist/${folder}`);

const services = spawn(process.execPath, ['--import', 'tsx', 'services/main.ts'], {
  stdio: 'inherit',
  env: {
    ...process.env,
    PORT: String(port),
    STATION: target.station,
    WEB_ROOT: webRoot,
  },
});
/**
 * Tells a requested end from a foreign one, since a child killed by a signal reports null as its
 * code in both cases. After Ctrl+C, the exit code is therefore 0.
 */
let isEnding = false;
for (const signal of ['SIGINT', 'SIGTERM']) {
  process.on(signal, () => {
    isEnding = true;
    services.kill(signal);
  });
}
services.on('close', (code) => {
  // Something else has ended the services, and the open page can't reach them any more.
  if (code === null && !isEnding) giveUp('The station services were ended: start them again.');
  process.exit(code ?? 0);
});
