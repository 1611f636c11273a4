import { deleteBlob, getBlob, putBlob } from './database';
import { fetchFile } from './fetchFile';
import type { Download, Files } from './types';
import { isUploading, noteUpload, uploadBlob } from './upload';

const documentsPath = 'file:///documents/';
const temporaryPath = 'file:///temporary/';

/**
 * One address per file. It remains valid until the page closes, even if the file is deleted or
 * replaced, so that a track that plays from it isn't interrupted.
 */
const addresses = new Map<string, string>();

const isOwn = (path: string): boolean => path.startsWith('file:///');

const store = async (path: string, blob: Blob): Promise<void> => {
  if (!isOwn(path)) {
    throw new Error('Not a file name');
  }
  await putBlob(path, blob);
  addresses.delete(path);
};

const read = async (path: string): Promise<Blob> => {
  const blob = await getBlob(path);
  if (!blob) {
    throw new Error('There is no such file');
  }
  return blob;
};

const readAny = (path: string): Promise<Blob> => (isOwn(path) ? read(path) : fetchFile(path, {}));

const resolve = async (path: string): Promise<string> => {
  if (!isOwn(path)) {
    return path;
  }
  const known = addresses.get(path);
  if (known !== undefined) {
    return known;
  }
  const blob = await read(path);
  // Another call may have created the address in the meantime.
  const address = addresses.get(path) ?? URL.createObjectURL(blob);
  addresses.set(path, address);
  return address;
};

/**
 * Without a connection, a downloaded file can only be used if the browser keeps the app as well.
 * `serviceWorker` is missing on pages without HTTPS.
 */
const keepApp = (): void => {
  const workers = navigator.serviceWorker as ServiceWorkerContainer | undefined;
  workers?.register('/offline.js').catch(() => undefined);
};

const download: Files['download'] = (url, path, options = {}): Download => {
  const controller = new AbortController();
  keepApp();
  const run = async (): Promise<{ path: string; size: number }> => {
    const blob = await fetchFile(url, { ...options, signal: controller.signal });
    if (controller.signal.aborted) throw new DOMException('Cancelled', 'AbortError');
    // Some servers, and networks that ask for a login, send a web page instead of the file.
    if (blob.type.startsWith('text/html')) throw new Error('The answer is not the file');
    await store(path, blob);
    return { path, size: blob.size };
  };
  return { done: run(), cancel: () => controller.abort() };
};

export const files: Files = {
  documentsPath,
  temporaryPath,
  exists: async (path) => (await getBlob(path)) !== undefined,
  stat: async (path) => {
    const blob = await getBlob(path);
    return blob ? { path, size: blob.size } : null;
  },
  copy: async (from, to) => store(to, await readAny(from)),
  remove: async (path) => {
    await deleteBlob(path);
    addresses.delete(path);
  },
  download,
  upload: async (upload) => uploadBlob(await readAny(upload.path), upload),
  noteUpload,
  isUploading,
  resolve,
};
