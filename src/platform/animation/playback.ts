import { drawFrame } from './frames';
import type { AnimationFile } from './types';

/** The file's sizes are in pixels, for a screen with three pixels per point. */
export const PIXELS_PER_POINT = 3;

let clips = 0;

/** Returns a frame as the content of an `<svg>`. It needs no escaping: only numbers and colours. */
export const toMarkup = (file: AnimationFile, frame: number): string =>
  drawFrame(file, frame)
    .map(({ opacity, clip, shapes }) => {
      const paths = shapes.map(
        ({ d, matrix, opacity: strength, fill, fillRule, stroke, strokeWidth }) =>
          `<path transform="matrix(${matrix})" opacity="${strength}" fill="${fill}" fill-rule="${fillRule}" stroke="${stroke}" stroke-width="${strokeWidth}" d="${d}"/>`,
      );
      if (!clip) return `<g opacity="${opacity}">${paths.join('')}</g>`;
      const id = `opening-${(clips += 1)}`;
      const area = `<path transform="matrix(${clip.matrix})" clip-rule="evenodd" d="${clip.d}"/>`;
      return `<clipPath id="${id}">${area}</clipPath><g opacity="${opacity}" clip-path="url(#${id})">${paths.join('')}</g>`;
    })
    .join('');

/** As long as the pause before the splash fades out. */
const HURRIED_MS = 80;

/** After a longer pause, such as the start of the app's code, it goes on where it was. */
const LONGEST_STEP_MS = 100;

export type Playback = {
  stop: () => void;
  /** Plays the rest within the pause before the splash fades out. */
  hurry: () => void;
};

/** Calls `show` for each frame, and `onEnd` after the last one. */
export const playFrames = (
  { fr, op }: AnimationFile,
  show: (frame: number) => void,
  onEnd: () => void,
): Playback => {
  let last = performance.now();
  let frame = 0;
  let speed = 1;
  let request = 0;
  const step = (): void => {
    const now = performance.now();
    const passed = Math.min(now - last, LONGEST_STEP_MS);
    frame = Math.min(frame + (passed / 1000) * fr * speed, op);
    last = now;
    show(frame);
    if (frame < op) request = requestAnimationFrame(step);
    else onEnd();
  };
  step();
  return {
    stop: () => cancelAnimationFrame(request),
    hurry: () => {
      speed = Math.max(speed, (op - frame) / fr / (HURRIED_MS / 1000));
    },
  };
};
