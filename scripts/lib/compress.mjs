import { readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

const pack = { br: promisify(brotliCompress), gz: promisify(gzip) };

const isText = (name) => /\.(html|js|css|json|svg|ico|ttf|wasm|txt)$/.test(name);

/**
 * Compresses files in advance, so that the server doesn't have to do it for each request: with
 * Brotli for browsers that support it, and with gzip for all others.
 */
export const compressFiles = async (folder, files) => {
  const compressFile = async (name) => {
    const path = join(folder, name);
    if (!isText(name) || !statSync(path).isFile()) return;
    const content = readFileSync(path);
    const params = {
      [constants.BROTLI_PARAM_QUALITY]: constants.BROTLI_MAX_QUALITY,
      [constants.BROTLI_PARAM_LGWIN]: constants.BROTLI_MAX_WINDOW_BITS,
      [constants.BROTLI_PARAM_SIZE_HINT]: content.length,
    };
    writeFileSync(`${path}.br`, await pack.br(content, { params }));
    writeFileSync(`${path}.gz`, await pack.gz(content, { level: 9 }));
  };
  await Promise.all(files.map(compressFile));
};
