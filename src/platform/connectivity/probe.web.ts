import type { ConnectivityOptions } from './types';

interface Probe {
  configure(options: ConnectivityOptions): void;
  restart(): void;
  /** Null until the first answer. */
  result(): boolean | null;
}

/** Regularly requests an address to check whether the internet is really reachable. */
export const createProbe = (host: { isOnline: () => boolean; onChange: () => void }): Probe => {
  let options: ConnectivityOptions | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let reachable: boolean | null = null;
  let generation = 0;

  const ask = async (settings: ConnectivityOptions): Promise<boolean> => {
    const controller = new AbortController();
    const limit = setTimeout(
      () => controller.abort(),
      settings.reachabilityRequestTimeout ?? 15000,
    );
    try {
      const response = await fetch(settings.reachabilityUrl, {
        method: settings.reachabilityMethod ?? 'HEAD',
        headers: settings.reachabilityHeaders,
        cache: 'no-store',
        signal: controller.signal,
      });
      return await (settings.reachabilityTest?.(response) ?? response.ok);
    } catch {
      return false;
    } finally {
      clearTimeout(limit);
    }
  };

  const run = async (): Promise<void> => {
    const settings = options;
    const mine = (generation += 1);
    clearTimeout(timer);
    if (!settings || !host.isOnline() || settings.reachabilityShouldRun?.() === false) {
      return;
    }
    const answer = await ask(settings);
    if (mine !== generation) {
      return;
    }
    reachable = answer;
    timer = setTimeout(
      restart,
      answer
        ? (settings.reachabilityLongTimeout ?? 60000)
        : (settings.reachabilityShortTimeout ?? 5000),
    );
    host.onChange();
  };

  // `ask` turns every failure into an answer, so this never rejects.
  const restart = (): void => void run();

  return {
    configure: (next) => {
      options = next;
      restart();
    },
    restart: () => {
      reachable = null;
      restart();
    },
    result: () => reachable,
  };
};
