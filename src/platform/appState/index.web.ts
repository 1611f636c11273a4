import { simulation } from '../shared/simulation';
import type { AppStateStatus, AppStates } from './types';

const CHECK_MS = 1000;
const ASLEEP_MS = 10_000;
const CHECKS_AN_HOUR = 3600;

const current = (): AppStateStatus =>
  document.visibilityState === 'hidden' ? 'background' : 'active';

let checkedAt = 0;
const noteTime = (): void => void (checkedAt = Date.now());

/** While the page is in front; 0 means that it isn't. */
let checks = 0;

/**
 * Many computers sleep without hiding their pages. Only the clock tells: it goes on while timers
 * stand still. Waking up counts as a return, so that the page refreshes, and so does each hour: a
 * tablet in the kitchen may show the page for weeks. Nobody has left, though: the clock may only
 * have been corrected, or the page was busy, and the listener is still here.
 */
const checkSleep = (): void => {
  checks = current() === 'active' ? checks + 1 : 0;
  const isDue = Date.now() - checkedAt > ASLEEP_MS || checks >= CHECKS_AN_HOUR;
  noteTime();
  if (!isDue || checks === 0) return;
  checks = 0;
  simulation.emit('appState', 'active');
};

let timer: ReturnType<typeof setInterval> | undefined;
const watchSleep = (): void => {
  if (timer !== undefined) return;
  noteTime();
  // Browsers slow down the timers of hidden pages, which isn't sleep.
  document.addEventListener('visibilitychange', noteTime);
  timer = setInterval(checkSleep, CHECK_MS);
};

export const appState: AppStates = {
  getCurrent: current,
  subscribe: (listener) => {
    watchSleep();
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
