/*
 * Serves SVG pictures by key and variant, drawing each one on demand and keeping it in a map that
 * the three routes share.
 */
import { missing } from '../answers';
import type { Route, ServiceReply } from '../http';
import { drawPicture } from '../pictures/picture';

const drawn = new Map<string, string>();

const picture = (key: string, variant: string): ServiceReply => {
  const isMissing =
    key === '404' ||
    key.startsWith('missing-') ||
    (key.startsWith('missingsquare-') && variant.startsWith('square'));
  if (isMissing) return missing;
  const name = `${key}/${variant}`;
  const svg = drawn.get(name) ?? drawPicture(key, variant);
  // The map is emptied as a whole once it holds 3001 drawings. The current one was read before
  // that and is put back, so it starts the new round.
  if (drawn.size > 3000) drawn.clear();
  drawn.set(name, svg);
  return {
    headers: { 'content-type': 'image/svg+xml', 'cache-control': 'public, max-age=86400' },
    body: svg,
  };
};

export const routes: Route[] = [
  {
    method: 'GET',
    path: '/emblems/:size/:file',
    // "101.png" gives the key "emblem-101"; the size in the path has no influence.
    handle: ({ params: { file = '' } }) => picture(`emblem-${file.split('.')[0]}`, 'square-m'),
  },
  {
    method: 'GET',
    path: '/pictures/:key/:variant',
    handle: ({ station, params: { key = '', variant = '' } }) =>
      picture(key === 'station' ? `${station}.station` : key, variant),
  },
  {
    method: 'GET',
    path: '/pictures/:key',
    handle: ({ params: { key = '' } }) => picture(key, 'square-m'),
  },
];
