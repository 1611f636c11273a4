/*
 * Sends the answer of a service, either as a stream that is passed on unchanged or as a body that
 * is complete in memory. A body is turned into bytes, tagged, answered with 304 if the client
 * already has it, and otherwise compressed where that pays off. Headers set by the service take
 * precedence over the calculated ones.
 */
import { createHash } from 'node:crypto';
import type { ServerResponse } from 'node:http';
import { pipeline } from 'node:stream';
import { compress, type Encoding } from './encoding';
import type { ServiceReply } from './http';

const isCompressible = (type: string): boolean =>
  /^text\/|json|javascript|svg|xml|mpegurl/.test(type);

/**
 * Null is not the same as undefined here: it is sent as JSON.
 */
const serialise = (body: unknown): { content: Buffer; type: string } => {
  if (body === undefined) return { content: Buffer.alloc(0), type: 'text/plain; charset=utf-8' };
  if (Buffer.isBuffer(body)) return { content: body, type: 'application/octet-stream' };
  if (typeof body === 'string') {
    return { content: Buffer.from(body), type: 'text/plain; charset=utf-8' };
  }
  return { content: Buffer.from(JSON.stringify(body)), type: 'application/json; charset=utf-8' };
};

const lowerCaseKeys = (headers: Record<string, string> = {}): Record<string, string> =>
  Object.fromEntries(Object.entries(headers).map(([key, value]) => [key.toLowerCase(), value]));

/** By its tag, a client can ask later whether an answer that it has kept is still up to date. */
const tagOf = (content: Buffer): string =>
  `"${createHash('sha1').update(content).digest('base64url')}"`;

export const sendReply = (
  response: ServerResponse,
  { status = 200, headers, body, stream }: ServiceReply,
  encoding: Encoding | null,
): void => {
  // Lower case makes the lookups below reliable and prevents the same header from being sent twice
  // in different spellings.
  const named = lowerCaseKeys(headers);
  if (stream) {
    response.writeHead(status, named);
    // A HEAD request gets only headers, so the source is closed without being read.
    if (response.req.method === 'HEAD') {
      stream.destroy();
      response.end();
      return;
    }
    // If the client disconnects, this is not an error.
    pipeline(stream, response, () => stream.destroy());
    return;
  }
  const { content, type } = serialise(body);
  const contentType = named['content-type'] ?? type;
  const isWhole = status === 200 && !named['content-length'];
  // Calculated before compression, so the tag is the same for all encodings. A tag from the
  // service is kept.
  if (isWhole && named['cache-control'] !== 'no-store') named.etag ??= tagOf(content);
  if (named.etag && response.req.headers['if-none-match'] === named.etag) {
    response.writeHead(304, named).end();
    return;
  }
  const isPlain = !named['content-encoding'] && !named['content-length'] && status !== 206;
  // Small answers and formats such as images are sent as they are.
  const isWorthIt = isPlain && content.length > 1000 && isCompressible(contentType);
  const used = isWorthIt ? encoding : null;
  const sent = used ? compress(content, used) : content;
  const promised = Number(named['content-length'] ?? sent.length);
  const hasBody = status !== 204 && status !== 304;
  // The order matters: the service's headers come last and replace the calculated type and length.
  response.writeHead(status, {
    ...(hasBody ? { 'content-type': contentType, 'content-length': sent.length } : {}),
    ...(used ? { 'content-encoding': used, vary: 'accept-encoding' } : {}),
    ...named,
  });
  if (promised > sent.length && response.req.method !== 'HEAD') {
    // A scenario with a too large content length simulates a lost connection.
    response.write(sent, () => response.destroy());
    return;
  }
  // For HEAD requests, Node leaves out the body itself.
  response.end(sent);
};
