import { voidPromise } from '@radio/toolkit';
import { BehaviorSubject } from 'rxjs';
import { appState } from '@/platform/appState';
import { useObservable } from '@/signals/useObservable';
import { useAppSelector } from '@/store/hooks';
import { selectDraft, updateDraft } from '@/store/slices/messengerProfileSlice';
import { persistor, store } from '@/store/store';

/** Saving writes the listener's whole data, so it waits for a pause in typing. */
const PAUSE_MS = 400;

/**
 * What the store doesn't have yet. It belongs to no page, because the listener may go on in another
 * open chat before the pause.
 */
const typed$ = new BehaviorSubject<string | undefined>(undefined);
let pause: ReturnType<typeof setTimeout> | undefined;

const save = (): void => {
  if (typed$.value === undefined) return;
  store.dispatch(updateDraft(typed$.value));
  typed$.next(undefined);
};

const setText = (text: string): void => {
  typed$.next(text);
  clearTimeout(pause);
  // An empty text is saved at once, or a sent message would come back.
  if (text === '') save();
  else pause = setTimeout(save, PAUSE_MS);
};

appState.subscribe((state) => {
  if (state !== 'background') return;
  save();
  voidPromise(persistor.flush());
});

/** The unsent text. All open chats share it, and it is kept when the app is closed. */
export const useDraft = (): [text: string, setText: (text: string) => void] => {
  const stored = useAppSelector(selectDraft);
  return [useObservable(typed$) ?? stored, setText];
};
