import { files } from '@/platform/files';
import { type Download } from '@/platform/files/types';

/** A connection can stay open and say nothing: then nobody would ever hear of the failure. */
const SILENCE_MS = 30_000;
const STEP = 0.05;
export const FIRST_PROGRESS = 0.01;

export type Transfer = { done: Promise<number>; stop: () => void };

/** Servers may announce no length, or that of a compressed file. */
const toProgress = (written: number, announced: number): number =>
  announced > 0 ? Math.min(1, Math.max(FIRST_PROGRESS, written / announced)) : FIRST_PROGRESS;

/** What is sent in pieces is no file: their list would pass for a sound that never plays. */
const isList = (url: string): boolean => /\.m3u8(?:$|[?#])/i.test(url);

/** Fetches a file whole or not at all; `done` gives its size. */
export const startTransfer = (
  url: string,
  path: string,
  onProgress?: (progress: number) => void,
): Transfer => {
  let reported = FIRST_PROGRESS;
  let isSilent = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let download: Download | undefined;

  const listen = (): void => {
    clearTimeout(timer);
    const since = Date.now();
    timer = setTimeout(() => {
      // The app was asleep, which the transfer needn't have been: what has arrived is told next.
      if (Date.now() - since > 2 * SILENCE_MS) return listen();
      isSilent = true;
      download?.cancel();
    }, SILENCE_MS);
  };

  const run = async (): Promise<number> => {
    if (!url || isList(url)) throw new Error('There is nothing to download');
    listen();
    download = files.download(url, path, {
      onProgress: ({ bytesWritten, contentLength }) => {
        listen();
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
      clearTimeout(timer);
    }
  };
  return { done: run(), stop: () => download?.cancel() };
};
