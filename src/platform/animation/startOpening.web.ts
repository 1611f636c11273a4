/*
 * Draws an animation file into an SVG at the start of the page's body and leaves a global handle,
 * through which other code can replay it, hurry it or see that it is over. The first frame is
 * drawn before the SVG enters the page.
 */
import { type Opening, type Page } from './opening.web';
import { PIXELS_PER_POINT, type Playback, playFrames, toMarkup } from './playback';
import type { AnimationFile } from './types';

/** Centred and with a fixed size, so that it matches the position of the still logo. */
const createDrawing = ({ w, h }: AnimationFile): SVGSVGElement => {
  const drawing = document.createElementNS('http://www.w3.org/2000/svg', 'svg');
  drawing.setAttribute('viewBox', `0 0 ${w} ${h}`);
  // A file 1200 pixels wide becomes 400px wide, with its left edge 200px left of the centre.
  const [width, height] = [w / PIXELS_PER_POINT, h / PIXELS_PER_POINT];
  drawing.style.cssText =
    `position:absolute;z-index:-1;overflow:visible;width:${width}px;height:${height}px;` +
    `left:calc(50% - ${width / 2}px);top:calc(50% - ${height / 2}px)`;
  return drawing;
};

export const startOpening = (file: AnimationFile): void => {
  const drawing = createDrawing(file);
  let playback: Playback | undefined;
  const opening: Opening = {
    drawing,
    isOver: false,
    replay: () => {
      // Otherwise the loop of an unfinished run would go on drawing into the same SVG.
      playback?.stop();
      opening.isOver = false;
      playback = playFrames(
        file,
        (frame) => (drawing.innerHTML = toMarkup(file, frame)),
        () => {
          opening.isOver = true;
          opening.onEnd?.();
        },
      );
    },
    hurry: () => playback?.hurry(),
  };
  opening.replay();
  document.body.prepend(drawing);
  (globalThis as Page).opening = opening;
};
