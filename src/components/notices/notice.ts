import { BehaviorSubject } from 'rxjs';
import { SnackbarDismissed$, type SnackbarMessage, SnackbarObservable } from '@/signals/snackbar';

const TAKE_IN_MS = 100;
export const SHOW_MS = 300;
export const HIDE_MS = 500;

type Notice = {
  message: SnackbarMessage;
  isDrawn: boolean;
  /** False on the way out. */
  isWanted: boolean;
  /** It has arrived, and can be pressed. */
  isVisible: boolean;
};

/**
 * The app's one notice. Each sheet and story has a snackbar of its own, and the topmost one draws it:
 * so it stays in sight when a sheet opens or closes.
 */
export const Notice$ = new BehaviorSubject<Notice>({
  message: { title: '' },
  isDrawn: false,
  isWanted: false,
  isVisible: false,
});

const change = (changes: Partial<Notice>): void => Notice$.next({ ...Notice$.value, ...changes });

let handlePress: (() => void) | undefined;

export const pressNotice = (): void => {
  SnackbarDismissed$.next();
  handlePress?.();
};

let nextStep: ReturnType<typeof setTimeout> | undefined;

const after = (milliseconds: number, step: () => void): void => {
  clearTimeout(nextStep);
  nextStep = setTimeout(step, milliseconds);
};

const leave = (): void => {
  change({ isWanted: false, isVisible: false });
  after(HIDE_MS, () => change({ isDrawn: false }));
};

let defaultDuration = 0;

const rest = (): void => {
  change({ isVisible: true });
  after(Notice$.value.message.duration || defaultDuration, leave);
};

const enter = (): void => {
  change({ isDrawn: true, isWanted: true });
  after(SHOW_MS, rest);
};

const takeIn = (message: SnackbarMessage): void => {
  if (!message.title) return;
  change({ message });
  handlePress = message.onPress?.();
  after(TAKE_IN_MS, enter);
};

let isFollowing = false;

/** Begins with the first snackbar: a notice from the start may already be waiting. */
export const followNotices = (duration: number): void => {
  defaultDuration = duration;
  if (isFollowing) return;
  isFollowing = true;
  SnackbarObservable.subscribe(takeIn);
  SnackbarDismissed$.subscribe(leave);
};
