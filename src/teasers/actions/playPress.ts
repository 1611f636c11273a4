import { handleError } from '@radio/toolkit';
import { useState } from 'react';
import { type CDSDocument } from '@/api/model';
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

/** The player's state reaches the button this much later. */
const STATE_DELAY_MS = 350;

/** Until the player holds the track nothing else shows that the press has arrived. */
export const usePressFeedback = (press: () => Promise<boolean>) => {
  const [isStarting, setStarting] = useState(false);
  const handlePress = async (): Promise<void> => {
    setStarting(true);
    const hasStarted = await press();
    setTimeout(() => setStarting(false), hasStarted ? STATE_DELAY_MS : 0);
  };
  return { isStarting, handlePress };
};
