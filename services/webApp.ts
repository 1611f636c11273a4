import { readFileSync, statSync } from 'node:fs';
import { extname, join, resolve, sep } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { ServiceReply, ServiceRequest } from './http';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.woff2': 'font/woff2',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.mp3': 'audio/mpeg',
  '.txt': 'text/plain; charset=utf-8',
};

/** Already compressed formats only grow. */
const isCompressible = (extension: string): boolean =>
  !['.png', '.jpg', '.webp', '.woff2', '.mp3'].includes(extension);

/** A name that holds the hash of its content never changes its content. */
const isHashed = (path: string): boolean => /[.-][0-9a-f]{20,}\.[^/]+$/.test(path);

interface Loaded {
  key: string;
  plain: Buffer;
  gzip: Buffer | null;
}

/** Whoever asks for data at a wrong address must not take a page for the answer. */
const wantsPage = (path: string, { accept }: ServiceRequest['headers']): boolean =>
  path === '/' ||
  (/\btext\/html\b/.test(accept ?? '') && !/\.(?!html?$)[a-z0-9]{2,5}$/i.test(path));

/** Serves a built web app; every path that names no file is a page of the app. */
export const createWebApp = (root: string) => {
  const folder = resolve(root);
  const loaded = new Map<string, Loaded>();

  const load = (path: string): Loaded | null => {
    const file = resolve(join(folder, path));
    if (!file.startsWith(folder + sep) || file.includes('\0')) return null;
    const facts = statSync(file, { throwIfNoEntry: false });
    if (!facts?.isFile()) return null;
    const key = `"${facts.size.toString(36)}-${Math.round(facts.mtimeMs).toString(36)}"`;
    const known = loaded.get(file);
    if (known?.key === key) return known;
    const plain = readFileSync(file);
    const gzip = isCompressible(extname(file)) ? gzipSync(plain, { level: 9 }) : null;
    const entry = { key, plain, gzip };
    loaded.set(file, entry);
    return entry;
  };

  // What every visit begins with is compressed before the first one.
  const page = load('index.html')?.plain.toString('utf8') ?? '';
  for (const [, path = ''] of page.matchAll(/(?:src|href)="(\/[^"]+)"/g)) load(path);

  return ({ path, headers }: ServiceRequest): ServiceReply => {
    const asked = decodeURIComponent(path);
    const isPage = wantsPage(asked, headers);
    const found = load(asked);
    const name = found ? asked : 'index.html';
    const file = found ?? (isPage ? load(name) : null);
    if (!file) return { status: 404, body: isPage ? 'The web app is not built yet.' : 'Not found' };

    const isGzip = file.gzip !== null && /\bgzip\b/.test(String(headers['accept-encoding'] ?? ''));
    const common = {
      etag: file.key,
      vary: 'accept-encoding',
      'cache-control': isHashed(name) ? 'public, max-age=31536000, immutable' : 'no-cache',
    };
    if (headers['if-none-match'] === file.key) return { status: 304, headers: common };
    return {
      headers: {
        ...common,
        'content-type': types[extname(name)] ?? 'application/octet-stream',
        ...(isGzip ? { 'content-encoding': 'gzip' } : {}),
      },
      body: isGzip && file.gzip ? file.gzip : file.plain,
    };
  };
};
