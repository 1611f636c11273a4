import { handleError } from '@radio/toolkit';
import { useRef, useState } from 'react';
import { type CDSDocument } from '@/api/model';
import { isWanted } from '@/player/subjects';
import { playOnDemand } from './playOnDemand';
import { trackButton } from './trackButton';

/** Toggles a card's audio, and counts the press under the given name. True when it began. */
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

/** So long after a start the player's state has reached the button, also on a slow device. */
const STATE_DELAY_MS = 1000;

/** Until the player's state tells of a start, nothing else shows that the press has arrived. */
export const usePressFeedback = (trackId: string | undefined, press: () => Promise<boolean>) => {
  const [isStarting, setStarting] = useState(false);
  const end = useRef<ReturnType<typeof setTimeout>>(undefined);
  const handlePress = async (): Promise<void> => {
    clearTimeout(end.current);
    // What plays ends at once: there is nothing to wait for.
    setStarting(!isWanted(trackId));
    const hasStarted = await press();
    clearTimeout(end.current);
    end.current = setTimeout(() => setStarting(false), hasStarted ? STATE_DELAY_MS : 0);
  };
  return { isStarting, handlePress };
};
