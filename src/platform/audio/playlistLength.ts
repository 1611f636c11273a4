/** Two hours, the time-shift window of the station's streams. */
export const USUAL_LENGTH = 7200;

const isAddress = (line: string): boolean => line !== '' && !line.startsWith('#');

const sumSegments = (lines: readonly string[]): number =>
  lines.reduce((sum, line) => sum + (Number(/^#EXTINF:([\d.]+)/.exec(line)?.[1]) || 0), 0);

/**
 * The time-shift window of a live stream, in seconds. The iOS player doesn't report it, so it is
 * read from the playlist. If that only lists qualities, the playlist of the first one is used.
 */
export const readPlaylistLength = async (url: string, mayFollow = true): Promise<number> => {
  try {
    const response = await fetch(url);
    const lines = (response.ok ? await response.text() : '').split(/\r?\n/);
    const quality = lines.some((line) => line.startsWith('#EXT-X-STREAM-INF'))
      ? lines.find(isAddress)
      : undefined;
    if (quality && mayFollow) {
      return await readPlaylistLength(new URL(quality, response.url || url).href, false);
    }
    return sumSegments(lines) || USUAL_LENGTH;
  } catch {
    return USUAL_LENGTH;
  }
};
