import { LEAST_WINDOW } from './hls';
import type { LiveWindow } from './mediaSource';

interface MediaTimes {
  position: number;
  duration: number;
  buffered: number;
  /** Add this to a reported position to get the element's own time. */
  offset: number;
}

const lastEnd = (ranges: TimeRanges): number =>
  ranges.length > 0 ? ranges.end(ranges.length - 1) : 0;

const clamp = (value: number, limit: number): number => Math.min(Math.max(value, 0), limit);

/**
 * Converts the element's times to the app's, in seconds. A live stream's times start at the
 * beginning of its time-shift window, so at the live position, `position` equals `duration`.
 */
export const measure = (element: HTMLMediaElement, live?: LiveWindow): MediaTimes => {
  const { currentTime, duration, buffered } = element;
  if (live) {
    const offset = live.position - live.length;
    // The element moves to the live position only when the first audio arrives.
    const isStarting = currentTime === 0 && buffered.length === 0;
    return live.length >= LEAST_WINDOW
      ? {
          position: isStarting ? live.length : clamp(currentTime - offset, live.length),
          duration: live.length,
          buffered: clamp(lastEnd(buffered) - offset, live.length),
          offset,
        }
      : { position: 0, duration: 0, buffered: 0, offset };
  }
  if (!Number.isFinite(duration)) {
    return { position: 0, duration: 0, buffered: 0, offset: 0 };
  }
  return {
    position: clamp(currentTime, duration),
    duration,
    buffered: clamp(lastEnd(buffered), duration),
    offset: 0,
  };
};
