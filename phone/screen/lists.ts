import { type Drawing, type Host, isIos, type Props, withClass } from './base';
import type { ShadowNode } from './nodes';

/** An iPhone reuses the views of closed lists, which have lost these insets but count them as set. */
const closedInsets: string[] = [];

/** On iPhones the content can begin before the top of the list. */
const createInset = (element: HTMLElement) => {
  const inset = { top: 0, left: 0, bottom: 0, right: 0 };
  let known = (isIos() && closedInsets.pop()) || '{}';
  return {
    inset,
    setInset: (wanted: Partial<typeof inset>): void => {
      const text = JSON.stringify(wanted);
      if (text !== known) Object.assign(inset, wanted);
      known = text;
      if (inset.top) element.style.paddingTop = `${inset.top}px`;
      if (inset.bottom) element.style.paddingBottom = `${inset.bottom}px`;
    },
    leaveInset: () => void closedInsets.push(known),
  };
};

/** An iPhone makes room for the keyboard if the list asks for it. */
const followKeyboard = (element: HTMLElement, node: ShadowNode): (() => void) => {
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
  return () => window.removeEventListener('keyboardFrame', makeRoom);
};

/** Android keeps the focused field in sight when the list gets lower. Call it after each drawing. */
const createFieldKeeper = (element: HTMLElement): (() => void) => {
  let height = 0;
  return () => {
    const field = document.activeElement;
    const { clientHeight } = element;
    if (clientHeight < height && field && element.contains(field) && !isIos()) {
      const { top } = element.getBoundingClientRect();
      const { bottom } = field.getBoundingClientRect();
      if (bottom <= top + height) element.scrollTop += Math.max(0, bottom - top - clientHeight);
    }
    height = clientHeight;
  };
};

/** Android's lists can fade out at their edges; iPhones don't know this property. */
const drawFade = (element: HTMLElement, angle: number, { fadingEdgeLength }: Props): void => {
  const fade = fadingEdgeLength ?? 0;
  const { start, end } = typeof fade === 'number' ? { start: fade, end: fade } : fade;
  if ((start || end) && !isIos())
    element.style.maskImage = `linear-gradient(${angle}deg, transparent, black ${start}px calc(100% - ${end}px), transparent)`;
};

export const scroller =
  (isHorizontal: boolean) =>
  (node: ShadowNode, host: Host): Drawing => {
    const drawing = withClass(isHorizontal ? 'scroll-x' : 'scroll-y');
    const element = drawing.element as HTMLElement;
    const { inset, setInset, leaveInset } = createInset(element);
    const leaveKeyboard = followKeyboard(element, node);
    const keepFieldInSight = createFieldKeeper(element);
    const payload = () => ({
      contentOffset: { x: element.scrollLeft - inset.left, y: element.scrollTop - inset.top },
      contentSize: {
        width: element.scrollWidth - inset.left - inset.right,
        height: element.scrollHeight - inset.top - inset.bottom,
      },
      layoutMeasurement: { width: element.clientWidth, height: element.clientHeight },
      contentInset: { ...inset },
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
    /** A drag on an iPhone reports its step at once, and the page once more with its next frame. */
    let reported = '';
    element.addEventListener('scroll', ({ isTrusted }) => {
      const place = `${element.scrollLeft} ${element.scrollTop}`;
      if (!isTrusted || place !== reported) host.emit('topScroll', payload());
      reported = isTrusted ? '' : place;
    });
    element.addEventListener('scrollend', () => host.emit('topMomentumScrollEnd', payload()));
    let offset = 'null';
    /** The place that the app has set, until the list is drawn. */
    let next: { x: number; y: number } | undefined;
    return {
      ...drawing,
      remove: () => {
        leaveKeyboard();
        leaveInset();
      },
      update: (props, css) => {
        const { scrollLeft, scrollTop } = element;
        drawing.update(props, css);
        drawFade(element, isHorizontal ? 90 : 180, props);
        if (props.scrollEnabled === false) element.style.overflow = 'hidden';
        setInset(props.contentInset ?? {});
        // Setting an unchanged place would end a scroll that is under way.
        if (element.scrollLeft !== scrollLeft || element.scrollTop !== scrollTop)
          element.scrollTo({ left: scrollLeft, top: scrollTop, behavior: 'instant' });
        const wanted = JSON.stringify(props.contentOffset ?? null);
        if (wanted !== offset) next = props.contentOffset ?? next;
        offset = wanted;
      },
      measured: () => {
        if (next) scrollTo(next.x, next.y, false);
        next = undefined;
        keepFieldInSight();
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
