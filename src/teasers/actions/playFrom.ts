import { type CDSDocument } from '@/api/model';
import { seekToTime } from '@/player/facade';
import { CurrentTrackObservable, PlayerState$ } from '@/player/subjects';
import { playOnDemand } from './playOnDemand';

/** Plays a document's audio from a place on, whether it is in the player already or not. */
export const playFrom = async (item: CDSDocument, seconds: number): Promise<void> => {
  const isCurrent = (): boolean => CurrentTrackObservable.value?.id === item.uuid;
  if (!isCurrent()) await playOnDemand(item);
  // It may have been refused, or given up for something else.
  if (!isCurrent()) return;
  await seekToTime(seconds);
  if (!PlayerState$.value.isPlaying && !PlayerState$.value.isLoading) await playOnDemand(item);
};
