/** Two hours: what the station's streams keep. */
export const USUAL_LENGTH = 7200;

const isAddress = (line: string): boolean => line !== '' && !line.startsWith('#');

const sumSegments = (lines: readonly string[]): number =>
  lines.reduce((sum, line) => sum + (Number(/^#EXTINF:([\d.]+)/.exec(line)?.[1]) || 0), 0);

/**
 * Seconds that a live stream reaches back. An iPhone's player keeps that to itself; its playlist
 * tells, or, where that only lists qualities, the playlist of the first one.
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
