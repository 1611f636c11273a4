import { Subject } from 'rxjs';
import { CurrentTrackObservable, PlayerProgress$ } from './subjects';
import type { PlayerProgressInfo, PlayerTrack } from './types';

/** What the listener did with a track, as usage analytics counts it. */
export const AVTrackState = {
  Started: 'Started',
  Paused: 'Paused',
  Resumed: 'Resumed',
  Stopped: 'Stopped',
  SeekStart: 'SeekStart',
  SeekForward: 'SeekForward',
  SeekBackward: 'SeekBackward',
} as const;
export type AVTrackState = (typeof AVTrackState)[keyof typeof AVTrackState];

export interface PlayerTrackerEvent {
  state: AVTrackState;
  track: PlayerTrack | null;
  /** At the moment of the event: the player may have moved on when it is counted. */
  progress: PlayerProgressInfo;
}

/** Analytics listens here; the player doesn't know who counts, or whether anybody does. */
export const PlayerTrackerEvent$ = new Subject<PlayerTrackerEvent>();

export const reportPlayerEvent = (
  state: AVTrackState,
  track: PlayerTrack | null = CurrentTrackObservable.value,
): void => PlayerTrackerEvent$.next({ state, track, progress: PlayerProgress$.value });
