import { voidPromise } from '@radio/toolkit';
import { useEffect, useEffectEvent, useState } from 'react';
import { useAppStateEffect } from '@/signals/deviceEvents';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectDraft, updateDraft } from '@/store/slices/messengerProfileSlice';
import { storeNow } from '@/store/store';

/** Saving writes the listener's whole data, so it waits for a pause in typing. */
const PAUSE_MS = 400;

/**
 * The text in the field. The store keeps it when the page or the app is closed, and shares it with
 * the other chats that are open.
 */
export const useDraft = (): [text: string, setText: (text: string) => void] => {
  const dispatch = useAppDispatch();
  const stored = useAppSelector(selectDraft);
  /** Undefined as soon as the store has the same text. */
  const [typed, setTyped] = useState<string>();

  const save = (): void => {
    if (typed === undefined) return;
    dispatch(updateDraft(typed));
    // A newer letter may not have been drawn yet.
    setTyped((latest) => (latest === typed ? undefined : latest));
  };
  const saveLatest = useEffectEvent(save);
  useEffect(() => {
    // An empty text is saved at once, or a sent message would come back.
    const timer = setTimeout(() => saveLatest(), typed === '' ? 0 : PAUSE_MS);
    return () => clearTimeout(timer);
  }, [typed]);

  // Saves the latest text if the listener leaves while typing.
  useEffect(() => () => saveLatest(), []);
  useAppStateEffect({
    onBackground: () => {
      save();
      voidPromise(storeNow());
    },
  });

  return [typed ?? stored, setTyped];
};
