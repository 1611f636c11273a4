/*
 * Answers requests for a built web app from the files below one folder. The handler decodes the
 * path, loads that file or falls back to index.html for a page, and picks plain or compressed
 * content. Loaded files stay in memory, but each request compares them with the disk, so a new
 * build shows up without a restart.
 */
import { readFileSync, statSync } from 'node:fs';
import { extname, join, resolve, sep } from 'node:path';
import { type Encoding, pickEncoding } from './encoding';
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

/** A file with a hash in its name never changes, so browsers may cache it for ever. */
const isHashed = (path: string): boolean => /[.-][0-9a-f]{20,}\.[^/]+$/.test(path);

/**
 * One file in memory. The key changes with the file and doubles as its ETag.
 */
interface Loaded {
  key: string;
  plain: Buffer;
  packed: Partial<Record<Encoding, Buffer>>;
}

/** A request for data at a wrong address must fail instead of receiving the app's page. */
const wantsPage = (path: string, { accept }: ServiceRequest['headers']): boolean =>
  path === '/' ||
  (/\btext\/html\b/.test(accept ?? '') && !/\.(?!html?$)[a-z0-9]{2,5}$/i.test(path));

/** The build stores compressed files next to the originals, because compression takes seconds. */
const readPacked = (file: string, since: number): Loaded['packed'] => {
  const read = (ending: string): Buffer | undefined => {
    const facts = statSync(file + ending, { throwIfNoEntry: false });
    // A compressed file older than its original stems from an earlier content and is ignored, so
    // the plain one is sent.
    return facts && facts.mtimeMs >= since ? readFileSync(file + ending) : undefined;
  };
  return { br: read('.br'), gzip: read('.gz') };
};

/** Serves a built web app; a path without a file opens a page of the app. */
export const createWebApp = (root: string) => {
  const folder = resolve(root);
  const loaded = new Map<string, Loaded>();

  const load = (path: string): Loaded | null => {
    const file = resolve(join(folder, path));
    // The path may contain "..", so the resolved file must still lie below the folder. "/" gives
    // the folder itself and also ends here, which leads to index.html.
    if (!file.startsWith(folder + sep) || file.includes('\0')) return null;
    const facts = statSync(file, { throwIfNoEntry: false });
    if (!facts?.isFile()) return null;
    // Size and time of change in base 36: a file of 1296 bytes gets a key that starts with "100-.
    const key = `"${facts.size.toString(36)}-${Math.round(facts.mtimeMs).toString(36)}"`;
    const known = loaded.get(file);
    if (known?.key === key) return known;
    const plain = readFileSync(file);
    const packed = readPacked(file, facts.mtimeMs);
    const entry = { key, plain, packed };
    loaded.set(file, entry);
    return entry;
  };

  return ({ path, headers }: ServiceRequest): ServiceReply => {
    const asked = decodeURIComponent(path);
    const isPage = wantsPage(asked, headers);
    const found = load(asked);
    // The name of what is really sent: an unknown page with a hash in its address must not make
    // index.html immutable.
    const name = found ? asked : 'index.html';
    const file = found ?? (isPage ? load(name) : null);
    if (!file) return { status: 404, body: isPage ? 'The web app is not built yet.' : 'Not found' };

    const accepted = pickEncoding(headers);
    const encoding = accepted === 'br' && !file.packed.br ? 'gzip' : accepted;
    // Stays undefined if no compressed file exists; then the plain content goes out without a
    // content-encoding header.
    const packed = encoding ? file.packed[encoding] : undefined;
    return {
      headers: {
        etag: file.key,
        vary: 'accept-encoding',
        'cache-control': isHashed(name) ? 'public, max-age=31536000, immutable' : 'no-cache',
        'content-type': types[extname(name)] ?? 'application/octet-stream',
        ...(encoding && packed ? { 'content-encoding': encoding } : {}),
      },
      body: packed ?? file.plain,
    };
  };
};
