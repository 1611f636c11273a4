import { createThrottle, voidPromise } from '@radio/toolkit';
import { combineLatest, distinctUntilChanged, filter, map, type Subscription } from 'rxjs';
import { CDSStreamTypeEnum } from '@/api/model';
import { audioPlayer } from '@/platform/audio';
import {
  selectTrackFromHistory,
  updateHistory,
  updateLastPlayedTrack,
} from '@/store/slices/playerHistorySlice';
import { persistor, type RootState, store } from '@/store/store';
import { trackHasPlace } from '@/player/predicates';
import {
  CurrentTrackObservable,
  getWantedTrack,
  isCasting,
  PlayerProgress$,
  PlayerState$,
  TrackPlayerProgress$,
} from '@/player/subjects';
import type { PlayerTrack, PlayHistoryEntry } from '@/player/types';

const MAX_ENTRIES = 100;

/** From this progress on, an audio counts as heard and its next start is from the beginning. */
const HEARD = 0.95;

const FEED_INTERVAL_MS = 300;

export const getTrackStatsForHistory = (
  track: PlayerTrack,
  position = 0,
  duration = 0,
): PlayHistoryEntry => ({
  item: track.audioTeaser,
  id: track.id,
  progress: duration === 0 ? 0 : position / duration,
  duration,
  position,
  type: 'audio',
});

const storeEntry = (entry: PlayHistoryEntry): void => {
  const progressDuration = entry.progress * entry.duration;
  const complete = {
    ...entry,
    progressDuration,
    progressRestDuration: entry.duration - progressDuration,
  };
  const others = store.getState().playerHistory.items.filter(({ id }) => id !== entry.id);
  store.dispatch(updateHistory({ history: [complete, ...others].slice(0, MAX_ENTRIES) }));
};

export const addTrackToHistory = (entry: PlayHistoryEntry): void => {
  if (trackHasPlace(CurrentTrackObservable.value)) storeEntry(entry);
};

type Place = { position: number; duration: number };

/** Saves the position to which the listener has jumped; it may be the beginning. */
export const keepJump = (track: PlayerTrack | null, { position, duration }: Place): void => {
  // While an audio loads, the player doesn't know its duration yet.
  const length = duration || (track?.duration ?? 0);
  if (track && trackHasPlace(track) && length > 0) {
    storeEntry(getTrackStatsForHistory(track, position, length));
  }
};

/**
 * Saves the exact position; `feedHistory` alone may be two seconds late. A track that has just
 * started still reports 0, which must not replace the position at which it resumes.
 */
export const keepPosition = (track: PlayerTrack | null, place: Place): void => {
  if (place.position > 0) keepJump(track, place);
};

/** Progress comes only every two seconds, so without this a short audio never counts as heard. */
export const keepEnd = (track: PlayerTrack, duration: number): void => {
  if (!trackHasPlace(track)) return;
  storeEntry({ ...getTrackStatsForHistory(track, duration, duration), progress: 1 });
};

/** The next start of the app cues this track; after a stream, the selected stream. */
export const keepLastPlayed = (track: PlayerTrack): void => {
  if (!track.uuid) return;
  const isAudio = track.streamType === CDSStreamTypeEnum.Ondemand && trackHasPlace(track);
  store.dispatch(updateLastPlayedTrack({ uuid: isAudio ? track.uuid : null }));
};

/** The start position of an audio; a fully heard audio starts from the beginning. */
export const getPlace = (entry?: PlayHistoryEntry): Place => ({
  position: entry && entry.progress < HEARD ? entry.position : 0,
  duration: entry?.duration ?? 0,
});

/** Seconds */
export const getResumePosition = (trackId: string, state: RootState = store.getState()): number =>
  getPlace(selectTrackFromHistory(state, trackId)).position;

const handleTrackToHistory = (track: PlayerTrack, position: number, duration: number): void =>
  addTrackToHistory(getTrackStatsForHistory(track, position, duration));

/** Keeps the history up to date while something plays, here or on a cast device. */
export const feedHistory = (): Subscription =>
  combineLatest([CurrentTrackObservable, PlayerProgress$, PlayerState$])
    .pipe(
      map(([track, { position, duration }, { isPlaying }]) => ({
        track,
        position,
        duration,
        isPlaying,
      })),
      filter(({ track, position }) => track !== null && position > 0),
      distinctUntilChanged(
        (a, b) =>
          a.track === b.track &&
          a.position === b.position &&
          a.duration === b.duration &&
          a.isPlaying === b.isPlaying,
      ),
      filter(createThrottle(FEED_INTERVAL_MS)),
      filter(({ isPlaying }) => isPlaying),
    )
    .subscribe(({ track, position, duration }) => {
      if (track) handleTrackToHistory(track, position, duration);
    });

/** Moves a paused audio to the place that the listener has reached in another browser tab. */
export const followOtherTabs = (): Subscription =>
  persistor.merged$.subscribe((before) => {
    const track = CurrentTrackObservable.value;
    if (!track || getWantedTrack() || isCasting()) return;
    const position = getResumePosition(track.id);
    if (position === getResumePosition(track.id, before)) return;
    // An emptied player reports nothing.
    TrackPlayerProgress$.next({ ...TrackPlayerProgress$.value, position });
    voidPromise(audioPlayer.seekTo(position));
  });
