interface Attempt {
  /** Calls during a running attempt return the same promise. */
  start(): Promise<void>;
  settle(error?: unknown): void;
}

/** A start of playback: from the `play` command until the audio starts or fails. */
export const createAttempt = (): Attempt => {
  let running: { promise: Promise<void>; settle: (error?: unknown) => void } | null = null;
  return {
    start: () => {
      if (!running) {
        let settle: (error?: unknown) => void = () => undefined;
        const promise = new Promise<void>((resolve, reject) => {
          settle = (error) => (error === undefined ? resolve() : reject(error));
        });
        running = { promise, settle };
      }
      return running.promise;
    },
    settle: (error) => {
      const { settle } = running ?? {};
      running = null;
      settle?.(error);
    },
  };
};
