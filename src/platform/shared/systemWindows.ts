import { BehaviorSubject } from 'rxjs';

/** How many dialogs, web pages and the like the system shows above the app. */
export const SystemWindows$ = new BehaviorSubject(0);

/** Call this when such a window opens, and the returned function when it has closed. */
export const openWindow = (): (() => void) => {
  SystemWindows$.next(SystemWindows$.value + 1);
  return () => SystemWindows$.next(SystemWindows$.value - 1);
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
