import { voidPromise } from '@radio/toolkit';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useAppStateEffect } from '@/signals/deviceEvents';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectDraft, updateDraft } from '@/store/slices/messengerProfileSlice';
import { storeNow } from '@/store/store';

/** Saving writes the listener's whole data, so it waits for a pause in typing. */
const PAUSE_MS = 400;

/** The text in the field. An unsent text is kept when the page or the app is closed. */
export const useDraft = (): [text: string, setText: (text: string) => void] => {
  const dispatch = useAppDispatch();
  const stored = useAppSelector(selectDraft);
  const [text, setText] = useState(stored);
  const written = useRef(stored);

  // The chat can be open in a tab and above another page; both share one text.
  useEffect(() => {
    if (stored === written.current) return;
    written.current = stored;
    setText(stored);
  }, [stored]);

  const save = (): void => {
    if (text === written.current) return;
    written.current = text;
    dispatch(updateDraft(text));
  };
  const saveLatest = useEffectEvent(save);
  useEffect(() => {
    // An empty text is saved at once, or a sent message would come back.
    const timer = setTimeout(() => saveLatest(), text === '' ? 0 : PAUSE_MS);
    return () => clearTimeout(timer);
  }, [text]);

  // Saves the latest text if the listener leaves while typing.
  useEffect(() => () => saveLatest(), []);
  useAppStateEffect({
    onBackground: () => {
      save();
      voidPromise(storeNow());
    },
  });

  return [text, setText];
};
