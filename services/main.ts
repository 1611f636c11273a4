/*
 * Starts the services with PORT, STATION and WEB_ROOT from the environment, prints their address
 * and closes them on a signal, or ends with code 1 and a readable reason.
 */
import { startServices } from './server';

const port = Number(process.env.PORT ?? 8080);

const reasons: Record<string, string> = {
  EADDRINUSE: `Port ${port} is in use: end the other program, or choose another port with PORT=${port + 10}.`,
  EACCES: `Port ${port} may not be used by this account: choose another one with PORT=8080.`,
  ERR_SOCKET_BAD_PORT: `PORT must be a number from 1 to 65535.`,
};

startServices({ port, station: process.env.STATION, webRoot: process.env.WEB_ROOT })
  .then(({ url, close }) => {
    console.log(
      `\n${process.env.WEB_ROOT ? 'The app is ready' : 'The station services answer'}: ${url}\n`,
    );
    for (const signal of ['SIGINT', 'SIGTERM'] as const) {
      // Because of once, repeating the same signal while close is still running ends the process
      // at once.
      process.once(signal, () => void close().then(() => process.exit(0)));
    }
  })
  .catch((error: NodeJS.ErrnoException) => {
    console.error(reasons[error.code ?? ''] ?? `The services can’t start: ${error.message}`);
    process.exit(1);
  });
