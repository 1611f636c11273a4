import { BehaviorSubject } from 'rxjs';

export type SnackbarIntent = 'info' | 'success' | 'warning' | 'error';

export type SnackbarMessage = {
  /** An empty title shows nothing. */
  title: string;
  intent?: SnackbarIntent;
  /** Milliseconds; 0 or nothing leaves the time to the view. */
  duration?: number;
  /** Called once when the view takes the message up; what it returns runs on a tap. */
  onPress?: () => () => void;
  /** Extra distance below the header, in points. */
  topMargin?: number;
};

export const SnackbarObservable = new BehaviorSubject<SnackbarMessage>({
  title: '',
  intent: 'info',
  topMargin: 0,
});

/** Replaces the present notice; nothing is queued. */
export const showSnackbar = (
  title: string,
  { intent = 'info', duration = 2000, onPress, topMargin = 0 }: Omit<SnackbarMessage, 'title'> = {},
): void => SnackbarObservable.next({ title, intent, duration, onPress, topMargin });
