/** Fast at first and long in settling, like a spring that doesn't swing past its end. */
export const SETTLE_CURVE = [0.32, 0.72, 0, 1] as const;

/** Moves a sheet and the dimming behind it; 0 is below the screen's edge, 1 in its place. */
export type SheetDriver = {
  place: (progress: number) => void;
  /** A motion that another one takes over has no end. */
  move: (progress: 0 | 1, duration: number, onEnd?: () => void) => void;
};
