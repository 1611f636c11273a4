import { Readable } from 'node:stream';
import { missing } from '../answers';
import { now } from '../clock';
import type { Route, ServiceReply } from '../http';
import { FRAME_MS } from '../media/frames';
import { readStream } from '../radio/schedule';

/** Segments contain whole frames, so that they play without gaps. */
const SEGMENT_FRAMES = 250;
const SEGMENT_MS = SEGMENT_FRAMES * FRAME_MS;
const WINDOW_MS = 7_200_000;
const SEGMENTS = WINDOW_MS / SEGMENT_MS;

export const buildPlaylist = (moment: number): string => {
  const end = Math.floor(moment / SEGMENT_MS);
  const first = end - SEGMENTS;
  const lines = [
    '#EXTM3U',
    '#EXT-X-VERSION:3',
    `#EXT-X-TARGETDURATION:${SEGMENT_MS / 1000}`,
    `#EXT-X-MEDIA-SEQUENCE:${first}`,
  ];
  for (let index = first; index < end; index += 1) {
    // Once a minute is enough, because players calculate the times in between.
    if ((index - first) % 10 === 0) {
      lines.push(`#EXT-X-PROGRAM-DATE-TIME:${new Date(index * SEGMENT_MS).toISOString()}`);
    }
    lines.push(`#EXTINF:${(SEGMENT_MS / 1000).toFixed(3)},`, `${index}.mp3`);
  }
  return `${lines.join('\n')}\n`;
};

/** Tells players the start time of an MP3 segment, which has no timestamps itself. */
const timestampTag = (milliseconds: number): Buffer => {
  const owner = Buffer.from('com.apple.streaming.transportStreamTimestamp\0');
  const stamp = Buffer.alloc(8);
  stamp.writeBigUInt64BE((BigInt(milliseconds) * 90n) & 0x1_ffff_ffffn);
  const size = owner.length + stamp.length;
  const frame = Buffer.from([0x50, 0x52, 0x49, 0x56, 0, 0, 0, size, 0, 0]);
  const header = Buffer.from([0x49, 0x44, 0x33, 4, 0, 0, 0, 0, 0, size + frame.length]);
  return Buffer.concat([header, frame, owner, stamp]);
};

const segment = (station: string, key: string, name: string): ServiceReply => {
  const index = Number(name.replace(/\.mp3$/, ''));
  const start = index * SEGMENT_MS;
  if (!Number.isInteger(index) || index < 1 || start + SEGMENT_MS > now()) return missing;
  return {
    headers: { 'content-type': 'audio/mpeg', 'cache-control': 'public, max-age=7200' },
    body: Buffer.concat([timestampTag(start), readStream(station, key, start, SEGMENT_FRAMES)]),
  };
};

const AHEAD_MS = 6000;

/** Sends the first seconds at once, so that players start quickly, and the rest in real time. */
const endless = (station: string, key: string): Readable => {
  let place = now() - AHEAD_MS;
  let timer: NodeJS.Timeout | undefined;
  return new Readable({
    read() {
      const step = () => {
        // Otherwise the stream is silent after the clock was set back, until that time comes again.
        place = Math.min(place, now());
        const frames = Math.floor((now() - place) / FRAME_MS);
        if (frames < 20) {
          timer = setTimeout(step, 500);
          return;
        }
        const count = Math.min(frames, SEGMENT_FRAMES * 2);
        const sound = readStream(station, key, place, count);
        place += count * FRAME_MS;
        this.push(sound);
      };
      step();
    },
    destroy(error, done) {
      clearTimeout(timer);
      done(error);
    },
  });
};

export const routes: Route[] = [
  {
    method: 'GET',
    path: '/live/:station/:key/index.m3u8',
    handle: () => ({
      headers: { 'content-type': 'application/vnd.apple.mpegurl', 'cache-control': 'no-store' },
      body: buildPlaylist(now()),
    }),
  },
  {
    method: 'GET',
    path: '/live/:station/:key/stream.mp3',
    handle: ({ params: { station = '', key = '' } }) => ({
      headers: { 'content-type': 'audio/mpeg', 'cache-control': 'no-store' },
      stream: endless(station, key),
    }),
  },
  {
    method: 'GET',
    path: '/live/:station/:key/:segment',
    handle: ({ params }) => segment(params.station ?? '', params.key ?? '', params.segment ?? ''),
  },
];
