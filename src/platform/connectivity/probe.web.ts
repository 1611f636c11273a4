import { withTimeLimit } from '@radio/toolkit';
import type { ConnectivityOptions } from './types';

interface Probe {
  configure(options: ConnectivityOptions): void;
  /** Asks now instead of at the next regular time. */
  ask(): void;
  /** The same, unless an answer is on its way. */
  askOnce(): void;
  /** Forgets the last answer and asks again. */
  restart(): void;
  /** Null until the first answer. */
  result(): boolean | null;
}

/** Regularly requests an address to check whether the internet is really reachable. */
export const createProbe = (host: { isOnline: () => boolean; onChange: () => void }): Probe => {
  let options: ConnectivityOptions | undefined;
  /** Of the next regular time; unset while an answer is on its way. */
  let timer: ReturnType<typeof setTimeout> | undefined;
  let reachable: boolean | null = null;
  let generation = 0;

  const request = async (settings: ConnectivityOptions): Promise<boolean> => {
    try {
      return await withTimeLimit(settings.reachabilityRequestTimeout, async (signal) => {
        const response = await fetch(settings.reachabilityUrl, {
          cache: 'no-store',
          // A network that asks for a login redirects every address to its own page.
          redirect: 'manual',
          signal,
        });
        const isReachable = await settings.reachabilityTest(response);
        // An answer that nobody reads keeps its request open.
        await response.text();
        return isReachable;
      });
    } catch {
      return false;
    }
  };

  const run = async (): Promise<void> => {
    const settings = options;
    const mine = (generation += 1);
    clearTimeout(timer);
    timer = undefined;
    if (!settings || !host.isOnline()) return;
    const answer = await request(settings);
    if (mine !== generation) return;
    reachable = answer;
    timer = setTimeout(
      ask,
      answer ? settings.reachabilityLongTimeout : settings.reachabilityShortTimeout,
    );
    host.onChange();
  };

  // `request` turns every failure into an answer, so this never rejects.
  const ask = (): void => void run();

  return {
    configure: (next) => {
      options = next;
      ask();
    },
    ask,
    askOnce: () => (timer ? ask() : undefined),
    restart: () => {
      reachable = null;
      ask();
    },
    result: () => reachable,
  };
};
