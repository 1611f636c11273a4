import { spawn } from 'node:child_process';
import { createServer } from 'node:net';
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
console.log(`Building ${target.name} for the browser …`);
const webRoot = await buildWeb(target, `dist/${target.station}-${target.environment}`);

const services = spawn(process.execPath, ['--import', 'tsx', 'services/main.ts'], {
  stdio: 'inherit',
  env: {
    ...process.env,
    STATION: target.station,
    ENVIRONMENT: target.environment,
    WEB_ROOT: webRoot,
  },
});
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => services.kill(signal));
services.on('close', (code) => process.exit(code ?? 0));
