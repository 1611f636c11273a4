import { handleError } from '@radio/toolkit';
import { useRef, useState } from 'react';
import { type CDSDocument } from '@/api/model';
import { isWanted } from '@/player/subjects';
import { playOnDemand } from './playOnDemand';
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

/** Shows that a press has arrived, until the player reports its own state. */
export const usePressFeedback = (trackId: string | undefined, press: () => Promise<boolean>) => {
  const [isStarting, setStarting] = useState(false);
  const end = useRef<ReturnType<typeof setTimeout>>(undefined);
  const handlePress = async (): Promise<void> => {
    clearTimeout(end.current);
    // Pausing is immediate, so there is nothing to wait for.
    setStarting(!isWanted(trackId));
    const hasStarted = await press();
    clearTimeout(end.current);
    end.current = setTimeout(() => setStarting(false), hasStarted ? STATE_DELAY_MS : 0);
  };
  return { isStarting, handlePress };
};
