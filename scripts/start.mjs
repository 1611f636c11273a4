import { spawn } from 'node:child_process';
import { createServer } from 'node:net';
import { buildPhones } from './lib/buildPhones.mjs';
import { buildWeb, readTarget } from './lib/buildWeb.mjs';
import { giveUp } from './lib/run.mjs';

const port = Number(process.env.PORT ?? 8080);
if (!(port > 0 && port < 65536)) giveUp('PORT must be a number from 1 to 65535.');
const isTaken = await new Promise((resolve) => {
  const probe = createServer();
  probe.once('error', ({ code }) => resolve(code === 'EADDRINUSE'));
  probe.listen(port, () => probe.close(() => resolve(false)));
});
// Checked before the build, which takes a minute.
if (isTaken) {
  giveUp(`Port ${port} is in use: end the other program, or choose another: PORT=${port + 10}.`);
}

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
    STATION: target.station,
    WEB_ROOT: webRoot,
  },
});
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => services.kill(signal));
services.on('close', (code) => process.exit(code ?? 0));
