import { toClock } from '@/config/stationTime';
import { deviceFacts } from '@/platform/deviceFacts';
import { trackIsLiveStream } from '@/player/predicates';
import { secondsToString } from '@/player/track';
import { type PlayerStateFlags, type PlayerTrack } from '@/player/types';

/** From this position on the stream counts as live. */
const LIVE = 0.99;
/** Percent. After a jump, the stream is a few seconds off, which must not count as a step. */
const SLACK = 0.1;
const HOUR = 3600;
const isIos = deviceFacts.os === 'ios';

export type PlayerReport = {
  track: PlayerTrack | null;
  position: number;
  duration: number;
  /** iOS reports it directly; elsewhere it is calculated from the other two. */
  delay: number;
  state: PlayerStateFlags;
};

/** While loading, players report invalid values; the seek bar then keeps its position. */
export const isUsable = ({ track, position, duration, delay }: PlayerReport): boolean =>
  position >= 0 && duration >= 0 && (!trackIsLiveStream(track) || delay >= 0);

export const toFraction = ({ track, position, duration, delay, state }: PlayerReport): number => {
  const { isPaused, isStopped } = state;
  if (!trackIsLiveStream(track)) return duration === 0 ? 0 : position / duration;
  if (isPaused || isStopped || duration === 0) return 1;
  const fraction = 1 - (isIos ? delay : duration - position) / duration;
  // In steps of one percent, because the position in a live stream hardly changes.
  return Number.isNaN(fraction) ? 1 : Math.ceil(fraction * 100 - SLACK) / 100;
};

/** The time of day at a position in the live stream; empty at the live position. */
export const getClockLabel = (value: number, duration: number, now: number): string =>
  value >= LIVE ? '' : `${toClock(now - duration * (1 - value) * 1000)} Uhr`;

export const getBubbleText = (value: number, duration: number): string =>
  secondsToString(Math.abs(duration * value), duration >= HOUR);
