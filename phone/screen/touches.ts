import { isIos } from './base';
import { createDrags } from './drags';
import type { Renderer, View } from './renderer';

/** Passes the page's pointer on to the app as the phone's finger. */
export const listenToTouches = (renderer: Renderer, root: HTMLElement): void => {
  let touched: View | undefined;

  const send = (
    type: 'topTouchStart' | 'topTouchMove' | 'topTouchEnd' | 'topTouchCancel',
    event: PointerEvent,
  ): void => {
    if (!touched) return;
    const frame = touched.element.getBoundingClientRect();
    const touch = {
      target: touched.node.tag,
      identifier: 0,
      timestamp: event.timeStamp,
      force: 0,
      pageX: event.clientX,
      pageY: event.clientY,
      locationX: event.clientX - frame.left,
      locationY: event.clientY - frame.top,
    };
    const isOver = type === 'topTouchEnd' || type === 'topTouchCancel';
    renderer.asDiscrete(() =>
      renderer.emit(touched, type, {
        ...touch,
        changedTouches: [touch],
        touches: isOver ? [] : [touch],
      }),
    );
  };

  const finish = (type: 'topTouchEnd' | 'topTouchCancel') => (event: PointerEvent) => {
    send(type, event);
    touched = undefined;
  };
  // A touch beside a field doesn't take its focus: the app decides.
  root.addEventListener('mousedown', (event) => {
    if (!(event.target as Element).closest('input, textarea')) event.preventDefault();
  });
  const drags = createDrags(renderer, finish('topTouchCancel'));
  root.addEventListener('pointerdown', (event) => {
    drags.begin(event);
    touched = renderer.viewAt(event.clientX, event.clientY);
    send('topTouchStart', event);
  });
  window.addEventListener('pointermove', (event) => {
    // Android's lists decide at once, and the app only hears of it.
    if (!isIos()) drags.move(event);
    send('topTouchMove', event);
    if (isIos()) drags.move(event);
  });
  window.addEventListener('pointerup', drags.end);
  // A browser would carry a picture away instead.
  window.addEventListener('dragstart', (event) => event.preventDefault());
  window.addEventListener('pointerup', finish('topTouchEnd'));
  window.addEventListener('pointercancel', finish('topTouchCancel'));
};
