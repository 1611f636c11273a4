/** Fast at first, then slow, like a spring without overshoot. */
export const SETTLE_CURVE = [0.32, 0.72, 0, 1] as const;

/** Animates a sheet and the dimming behind it; 0 is below the screen, 1 is fully open. */
export type SheetDriver = {
  place: (progress: number) => void;
  /** If another animation interrupts this one, `onEnd` isn't called. */
  move: (progress: 0 | 1, duration: number, onEnd?: () => void) => void;
  /** Called when the listener lets go of the sheet after a drag. */
  letGo: () => void;
};
