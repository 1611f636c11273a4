/*
 * Draws the safe area, the pages, their stacks and the app's modal windows, and sends the events
 * by which a phone reports their state. Each drawing extends a basic one and does its own work in
 * measured, which the renderer calls after each drawing of the app. Since that happens again and
 * again, every drawing remembers in its closure what it has already reported. Events that end a
 * transition follow 300 ms later.
 */
import { box, type Drawing, type Host, insets, isIos, withClass } from './base';
import { checkAbove, checkWindows, presentPage, presentWindow } from './presentation';
import type { ShadowNode } from './nodes';

export const safeArea = (_node: ShadowNode, host: Host): Drawing => {
  const drawing = box();
  let before = '';
  return {
    ...drawing,
    measured: () => {
      const { width, height } = drawing.element.getBoundingClientRect();
      const key = `${width}x${height}`;
      // Without this check, each drawing would send the same insets again.
      if (key === before) return;
      before = key;
      // On its side, an iPhone has no status bar, and Android's buttons are on the right.
      const turned = isIos() ? { top: 0 } : { right: 48, bottom: 0 };
      // A frame of 800 x 400 lies on its side and takes the turned values; 1000 x 700 is too high
      // for that and keeps the usual insets.
      host.emit('topInsetsChange', {
        insets: { ...insets, ...(width > height && height < 500 ? turned : null) },
        frame: { x: 0, y: 0, width, height },
      });
    },
  };
};

export const screen = (node: ShadowNode, host: Host): Drawing => {
  const drawing = withClass('screen');
  let hasAppeared = false;
  drawing.element.addEventListener('headerBack', (event) => {
    // Otherwise the page around a nested stack would hear the event too and report its own
    // dismissal.
    event.stopPropagation();
    host.emit(isIos() ? 'topDismissed' : 'topHeaderBackButtonClicked', { dismissCount: 1 });
  });
  return {
    ...drawing,
    update: (props, css) => {
      drawing.update(props, css);
      // The phone takes the pages of the other tabs off the screen.
      const isAway = props.activityState === 0;
      // Asks only when the page goes away, not at each update while it is away. The check itself
      // runs a second later and looks for the class set below.
      if (isAway && !drawing.element.classList.contains('away')) checkWindows(drawing.element);
      drawing.element.classList.toggle('away', isAway);
      drawing.element.classList.toggle(
        'clear',
        String(props.stackPresentation).includes('ransparent'),
      );
    },
    measured: () => {
      if (hasAppeared) return;
      hasAppeared = true;
      presentPage(drawing.element as HTMLElement, node.props.stackPresentation);
      host.emit('topWillAppear', {});
      setTimeout(() => {
        host.emit('topTransitionProgress', { progress: 1, closing: 0, goingForward: 1 });
        host.emit('topAppear', {});
      }, 300);
    },
  };
};

export const stack = (_node: ShadowNode, host: Host): Drawing => {
  const drawing = withClass('fill');
  let count = 0;
  return {
    ...drawing,
    measured: () => {
      const pages = [...drawing.element.children].filter((page) =>
        page.classList.contains('screen'),
      );
      let isCovered = false;
      // Goes from the top page down. With A, B and a clear C on top, C and B stay visible, and B
      // covers A. A page raised as a popover is never marked as covered.
      for (const page of pages.reverse()) {
        page.classList.toggle('covered', isCovered && !page.matches(':popover-open'));
        if (!page.classList.contains('clear')) isCovered = true;
      }
      const now = drawing.element.childElementCount;
      // The first pages count as a change too, because the count begins at 0.
      if (now !== count) setTimeout(() => host.emit('topFinishTransitioning', {}), 300);
      count = now;
    },
  };
};

export const modal = (node: ShadowNode, host: Host): Drawing => {
  const drawing = withClass('modal');
  let isShown = false;
  let isPresented = false;
  return {
    ...drawing,
    update: (props, css) => {
      drawing.update(props, css);
      // On iPhones the app waits for this before it takes the window away.
      if (isShown && props.visible === false) setTimeout(() => host.emit('topDismiss', {}), 300);
      // Once hidden, the window is no longer shown, so further updates don't send topDismiss
      // again.
      isShown &&= props.visible !== false;
    },
    measured: () => {
      if (isShown || node.props.visible === false) return;
      isShown = true;
      // A window of its own, above everything else.
      isPresented = presentWindow(drawing.element as HTMLElement);
      // A window that an iPhone refuses sends no topShow, and its removal has nothing above it to
      // check.
      if (isPresented) host.emit('topShow', {});
    },
    remove: () => {
      if (isPresented) checkAbove();
    },
  };
};
