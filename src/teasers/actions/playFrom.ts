import { type CDSDocument } from '@/api/model';
import { giveUpStart, seekToTime } from '@/player/playing/facade';
import { getNewestRequest } from '@/player/playing/playRequest';
import { CurrentTrackObservable, NextTrackIsAwaited$, PlayerState$ } from '@/player/subjects';
import { durationForMediaInSeconds } from '@/teasers/parts/duration';
import { playOnDemand } from './playOnDemand';

/** Plays a document's audio from a given position, whether or not it is the current track. */
export const playFrom = async (item: CDSDocument, seconds: number): Promise<void> => {
  const duration = durationForMediaInSeconds(item);
  // A wrong time in a text must not end the audio, which would then count as heard.
  if (duration > 0 && seconds >= duration) return;
  const isCurrent = (): boolean => CurrentTrackObservable.value?.id === item.uuid;
  // The listener no longer wants what is still on its way; if it is this audio, a second press on
  // its start would only cancel it.
  if (NextTrackIsAwaited$.value) await giveUpStart();
  if (!isCurrent()) await playOnDemand(item);
  // The start may have been refused, or the listener may have chosen another track.
  if (!isCurrent()) return;
  const request = getNewestRequest();
  await seekToTime(seconds);
  // The listener may have paused it while the jump waited for data.
  if (!request.isCurrent()) return;
  if (!PlayerState$.value.isPlaying && !PlayerState$.value.isLoading) await playOnDemand(item);
};
