import { combineLatest, distinctUntilChanged, filter, map } from 'rxjs';
import { getWantedTrack, PlayerIsLoadingObservable, PlayerState$ } from '@/player/subjects';
import { pauseTrackPlayer } from '@/player/trackPlayer';

/** Ends the message that is spoken or heard. */
let endCurrent: (() => void) | undefined;

export const endVoice = (): void => {
  const end = endCurrent;
  endCurrent = undefined;
  end?.();
};

/**
 * Whoever speaks or listens to a message hears nothing else: the radio pauses, and another message
 * ends. `end` is called when something else is to be heard. False when that has happened already.
 */
export const beginVoice = async (end: () => void): Promise<boolean> => {
  if (endCurrent !== end) endVoice();
  endCurrent = end;
  if (getWantedTrack()) await pauseTrackPlayer();
  return endCurrent === end;
};

combineLatest([PlayerState$, PlayerIsLoadingObservable])
  .pipe(
    map(() => getWantedTrack() !== null),
    distinctUntilChanged(),
    filter(Boolean),
  )
  .subscribe(endVoice);
