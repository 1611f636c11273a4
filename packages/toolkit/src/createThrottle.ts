/**
 * Returns a function that is true at most once in `interval` milliseconds. It goes by the clock,
 * because a sleeping phone that plays on runs no timers.
 */
export const createThrottle = (interval: number): (() => boolean) => {
  let passedAt = 0;
  return () => {
    // The clock may have been set back.
    if (Math.abs(Date.now() - passedAt) < interval) return false;
    passedAt = Date.now();
    return true;
  };
};
