/** Pause before each step. */
export const REST_MS = 1000;

export type TickerMotion = {
  /** Distance of one step: the content and one separator. */
  step: number;
  /** Duration of one step without the pause before it. */
  duration: number;
  isRunning: boolean;
};
