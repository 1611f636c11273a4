/** Time that a row must be held without moving before it is lifted. */
export const HOLD_MS = 250;
export const HOLD_REACH = 10;
