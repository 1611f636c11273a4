import { createServer } from 'node:net';
import { giveUp } from './run.mjs';

const isTaken = (port) =>
  new Promise((resolve) => {
    const probe = createServer();
    probe.once('error', ({ code }) => resolve(code === 'EADDRINUSE'));
    probe.listen(port, () => probe.close(() => resolve(false)));
  });

/**
 * Reads the variable PORT, and gives up if it or one of the `count` ports from there is in use.
 * Called before the build, which takes a minute.
 */
export const readPort = async ({ usual = 8080, count = 1 } = {}) => {
  const port = Number(process.env.PORT ?? usual);
  const last = port + count - 1;
  if (!(Number.isInteger(port) && port > 0 && last < 65536))
    giveUp(`PORT must be a number from 1 to ${65536 - count}.`);
  for (let next = port; next <= last; next += 1) {
    if (await isTaken(next)) {
      giveUp(
        `Port ${next} is in use: end the other program, or choose another: PORT=${port + 10}.`,
      );
    }
  }
  return port;
};
