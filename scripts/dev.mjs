// Live reload: the bundler serves the app on PORT, and the station services use the next port.
import { spawn } from 'node:child_process';
import { buildEnvironment, readTarget } from './lib/buildWeb.mjs';

const target = readTarget();
const port = Number(process.env.PORT ?? 8080);
const servicesPort = port + 1;

const start = (command, args, env) => {
  const child = spawn(command, args, { stdio: 'inherit', env: { ...process.env, ...env } });
  child.on('close', (code) => process.exit(code ?? 0));
  return child;
};

const children = [
  start(process.execPath, ['--import', 'tsx', '--watch-path=services', 'services/main.ts'], {
    PORT: String(servicesPort),
    STATION: target.station,
  }),
  start('npx', ['expo', 'start', '--web', '--port', String(port)], {
    ...buildEnvironment(target),
    EXPO_PUBLIC_SERVICES_URL: `http://localhost:${servicesPort}`,
    BROWSER: 'none',
  }),
];
process.on('exit', () => children.forEach((child) => child.kill()));
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit(0));
