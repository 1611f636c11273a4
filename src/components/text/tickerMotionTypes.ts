/** The band stands still for this long before each step. */
export const REST_MS = 1000;

export type TickerMotion = {
  /** Way of one step: the content and one separator. */
  step: number;
  /** Time of one step without the rest before it. */
  duration: number;
  isRunning: boolean;
};
