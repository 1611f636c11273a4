import { handleError } from '@radio/toolkit';
import { useRef, useState } from 'react';
import { type CDSDocument } from '@/api/model';
import { isWanted } from '@/player/subjects';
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
 * What a card's play buttons show. A press counts as loading until the player reports its own state.
 */
export const usePlayPress = (trackId = '') => {
  const { isLoading, isPlaying } = useTrackActivity(trackId);
  const [isStarting, setStarting] = useState(false);
  const end = useRef<ReturnType<typeof setTimeout>>(undefined);
  const press = async (toggle: () => Promise<boolean>): Promise<void> => {
    clearTimeout(end.current);
    // Pausing is immediate, so there is nothing to wait for.
    setStarting(!isWanted(trackId));
    const hasStarted = await toggle();
    clearTimeout(end.current);
    end.current = setTimeout(() => setStarting(false), hasStarted ? STATE_DELAY_MS : 0);
  };
  return { isPlaying, isLoading: isLoading || (isStarting && !isPlaying), press };
};
