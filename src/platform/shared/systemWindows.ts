import { BehaviorSubject } from 'rxjs';

/** The dialogs, web pages and the like that the system shows above the app. */
export const SystemWindows$ = new BehaviorSubject<readonly object[]>([]);

/** Call this when such a window opens, and the returned function when it has closed. */
export const openWindow = (): (() => void) => {
  const window = {};
  SystemWindows$.next([...SystemWindows$.value, window]);
  return () => SystemWindows$.next(SystemWindows$.value.filter((other) => other !== window));
};

/** The same for a window that the system promises to report when it has closed. */
export const followWindow = async <Answer>(window: Promise<Answer>): Promise<Answer> => {
  const close = openWindow();
  try {
    return await window;
  } finally {
    close();
  }
};

/**
 * For a press on what such a window would cover. Not every end is reported: Android, for example,
 * drops a dialog that comes just as the listener leaves the app, and says nothing.
 */
export const forgetWindows = (): void => {
  if (SystemWindows$.value.length > 0) SystemWindows$.next([]);
};
