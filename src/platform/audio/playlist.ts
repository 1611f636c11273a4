import { withTimeLimit } from '@radio/toolkit';
import { isHls } from '../shared/hls';
import type { AudioTrack } from './types';

/** Two hours, the time-shift window of the station's streams. */
export const USUAL_LENGTH = 7200;

const TIMEOUT_MS = 10_000;

const isAddress = (line: string): boolean => line !== '' && !line.startsWith('#');

/** The lines of a stream’s playlist. If that only lists qualities, those of the first one. */
const readPlaylist = async (url: string, mayFollow = true): Promise<string[]> => {
  try {
    const { address, text } = await withTimeLimit(TIMEOUT_MS, async (signal) => {
      const response = await fetch(url, { signal });
      return { address: response.url || url, text: response.ok ? await response.text() : '' };
    });
    const lines = text.split(/\r?\n/);
    const quality = lines.some((line) => line.startsWith('#EXT-X-STREAM-INF'))
      ? lines.find(isAddress)
      : undefined;
    return quality && mayFollow ? await readPlaylist(new URL(quality, address).href, false) : lines;
  } catch {
    return [];
  }
};

const sumSegments = (lines: readonly string[]): number =>
  lines.reduce((sum, line) => sum + (Number(/^#EXTINF:([\d.]+)/.exec(line)?.[1]) || 0), 0);

/**
 * The time-shift window of a live stream, in seconds. The iOS player doesn't report it, so it is
 * read from the playlist.
 */
export const readPlaylistLength = async (url: string): Promise<number> =>
  sumSegments(await readPlaylist(url)) || USUAL_LENGTH;

/** The station has ended the stream, although its last hours can still be played. */
export const hasEnded = async ({ url, type }: AudioTrack): Promise<boolean> =>
  isHls(url, type) && (await readPlaylist(url)).includes('#EXT-X-ENDLIST');
