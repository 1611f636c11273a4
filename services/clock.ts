let offset = 0;

/** Milliseconds since 1970 as the services see them: demo data follows this clock. */
export const now = (): number => Date.now() + offset;

/** From here on the clock runs on from the given moment. */
export const setNow = (milliseconds: number): void => {
  offset = milliseconds - Date.now();
};

export const resetClock = (): void => {
  offset = 0;
};
