// Live reload: the bundler serves the app on PORT, and the station services use the next port.
import { spawn } from 'node:child_process';
import { buildEnvironment, readTarget } from './lib/buildWeb.mjs';
import { readPort } from './lib/port.mjs';

const target = readTarget();
const port = await readPort({ count: 2 });
const servicesPort = port + 1;

const start = (command, args, env) => {
  // Without a terminal, the bundler leaves out its codes for phones, which this app can't use.
  const stdio = ['ignore', 'pipe', 'inherit'];
  const child = spawn(command, args, { stdio, env: { ...process.env, ...env } });
  child.stdout.pipe(process.stdout);
  child.on('close', (code) => process.exit(code ?? 0));
  return child;
};

console.log(`${target.name} with live reload: http://localhost:${port}`);

// The services send the stations' texts, which are part of the app's code.
const watched = ['services', 'src/config'].map((folder) => `--watch-path=${folder}`);
const children = [
  start(process.execPath, ['--import', 'tsx', ...watched, 'services/main.ts'], {
    PORT: String(servicesPort),
    STATION: target.station,
  }),
  // Not through npx, which would end without it and leave the port taken.
  start(process.execPath, ['node_modules/expo/bin/cli', 'start', '--web', '--port', String(port)], {
    ...buildEnvironment(target),
    EXPO_PUBLIC_SERVICES_URL: `http://localhost:${servicesPort}`,
    BROWSER: 'none',
  }),
];
process.on('exit', () => children.forEach((child) => child.kill()));
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit(0));
