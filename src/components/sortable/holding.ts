/** Held for so long without moving away, a row is lifted. */
export const HOLD_MS = 250;
export const HOLD_REACH = 10;
