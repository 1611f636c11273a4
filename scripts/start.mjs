import { spawn } from 'node:child_process';
import { buildWeb, readTarget } from './lib/buildWeb.mjs';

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
