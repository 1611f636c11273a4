export type BarMove = {
  /** How far the bar is moved down, in points; its full height hides it. */
  offset: number;
  duration: number;
};

const LOOP_MS = 800;

export const makeRise = (height: number): BarMove => ({
  offset: Math.random() * 0.1 * height,
  duration: LOOP_MS / 2,
});

export const makeSink = (height: number): BarMove => ({
  offset: Math.max(Math.random(), 0.5) * height,
  duration: Math.max(Math.random() * LOOP_MS, 0.6 * LOOP_MS),
});
