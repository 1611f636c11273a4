import { Readable } from 'node:stream';
import type { ServiceReply, ServiceRequest } from '../http';

export interface VirtualFile {
  size: number;
  type: string;
  /** Bytes from `from` up to, but not including, `to`. */
  read: (from: number, to: number) => Buffer;
}

const CHUNK = 60_000;

/** The header's first range as [from, to); null without one, undefined outside the file. */
export const parseRange = (
  header: string | undefined,
  size: number,
): [number, number] | null | undefined => {
  const match = /^bytes=(\d*)-(\d*)$/.exec(header?.split(',')[0]?.trim() ?? '');
  if (!match || (!match[1] && !match[2])) return null;
  const [, first = '', last = ''] = match;
  if (!first) return Number(last) === 0 ? undefined : [Math.max(0, size - Number(last)), size];
  const from = Number(first);
  const to = last ? Math.min(size, Number(last) + 1) : size;
  return from < to ? [from, to] : undefined;
};

/** Streams the requested part of a file that is generated while it is sent. */
export const sendFile = (
  { headers }: Pick<ServiceRequest, 'headers'>,
  { size, type, read }: VirtualFile,
): ServiceReply => {
  const range = parseRange(headers.range, size);
  if (range === undefined) return { status: 416, headers: { 'content-range': `bytes */${size}` } };
  const [from, to] = range ?? [0, size];
  let place = from;
  const stream = new Readable({
    highWaterMark: CHUNK,
    read() {
      const end = Math.min(to, place + CHUNK);
      this.push(place < end ? read(place, end) : null);
      place = end;
    },
  });
  return {
    status: range ? 206 : 200,
    headers: {
      'content-type': type,
      'content-length': String(to - from),
      'accept-ranges': 'bytes',
      'cache-control': 'public, max-age=3600',
      ...(range ? { 'content-range': `bytes ${from}-${to - 1}/${size}` } : {}),
    },
    stream,
  };
};

/** Players can only seek in files that they can request in parts. */
export const sendBytes = (
  request: Pick<ServiceRequest, 'headers'>,
  content: Buffer,
  type: string,
): ServiceReply =>
  sendFile(request, {
    size: content.length,
    type,
    read: (from, to) => content.subarray(from, to),
  });
