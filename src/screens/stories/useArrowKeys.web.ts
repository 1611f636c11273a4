/*
 * Listens for arrow keys on the whole document and turns left and right into back and forward. The
 * listener is added once and removed on unmount.
 */
import { useEffect, useEffectEvent } from 'react';
import { type PressArrow } from './arrowKeys';

const directions = { ArrowLeft: 'back', ArrowRight: 'forward' } as const;

export const useArrowKeys = (onPress: PressArrow | undefined): void => {
  // As an effect event it sees the latest onPress, though the effect below never runs again.
  const handleKey = useEffectEvent((event: KeyboardEvent) => {
    const isPlain = !event.altKey && !event.ctrlKey && !event.metaKey && !event.shiftKey;
    // Without a handler, or with a modifier as in Alt and left arrow, the key keeps its usual
    // effect in the browser.
    if (!onPress || !isPlain || !(event.key in directions)) return;
    // Otherwise the row of cards below would scroll.
    event.preventDefault();
    onPress(directions[event.key as keyof typeof directions]);
  });
  useEffect(() => {
    const listener = (event: KeyboardEvent): void => handleKey(event);
    document.addEventListener('keydown', listener);
    return () => document.removeEventListener('keydown', listener);
  }, []);
};
