import { Subject } from 'rxjs';
import { CurrentTrackObservable, PlayerProgress$ } from '@/player/subjects';
import type { PlayerProgressInfo, PlayerTrack } from '@/player/types';

/** The listener's actions with a track, for usage analytics. */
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
  /** Stored with the event, because the player may move on before analytics reads it. */
  progress: PlayerProgressInfo;
}

/** Analytics subscribes to this, so the player doesn't depend on analytics. */
export const PlayerTrackerEvent$ = new Subject<PlayerTrackerEvent>();

export const reportPlayerEvent = (
  state: AVTrackState,
  track: PlayerTrack | null = CurrentTrackObservable.value,
): void => PlayerTrackerEvent$.next({ state, track, progress: PlayerProgress$.value });
