import type { IncomingHttpHeaders, IncomingMessage } from 'node:http';
import type { Readable } from 'node:stream';

/**
 * Not `new URL(path, base)`, which would read a path with two leading slashes as a host. What some
 * clients send before the path, such as "*:99999", could make the address invalid.
 */
export const urlOf = ({ url = '/' }: IncomingMessage): URL =>
  new URL(`http://localhost${url.replace(/^[^/]*/, '')}`);

export interface ServiceRequest {
  method: string;
  path: string;
  /** Values of the `:name` segments of the route, decoded; `*` holds the rest of the path. */
  params: Record<string, string>;
  query: URLSearchParams;
  headers: IncomingHttpHeaders;
  body: Buffer;
  /** The address the client used, without a trailing slash: answers link back to it. */
  baseUrl: string;
  /** The station that the served app was built for. */
  station: string;
}

export interface ServiceReply {
  status?: number;
  headers?: Record<string, string>;
  /** Text and bytes are sent as they are, anything else as JSON. */
  body?: unknown;
  /** Sent instead of `body`, without loading all of it into memory. */
  stream?: Readable;
}

export interface Route {
  method: 'GET' | 'HEAD' | 'POST' | 'DELETE';
  /** `/radioapi/:station/streams`, `/pictures/*` */
  path: string;
  handle: (request: ServiceRequest) => ServiceReply | Promise<ServiceReply>;
}
