/*
 * Draws the app's texts as DOM elements: a block for a whole text, a span for a part inside one,
 * and a span that holds the characters themselves. The block extends a shared drawing: its update
 * adds a line limit, and its measuring step tells the app where the lines lie.
 */
import { applyCss, describe, type Drawing, type Host, isIos, withClass } from './base';
import type { ShadowNode } from './nodes';

export const text = (node: ShadowNode, host: Host): Drawing => {
  const drawing = withClass('text');
  const { element, update } = drawing;
  return {
    ...drawing,
    update: (props, css) => {
      // Android's texts don't know `pointerEvents`: they take each touch.
      update(props, isIos() ? css : { ...css, pointerEvents: undefined });
      const lines = props.numberOfLines;
      if (lines > 0) {
        Object.assign(element.style, {
          display: '-webkit-box',
          WebkitLineClamp: lines,
          WebkitBoxOrient: 'vertical',
          overflow: 'hidden',
        });
      }
    },
    measured: () => {
      if (!node.props.onTextLayout) return;
      const range = document.createRange();
      range.selectNodeContents(element);
      const tops = new Map<number, DOMRect>();
      // Rects whose rounded tops agree count as one line, and the last of them stands for it: tops
      // of 19.8 and 20.3 both become 20.
      for (const rect of range.getClientRects()) tops.set(Math.round(rect.top), rect);
      const lines = [...tops.values()].map(({ width, height, x, y }) => ({
        text: '',
        width,
        height,
        x,
        y,
        ascender: 0,
        descender: 0,
        capHeight: 0,
        xHeight: 0,
      }));
      // The last reported lines stay on the element, so measuring again emits only after a change.
      const key = JSON.stringify(lines);
      if (key === (element as HTMLElement).dataset.lines) return;
      (element as HTMLElement).dataset.lines = key;
      host.emit('topTextLayout', { lines });
    },
  };
};

export const inlineText = (): Drawing => {
  const element = document.createElement('span');
  return {
    element,
    update: (props, css) => {
      applyCss(element, css);
      describe(element, props);
    },
  };
};

export const rawText = (): Drawing => {
  const element = document.createElement('span');
  return { element, update: (props) => void (element.textContent = props.text ?? '') };
};
