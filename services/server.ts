/*
 * Runs an HTTP server that answers for the services and, if a folder is given, for the built web
 * app. A request gets its cross-origin headers, has its body read, and may then be delayed, left
 * hanging or answered by an override before the routes are asked. Control routes come before
 * service routes and are exempt from overrides and recording. Errors from the handler end up in
 * one place in startServices, which turns them into a reply or cuts the connection.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';
import { refuse } from './answers';
import { controlRoutes, recordRequest, takeOverride } from './controls';
import { pickEncoding } from './encoding';
import { type ServiceReply, type ServiceRequest, urlOf } from './http';
import { sendReply } from './reply';
import { closeLines, openLine } from './push/lines';
import { createRouter } from './router';
import { serviceRoutes } from './routes';
import { newsroomControls } from './routes/messenger';
import { pushControls } from './routes/push';
import { submissionControls } from './routes/submissions';
import { createWebApp } from './webApp';

interface ServicesOptions {
  /** 0 takes any free port. */
  port: number;
  /** Folder of the built web app; without it only the services run. */
  webRoot?: string;
  station?: string;
}

export interface Services {
  url: string;
  close: () => Promise<void>;
}

const MAX_BODY = 64 * 1024 * 1024;

const crossOrigin = (request: IncomingMessage): Record<string, string> => ({
  'access-control-allow-origin': '*',
  'access-control-expose-headers': 'takeid, content-range, content-length, accept-ranges',
  ...(request.method === 'OPTIONS'
    ? {
        'access-control-allow-methods': 'GET, HEAD, POST, PUT, DELETE, OPTIONS',
        'access-control-allow-headers': String(
          request.headers['access-control-request-headers'] ?? '*',
        ),
        'access-control-max-age': '600',
      }
    : {}),
});

const readBody = async (request: IncomingMessage): Promise<Buffer | null> => {
  const parts: Buffer[] = [];
  let size = 0;
  for await (const part of request as AsyncIterable<Buffer>) {
    size += part.length;
    // Parts over the limit are read but not kept, so memory stays bounded and the sender can
    // finish and get the 413. An empty body gives an empty buffer, not null.
    if (size <= MAX_BODY) parts.push(part);
  }
  return size > MAX_BODY ? null : Buffer.concat(parts);
};

const toServiceRequest = (
  request: IncomingMessage,
  body: Buffer,
  station: string,
): ServiceRequest => {
  // Addresses in replies are built on the host that the client used; without a Host header, the
  // port of the socket stands in.
  const host = request.headers.host ?? `localhost:${request.socket.localPort}`;
  const baseUrl = `http://${host}`;
  const url = urlOf(request);
  return {
    method: request.method ?? 'GET',
    path: url.pathname,
    params: {},
    query: url.searchParams,
    headers: request.headers,
    body,
    baseUrl,
    station,
  };
};

/**
 * An override with nothing but a delay isn't a reply and lets the real answer through.
 */
const isSet = ({ status, body }: { status?: number; body?: unknown }): boolean =>
  status !== undefined || body !== undefined;

const createHandler = ({ webRoot, station = 'orbela' }: ServicesOptions) => {
  const controls = createRouter([
    ...controlRoutes,
    ...pushControls,
    ...newsroomControls,
    ...submissionControls,
  ]);
  const services = createRouter(serviceRoutes);
  const webApp = webRoot ? createWebApp(webRoot) : null;

  const answer = async (request: ServiceRequest): Promise<ServiceReply> => {
    const found =
      controls.find(request.method, request.path) ?? services.find(request.method, request.path);
    if (found) return found.route.handle({ ...request, params: found.params });
    const isRead = request.method === 'GET' || request.method === 'HEAD';
    // Unknown paths that belong to a service stay a 404 instead of getting the app's page, which
    // would hide a wrong address.
    if (webApp && isRead && !services.owns(request.path)) return webApp(request);
    return refuse(404, `Nothing answers at ${request.path}`);
  };

  return async (incoming: IncomingMessage, response: ServerResponse): Promise<void> => {
    for (const [name, value] of Object.entries(crossOrigin(incoming))) {
      response.setHeader(name, value);
    }
    const body = await readBody(incoming);
    const encoding = pickEncoding(incoming.headers);
    const send = (reply: ServiceReply) => sendReply(response, reply, encoding);
    if (!body) return send({ status: 413 });
    const request = toServiceRequest(incoming, body, station);

    // Preflights return before the overrides, so they use up none and aren't recorded.
    if (request.method === 'OPTIONS') return send({ status: 204 });
    if (!controls.owns(request.path)) {
      const override = takeOverride(request.method, request.path);
      recordRequest(request);
      // The response stays open until the client gives up or `close` ends the connection.
      if (override?.hang) return;
      if (override?.delayMs) await wait(override.delayMs);
      if (override && isSet(override)) return send(override);
    }
    send(await answer(request));
  };
};

export const startServices = async (options: ServicesOptions): Promise<Services> => {
  const handle = createHandler(options);
  const server = createServer((request, response) => {
    handle(request, response).catch((error: unknown) => {
      // Once the headers are out, no other status can be sent, so cutting the connection is what
      // tells the client.
      if (response.headersSent || response.destroyed) return response.destroy();
      // Broken percent encoding in an address throws a URIError, which is the client's mistake.
      const status = error instanceof URIError ? 400 : 500;
      if (status === 500) console.error(`${request.method} ${request.url}:`, error);
      sendReply(response, { status, body: { error: String(error) } }, null);
    });
  });
  server.on('upgrade', openLine);
  // Players reuse the connection for the next segment.
  server.keepAliveTimeout = 30_000;
  await new Promise<void>((resolve, reject) => {
    // A port in use is reported as an error event, which has to reject the start rather than leave
    // it waiting.
    server.once('error', reject);
    server.listen(options.port, () => {
      server.off('error', reject);
      resolve();
    });
  });
  // For port 0 the real number is known only after listening.
  const { port } = server.address() as AddressInfo;
  return {
    url: `http://localhost:${port}`,
    close: () =>
      new Promise((resolve) => {
        // `close` alone waits for open connections, among them hanging ones, so these are ended
        // too. Upgraded sockets are outside closeAllConnections and need closeLines.
        server.close(() => resolve());
        server.closeAllConnections();
        closeLines();
      }),
  };
};
