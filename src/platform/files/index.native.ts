import { File, FileMode, Paths, UploadType } from 'expo-file-system';
import { toStrictAddress } from './toStrictAddress';
import type { Download, Files } from './types';

const isFile = (path: string): boolean => path.startsWith('file:');

const makeFolder = (file: File): void =>
  file.parentDirectory.create({ intermediates: true, idempotent: true });

const remove = (file: File): void => {
  if (file.exists) {
    file.delete();
  }
};

/** Some servers, and networks that ask for a login, send a web page instead of the file. */
const isWebPage = (file: File): boolean => {
  const handle = file.open(FileMode.ReadOnly);
  try {
    return /^\W*<(!doctype )?html/i.test(String.fromCharCode(...handle.readBytes(100)));
  } finally {
    handle.close();
  }
};

const aborted = (): Error => Object.assign(new Error('Cancelled'), { name: 'AbortError' });

/** Bytes. Below this, the length of the file doesn't matter, which may not be known yet. */
const LEAST_ROOM = 10_000_000;

/** Android's error names a full storage; an iPhone's does so only in the listener's language. */
const explain = (error: Error, length: number): Error => {
  const isFull =
    error.message.includes('ENOSPC') || Paths.availableDiskSpace < Math.max(length, LEAST_ROOM);
  return isFull && error.name !== 'AbortError'
    ? Object.assign(new Error('The storage is full'), { name: 'QuotaExceededError' })
    : error;
};

const temporaryPath = `${Paths.cache.uri.replace(/\/$/, '')}/`;

const download: Files['download'] = (url, path, { headers, onProgress } = {}): Download => {
  const target = new File(path);
  // An incomplete download can't be mistaken for a complete file there, and if the app ends
  // meanwhile, the system removes the rest one day.
  const partial = new File(`${temporaryPath}${path.split('/').at(-1)}.part`);
  let cancel = (): void => undefined;
  const cancelled = new Promise<null>((resolve) => {
    cancel = () => resolve(null);
  });
  let contentLength = 0;
  const task = File.createDownloadTask(toStrictAddress(url), partial, {
    headers,
    onProgress: ({ bytesWritten, totalBytes }) => {
      contentLength = Math.max(totalBytes, 0);
      onProgress?.({ bytesWritten, contentLength });
    },
  });
  const run = async (): Promise<{ path: string; size: number }> => {
    try {
      makeFolder(target);
      remove(partial);
      // Android often doesn't report the end of a cancelled download, so nothing waits for it.
      if (!(await Promise.race([cancelled, task.downloadAsync()]))) throw aborted();
      if (isWebPage(partial)) throw new Error('The answer is not the file');
      remove(target);
      await partial.move(target);
      return { path, size: target.size ?? 0 };
    } catch (error) {
      remove(partial);
      throw explain(error as Error, contentLength);
    }
  };
  return {
    done: run(),
    cancel: () => {
      cancel();
      task.cancel();
    },
  };
};

const upload: Files['upload'] = async (options) => {
  const { url, path, field, mimeType, fields, headers, timeout, signal, onProgress } = options;
  const abort = new AbortController();
  const timer = timeout ? setTimeout(() => abort.abort(), timeout) : undefined;
  signal?.addEventListener('abort', () => abort.abort());
  try {
    const { status, body } = await new File(path).upload(url, {
      uploadType: UploadType.MULTIPART,
      fieldName: field,
      mimeType,
      parameters: { ...fields },
      headers: { ...headers },
      signal: abort.signal,
      onProgress: ({ bytesSent, totalBytes }) => onProgress?.(bytesSent, totalBytes),
    });
    return { status, body };
  } catch (error) {
    throw abort.signal.aborted ? new Error('The upload took too long') : error;
  } finally {
    clearTimeout(timer);
  }
};

export const files: Files = {
  documentsPath: `${Paths.document.uri.replace(/\/$/, '')}/`,
  temporaryPath,
  exists: async (path) => new File(path).exists,
  stat: async (path) => {
    const file = new File(path);
    return file.exists ? { path, size: file.size ?? 0 } : null;
  },
  copy: async (from, to) => {
    const target = new File(to);
    if (isFile(from)) {
      makeFolder(target);
      remove(target);
      await new File(from).copy(target);
    } else {
      await download(from, to).done;
    }
  },
  remove: async (path) => remove(new File(path)),
  download,
  upload,
  noteUpload: () => undefined,
  isUploading: async () => false,
  resolve: async (path) => path,
};
