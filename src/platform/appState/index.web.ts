import { simulation } from '../shared/simulation';
import type { AppStateStatus, AppStates } from './types';

const CHECK_MS = 1000;
const ASLEEP_MS = 10_000;
const CHECKS_AN_HOUR = 3600;

const current = (): AppStateStatus =>
  document.visibilityState === 'hidden' ? 'background' : 'active';

let checkedAt = 0;
/** Since the page came to the front. */
let checks = 0;

/**
 * Many computers sleep without hiding their pages. Only the clock tells: it goes on while timers
 * stand still. Waking up counts as a return, so that the page refreshes, and so does each hour: a
 * tablet in the kitchen may show the page for weeks. Nobody has left, though: the clock may only
 * have been corrected, or the page was busy, and the listener is still here.
 */
const checkSleep = (): void => {
  const wasAsleep = Date.now() - checkedAt > ASLEEP_MS;
  checkedAt = Date.now();
  checks += 1;
  if (!wasAsleep && checks < CHECKS_AN_HOUR) return;
  checks = 0;
  simulation.emit('appState', 'active');
};

let isWatching = false;
let timer: ReturnType<typeof setInterval> | undefined;

/** A hidden page isn't checked: its return is reported anyway, and each check would wake the device. */
const watchSleep = (): void => {
  clearInterval(timer);
  checkedAt = Date.now();
  checks = 0;
  timer = current() === 'active' ? setInterval(checkSleep, CHECK_MS) : undefined;
};

export const appState: AppStates = {
  getCurrent: current,
  subscribe: (listener) => {
    if (!isWatching) {
      isWatching = true;
      watchSleep();
      document.addEventListener('visibilitychange', watchSleep);
    }
    const report = (): void => listener(current());
    document.addEventListener('visibilitychange', report);
    const simulatedChange = simulation.on('appState', listener);
    return {
      remove: () => {
        document.removeEventListener('visibilitychange', report);
        simulatedChange.remove();
      },
    };
  },
};
