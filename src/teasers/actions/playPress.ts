import { handleError } from '@radio/toolkit';
import { BehaviorSubject } from 'rxjs';
import { type CDSDocument } from '@/api/model';
import { isWanted } from '@/player/subjects';
import { useObservableValue } from '@/signals/useObservable';
import { playOnDemand } from './playOnDemand';
import { useTrackActivity } from './trackActivity';
import { trackButton } from './trackButton';

/** Plays or pauses a card's audio, and reports the press. True if it was started. */
export const pressPlay = async (
  item: CDSDocument,
  click?: Parameters<typeof trackButton>[1],
): Promise<boolean> => {
  try {
    return await playOnDemand(item, () => (click ? trackButton(item, click) : undefined));
  } catch (error) {
    handleError(error, { topic: 'withPlayOnDemand:play' });
    return false;
  }
};

/** After this time the player's state has reached the button, even on a slow device. */
const STATE_DELAY_MS = 1000;

/**
 * The start that the latest press waits for. Each button of its track shows it: a press on another
 * one, which seemed to do nothing yet, would cancel the start.
 */
const awaitedStart$ = new BehaviorSubject<{ trackId: string } | null>(null);

/**
 * What a card's play buttons show. A press counts as loading until the player reports its own state.
 */
export const usePlayPress = (trackId = '') => {
  const { isPlaying, ...activity } = useTrackActivity(trackId);
  // Until the start has its address, the player says of the track before that it loads.
  const isLoading = useObservableValue(awaitedStart$, (start) =>
    start ? start.trackId === trackId && (activity.isLoading || !isPlaying) : activity.isLoading,
  );
  const press = async (toggle: () => Promise<boolean>): Promise<void> => {
    // Pausing is immediate, so there is nothing to wait for.
    const start = isWanted(trackId) ? null : { trackId };
    awaitedStart$.next(start);
    const hasStarted = await toggle();
    const end = (): void => {
      if (awaitedStart$.value === start) awaitedStart$.next(null);
    };
    setTimeout(end, hasStarted ? STATE_DELAY_MS : 0);
  };
  return { isPlaying, isLoading, press };
};
