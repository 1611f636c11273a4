import { watchSilence } from '@radio/toolkit';
import { getHTTPS } from '@/api/https';
import { files } from '@/platform/files';
import { type Download } from '@/platform/files/types';

/** A transfer without data is cancelled after this time. */
const SILENCE_MS = 30_000;
const STEP = 0.05;
export const FIRST_PROGRESS = 0.01;

export type Transfer = { done: Promise<number>; stop: () => void };

/** Servers may announce no length, or that of a compressed file. */
const toProgress = (written: number, announced: number): number =>
  announced > 0 ? Math.min(1, Math.max(FIRST_PROGRESS, written / announced)) : FIRST_PROGRESS;

/** An m3u8 file is only a list of addresses; downloaded, it would never play. */
const isList = (url: string): boolean => /\.m3u8(?:$|[?#])/i.test(url);

/** Fetches a file whole or not at all; `done` gives its size. */
export const startTransfer = (
  url: string,
  path: string,
  onProgress?: (progress: number) => void,
): Transfer => {
  let reported = FIRST_PROGRESS;
  let isSilent = false;
  let download: Download | undefined;

  const run = async (): Promise<number> => {
    if (!url || isList(url)) throw new Error('There is nothing to download');
    const watch = watchSilence(SILENCE_MS, () => {
      isSilent = true;
      download?.cancel();
    });
    download = files.download(getHTTPS(url), path, {
      onProgress: ({ bytesWritten, contentLength }) => {
        watch.hear();
        const progress = toProgress(bytesWritten, contentLength);
        if (progress - reported < STEP && progress < 1) return;
        reported = progress;
        onProgress?.(progress);
      },
    });
    try {
      return (await download.done).size;
    } catch (error) {
      throw isSilent ? new Error('The transfer has come to a halt') : error;
    } finally {
      watch.end();
    }
  };
  return { done: run(), stop: () => download?.cancel() };
};
