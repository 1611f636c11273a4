import { useEffect, useRef, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectDraft, updateDraft } from '@/store/slices/messengerProfileSlice';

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

  useEffect(() => {
    if (text === written.current) return undefined;
    const save = (): void => {
      written.current = text;
      dispatch(updateDraft(text));
    };
    // A sent text mustn't come back.
    const timer = setTimeout(save, text === '' ? 0 : PAUSE_MS);
    return () => clearTimeout(timer);
  }, [dispatch, text]);

  return [text, setText];
};
