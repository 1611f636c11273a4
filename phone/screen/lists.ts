import { type Drawing, type Host, isIos, withClass } from './base';
import type { ShadowNode } from './nodes';

/** An iPhone reuses the views of closed lists, which have lost these insets but count them as set. */
const closedInsets: string[] = [];

export const scroller =
  (isHorizontal: boolean) =>
  (node: ShadowNode, host: Host): Drawing => {
    const drawing = withClass(isHorizontal ? 'scroll-x' : 'scroll-y');
    const element = drawing.element as HTMLElement;
    /** On iPhones the content can begin before the top of the list. */
    let inset = { top: 0, left: 0, bottom: 0, right: 0 };
    let offset = '';
    let knownInset = (isIos() && closedInsets.pop()) || '{}';
    const payload = () => ({
      contentOffset: { x: element.scrollLeft - inset.left, y: element.scrollTop - inset.top },
      contentSize: {
        width: element.scrollWidth - inset.left - inset.right,
        height: element.scrollHeight - inset.top - inset.bottom,
      },
      layoutMeasurement: { width: element.clientWidth, height: element.clientHeight },
      contentInset: inset,
      zoomScale: 1,
      velocity: { x: 0, y: 0 },
      responderIgnoreScroll: !isIos(),
    });
    const scrollTo = (x: number, y: number, isAnimated: boolean): void =>
      element.scrollTo({
        left: x + inset.left,
        top: y + inset.top,
        behavior: isAnimated ? 'smooth' : 'instant',
      });
    element.addEventListener('scroll', () => host.emit('topScroll', payload()));
    element.addEventListener('scrollend', () => host.emit('topMomentumScrollEnd', payload()));
    let next: (() => void) | undefined;
    let height = 0;
    const makeRoom = (event: Event): void => {
      if (!isIos() || !node.props.automaticallyAdjustKeyboardInsets) return;
      const keyboard = (event as CustomEvent<number>).detail;
      const getCovered = (part: Element): number =>
        Math.max(0, part.getBoundingClientRect().bottom - (innerHeight - keyboard));
      element.style.paddingBottom = `${keyboard ? getCovered(element) : 0}px`;
      const field = document.activeElement;
      if (keyboard && field && element.contains(field)) element.scrollTop += getCovered(field);
    };
    window.addEventListener('keyboardFrame', makeRoom);
    return {
      ...drawing,
      remove: () => {
        window.removeEventListener('keyboardFrame', makeRoom);
        closedInsets.push(knownInset);
      },
      update: (props, css) => {
        const { scrollLeft, scrollTop } = element;
        drawing.update(props, css);
        const fade = props.fadingEdgeLength ?? 0;
        const { start, end } = typeof fade === 'number' ? { start: fade, end: fade } : fade;
        // iPhones don't know this property.
        if ((start || end) && !isIos())
          element.style.maskImage = `linear-gradient(${isHorizontal ? 90 : 180}deg, transparent, black ${start}px calc(100% - ${end}px), transparent)`;
        if (props.scrollEnabled === false) element.style.overflow = 'hidden';
        const wantedInset = JSON.stringify(props.contentInset ?? {});
        if (wantedInset !== knownInset) inset = { ...inset, ...props.contentInset };
        knownInset = wantedInset;
        if (inset.top) element.style.paddingTop = `${inset.top}px`;
        if (inset.bottom) element.style.paddingBottom = `${inset.bottom}px`;
        // Setting an unchanged place would end a scroll that is under way.
        if (element.scrollLeft !== scrollLeft || element.scrollTop !== scrollTop)
          element.scrollTo({ left: scrollLeft, top: scrollTop, behavior: 'instant' });
        const wanted = JSON.stringify(props.contentOffset ?? null);
        if (wanted !== offset && props.contentOffset)
          next = () => scrollTo(props.contentOffset.x, props.contentOffset.y, false);
        offset = wanted;
      },
      measured: () => {
        next?.();
        next = undefined;
        // Android keeps the focused field in sight when the list gets lower.
        const field = document.activeElement;
        const { clientHeight } = element;
        if (clientHeight < height && field && element.contains(field) && !isIos()) {
          const [{ top }, { bottom }] = [
            element.getBoundingClientRect(),
            field.getBoundingClientRect(),
          ];
          if (bottom <= top + height) element.scrollTop += Math.max(0, bottom - top - clientHeight);
        }
        height = clientHeight;
      },
      command: (name, args) => {
        if (name === 'scrollTo') scrollTo(args[0], args[1], args[2]);
        if (name === 'scrollToEnd')
          scrollTo(
            isHorizontal ? element.scrollWidth : 0,
            isHorizontal ? 0 : element.scrollHeight,
            args[0],
          );
      },
    };
  };

const SPINNER_HEIGHT = 60;

/** Its spinner isn't drawn; the app may hide it. */
export const refresher =
  (name: string) =>
  (_node: ShadowNode, host: Host): Drawing => {
    const drawing = withClass(name);
    const { element } = drawing;
    let isTurning = false;
    let wanted = false;
    const turn = (isOn: boolean): void => {
      // An iPhone moves the list down to show a spinner that nobody has pulled.
      if (isIos() && isOn && !isTurning && element.parentElement)
        element.parentElement.scrollTop -= SPINNER_HEIGHT;
      isTurning = isOn;
    };
    element.addEventListener('pull', () => {
      isTurning = true;
      host.emit('topRefresh');
    });
    return {
      ...drawing,
      update: (props, css) => {
        drawing.update(props, css);
        if (Boolean(props.refreshing) === wanted) return;
        wanted = !wanted;
        turn(wanted);
      },
      command: (_name, [isOn]) => turn(isOn),
    };
  };
