import { createHash } from 'node:crypto';
import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { urlOf } from '../http';

/** The fixed key of the WebSocket handshake. */
const HANDSHAKE = '258EAFA5-E914-47DA-95CA-C5AB0DC85B11';
const TEXT = 0x81;

/** Push in browsers needs keys, so each open page keeps a WebSocket connection instead. */
const lines = new Map<Duplex, string>();

/** Encodes a message of up to 64 kB as a single WebSocket frame. */
const toFrame = (text: string): Buffer => {
  const content = Buffer.from(text);
  const { length } = content;
  const size = length < 126 ? [length] : [126, length >> 8, length & 0xff];
  return Buffer.concat([Buffer.from([TEXT, ...size]), content]);
};

/** Opens a page's connection. A page only sends data to close it. */
export const openLine = (request: IncomingMessage, socket: Duplex): void => {
  const end = (): void => {
    lines.delete(socket);
    socket.destroy();
  };
  // Also for refused connections: an error of a socket that nobody handles ends the process.
  for (const event of ['data', 'end', 'close', 'error']) socket.on(event, end);
  const { pathname, searchParams } = urlOf(request);
  const key = request.headers['sec-websocket-key'];
  const token = searchParams.get('token');
  if (pathname !== '/mobilemsgs/line' || !key || !token) {
    socket.end('HTTP/1.1 404 Not Found\r\nConnection: close\r\n\r\n');
    return;
  }
  const accept = createHash('sha1').update(`${key}${HANDSHAKE}`).digest('base64');
  socket.write(
    'HTTP/1.1 101 Switching Protocols\r\nUpgrade: websocket\r\nConnection: Upgrade\r\n' +
      `Sec-WebSocket-Accept: ${accept}\r\n\r\n`,
  );
  lines.set(socket, token);
};

/** Sends a message to every open page of a device; false if there is none. */
export const sendTo = (token: string, message: object): boolean => {
  const sockets = [...lines].filter(([, owner]) => owner === token).map(([socket]) => socket);
  const frame = toFrame(JSON.stringify(message));
  for (const socket of sockets) socket.write(frame);
  return sockets.length > 0;
};

export const closeLines = (): void => {
  for (const socket of lines.keys()) socket.destroy();
  lines.clear();
};
