/*
 * Plays three film pieces from disk as an unending HLS stream without storing any state. The clock
 * gives the number of the newest piece, and the remainder of a number divided by three selects its
 * file. The playlist starts a new round at multiples of three, so both sides must use the same
 * divisor.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { missing } from '../answers';
import { now } from '../clock';
import type { Route, ServiceReply } from '../http';

/** The live video repeats these short segments. */
const PIECES = 3;
const PIECE_MS = 4000;
/**
 * 150 pieces of four seconds make ten minutes.
 */
const WINDOW = 150;

/** The timestamps restart with each repetition, so players need a discontinuity tag. */
export const buildFilmPlaylist = (moment: number): string => {
  const end = Math.floor(moment / PIECE_MS);
  const first = end - WINDOW;
  // The discontinuity sequence counts the tags that have left the list. With `first` at 6 it is 1,
  // because the tag before piece 6 is still listed.
  const lines = [
    '#EXTM3U',
    '#EXT-X-VERSION:3',
    `#EXT-X-TARGETDURATION:${PIECE_MS / 1000}`,
    `#EXT-X-MEDIA-SEQUENCE:${first}`,
    `#EXT-X-DISCONTINUITY-SEQUENCE:${Math.floor((first - 1) / PIECES)}`,
  ];
  for (let index = first; index < end; index += 1) {
    if (index % PIECES === 0) lines.push('#EXT-X-DISCONTINUITY');
    lines.push(`#EXTINF:${PIECE_MS / 1000},`, `${index}.ts`);
  }
  return `${lines.join('\n')}\n`;
};

const piece = (name: string): ServiceReply => {
  const index = Number(name.replace(/\.ts$/, ''));
  if (!Number.isInteger(index) || index < 0) return missing;
  return {
    headers: { 'content-type': 'video/mp2t', 'cache-control': 'public, max-age=600' },
    body: readFileSync(join(__dirname, `../media/films/live-${index % PIECES}.m2ts`)),
  };
};

export const routes: Route[] = [
  {
    method: 'GET',
    path: '/media/live-film/index.m3u8',
    handle: () => ({
      headers: { 'content-type': 'application/vnd.apple.mpegurl', 'cache-control': 'no-store' },
      body: buildFilmPlaylist(now()),
    }),
  },
  {
    method: 'GET',
    path: '/media/live-film/:piece',
    handle: ({ params }) => piece(params.piece ?? ''),
  },
];
