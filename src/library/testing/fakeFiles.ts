/*
 * Keeps a file system in memory: `files` works on the sizes that `disk` holds, and each download
 * stays open until `finish`, `fail` or `cancel` settles it. Ended transfers remain in
 * `disk.running` until `clear`.
 */
import { type Download, type DownloadProgress, type Files } from '@/platform/files/types';

type Running = {
  url: string;
  path: string;
  report: (progress: DownloadProgress) => void;
  finish: (size: number) => void;
  fail: (error: Error) => void;
};

/** A fake disk; the test decides how each transfer ends. */
export const disk = {
  sizes: new Map<string, number>(),
  running: [] as Running[],
  // The newest match wins, so after a repeated download this finds the latest attempt.
  find: (ending: string): Running | undefined =>
    disk.running.findLast(({ path }) => path.endsWith(ending)),
  clear: (): void => {
    disk.sizes.clear();
    disk.running = [];
  },
};

const download: Files['download'] = (url, path, { onProgress } = {}): Download => {
  let cancel = (): void => undefined;
  const done = new Promise<{ path: string; size: number }>((resolve, reject) => {
    cancel = () => reject(Object.assign(new Error('Cancelled'), { name: 'AbortError' }));
    disk.running.push({
      url,
      path,
      report: (progress) => onProgress?.(progress),
      finish: (size) => {
        // Stored before the promise resolves, so code that waits for `done` already finds the
        // file.
        disk.sizes.set(path, size);
        resolve({ path, size });
      },
      fail: reject,
    });
  });
  return { done, cancel: () => cancel() };
};

export const files = {
  documentsPath: 'file:///documents/',
  exists: async (path: string) => disk.sizes.has(path),
  stat: async (path: string) => {
    const size = disk.sizes.get(path);
    // A file of 0 bytes exists too, hence the comparison with `undefined`.
    return size === undefined ? null : { path, size };
  },
  remove: async (path: string) => void disk.sizes.delete(path),
  download,
};
