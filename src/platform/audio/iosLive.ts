import { isHls, LEAST_WINDOW } from '../shared/hls';
import { readPlaylistLength, USUAL_LENGTH } from './playlist';
import type { AudioProgress, AudioTrack } from './types';

/** For what a phone's player reports, which may be no number. */
export const clamp = (value: number, limit: number): number =>
  Math.min(Math.max(Number.isFinite(value) ? value : 0, 0), limit);

/**
 * The listener's place in a live stream on iOS, in seconds. There the stream has no duration and no
 * fixed start: its playlist tells how long it is, and the player how far behind live it plays.
 */
export class IosLive {
  private url = '';
  private length = 0;
  private behind = 0;

  async measure({ url, type }: AudioTrack): Promise<void> {
    this.url = url;
    this.behind = 0;
    this.length = isHls(url, type) ? USUAL_LENGTH : 0;
    if (this.length === 0) return;
    const length = await readPlaylistLength(url);
    if (url === this.url) this.length = length < LEAST_WINDOW ? 0 : length;
  }

  /** Not every report of the player tells it. */
  noteDelay(behind: number | null): void {
    this.behind = behind ?? this.behind;
  }

  getProgress(): AudioProgress {
    const { length, behind } = this;
    return { position: clamp(length - behind, length), duration: length, buffered: 0 };
  }
}
