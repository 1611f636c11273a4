import { voidPromise } from '@radio/toolkit';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useAppStateEffect } from '@/signals/deviceEvents';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectDraft, updateDraft } from '@/store/slices/messengerProfileSlice';
import { storeNow } from '@/store/store';

/** The store writes all that the listener owns: not for each letter. */
const PAUSE_MS = 400;

/** The text in the field. What isn't sent yet outlives the page and the app. */
export const useDraft = (): [text: string, setText: (text: string) => void] => {
  const dispatch = useAppDispatch();
  const stored = useAppSelector(selectDraft);
  const [text, setText] = useState(stored);
  const written = useRef(stored);

  // The chat stands in a tab and over other pages: both have one text.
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
    // A sent text mustn't come back.
    const timer = setTimeout(() => saveLatest(), text === '' ? 0 : PAUSE_MS);
    return () => clearTimeout(timer);
  }, [text]);

  // Whoever leaves in the middle of a word finds all of it again.
  useEffect(() => () => saveLatest(), []);
  useAppStateEffect({
    onBackground: () => {
      save();
      voidPromise(storeNow());
    },
  });

  return [text, setText];
};
