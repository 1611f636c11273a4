/** A timer that fires this late belongs to an app that was suspended. */
const SUSPENDED_MS = 1000;

/**
 * Calls back once nothing was heard for `limit` milliseconds, because a connection can stay open
 * without sending data. The system continues transfers while the app is suspended, so that time
 * doesn't count: the progress is reported afterwards.
 */
export const watchSilence = (limit: number, onSilence: () => void) => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const hear = (): void => {
    clearTimeout(timer);
    const due = Date.now() + limit;
    timer = setTimeout(() => (Date.now() - due > SUSPENDED_MS ? hear() : onSilence()), limit);
  };
  hear();
  return { hear, end: (): void => clearTimeout(timer) };
};
