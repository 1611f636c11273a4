type BarMove = {
  /** How far the bar is moved down, in points; its full height hides it. */
  offset: number;
  duration: number;
};

const LOOP_MS = 800;

const makeRise = (height: number): BarMove => ({
  offset: Math.random() * 0.1 * height,
  duration: LOOP_MS / 2,
});

const makeSink = (height: number): BarMove => ({
  offset: Math.max(Math.random(), 0.5) * height,
  duration: Math.max(Math.random() * LOOP_MS, 0.6 * LOOP_MS),
});

/** Enough rounds that nobody notices when they start again. */
const ROUNDS = 12;

export const makeDance = (height: number): BarMove[] =>
  Array.from({ length: ROUNDS }, () => [makeRise(height), makeSink(height)]).flat();
