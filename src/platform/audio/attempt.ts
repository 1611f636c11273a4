interface Attempt {
  /** Calls during a running attempt return the same promise. */
  start(): Promise<void>;
  settle(error?: unknown): void;
}

/** A start of playback: from the `play` command until the audio starts or fails. */
export const createAttempt = (): Attempt => {
  let running: Promise<void> | null = null;
  let settle: Attempt['settle'] = () => undefined;
  return {
    start: () => {
      running ??= new Promise((resolve, reject) => {
        settle = (error) => (error === undefined ? resolve() : reject(error));
      });
      return running;
    },
    settle: (error) => {
      running = null;
      settle(error);
    },
  };
};
