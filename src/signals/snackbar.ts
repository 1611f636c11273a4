import { BehaviorSubject, Subject } from 'rxjs';
import { accessibility } from '@/platform/accessibility';

export type SnackbarIntent = 'info' | 'success' | 'warning' | 'error';

export type SnackbarMessage = {
  /** An empty title shows nothing. */
  title: string;
  intent?: SnackbarIntent;
  /** Milliseconds; without a value or with 0, the view uses its default. */
  duration?: number;
  /** Called once when the message is shown; returns the function that runs on a tap. */
  onPress?: () => () => void;
  /** Extra distance below the header, in points. */
  topMargin?: number;
};

export const SnackbarObservable = new BehaviorSubject<SnackbarMessage>({
  title: '',
  intent: 'info',
  topMargin: 0,
});

/** The snackbars that show a message. A sheet has its own, and lies above those mounted before. */
export const DrawnSnackbars$ = new BehaviorSubject<readonly number[]>([]);

/** Takes the current message off the screen before its time. */
export const SnackbarDismissed$ = new Subject<void>();

type SnackbarOptions = Omit<SnackbarMessage, 'title'> & {
  /** True if the caller itself tells a screen reader that the app knows of. */
  isSpoken?: boolean;
};

/** Replaces the current message; messages aren't queued. */
export const showSnackbar = (title: string, options: SnackbarOptions = {}): void => {
  const { intent = 'info', duration = 2000, onPress, topMargin = 0, isSpoken = false } = options;
  SnackbarObservable.next({ title, intent, duration, onPress, topMargin });
  accessibility.announceShown(title, isSpoken);
};

/** For a message that no longer holds. A newer one stays. */
export const takeBackSnackbar = (title: string): void => {
  if (SnackbarObservable.value.title !== title) return;
  SnackbarDismissed$.next();
  // A snackbar that isn't there yet would show what it finds here.
  SnackbarObservable.next({ title: '' });
};

/** Tells why something failed, long enough to be read. */
export const showFailure = (text = ''): void =>
  showSnackbar(text, { intent: 'error', duration: 3000 });
