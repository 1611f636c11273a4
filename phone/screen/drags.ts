import { isIos } from './base';
import type { Renderer } from './renderer';

/** The finger must move this far before a list scrolls. */
const getSlop = (): number => (isIos() ? 10 : 8);
/** Pulled down this far, a list is refreshed. */
const PULL = 80;

type Axis = 'x' | 'y';

/**
 * Scrolls lists with the finger. On Android the app's own touch ends when a list takes over; an
 * iPhone goes on reporting it, and the moving list asks the app for it.
 */
export const createDrags = (renderer: Renderer, cancelTouch: (event: PointerEvent) => void) => {
  let start: PointerEvent | undefined;
  let last: PointerEvent | undefined;
  let list: HTMLElement | undefined;
  let axis: Axis = 'y';
  let pulled = 0;

  const emit = (element: Element | null | undefined, event: string, payload = {}): void =>
    renderer.emit(element ? renderer.byElement.get(element) : undefined, event, payload);

  const findList = (event: PointerEvent): HTMLElement | undefined => {
    for (
      let part = document.elementFromPoint(event.clientX, event.clientY);
      // A phone shows a modal layer in a window of its own: what lies behind it doesn't scroll.
      part && !part.matches('[data-view=RCTModalHostView]');
      part = part.parentElement
    ) {
      const isList =
        part.classList.contains(`scroll-${axis}`) && getComputedStyle(part).overflow !== 'hidden';
      if (isList && (axis === 'y' || part.scrollWidth > part.clientWidth))
        return part as HTMLElement;
    }
    return undefined;
  };

  const scroll = (way: number): void => {
    if (!list) return;
    if (axis === 'x') list.scrollLeft -= way;
    else if (way > 0 && list.scrollTop <= 0) pulled += way;
    else list.scrollTop -= way;
    if (isIos()) list.dispatchEvent(new Event('scroll'));
  };

  /** Where the list comes to rest after the finger has left it. */
  const settle = (speed: number): void => {
    const props = renderer.byElement.get(list!)?.node.props ?? {};
    const step = props.snapToInterval || (props.pagingEnabled && list!.clientWidth);
    if (axis === 'y' || !step) return;
    const place = list!.scrollLeft / step;
    const page =
      Math.abs(speed) > 0.3
        ? speed < 0
          ? Math.ceil(place)
          : Math.floor(place)
        : Math.round(place);
    list!.scrollTo({ left: page * step, behavior: 'smooth' });
  };

  return {
    begin: (event: PointerEvent): void => {
      [start, last, list, pulled] = [event, event, undefined, 0];
    },
    move: (event: PointerEvent): void => {
      if (!start || !last) return;
      const [dx, dy] = [event.clientX - start.clientX, event.clientY - start.clientY];
      if (!list && Math.hypot(dx, dy) > getSlop()) {
        axis = Math.abs(dx) > Math.abs(dy) ? 'x' : 'y';
        const found = findList(start);
        if (!found || renderer.isTouchTaken(found)) return;
        list = found;
        if (!isIos()) cancelTouch(event);
        const { keyboardDismissMode = 'none' } = renderer.byElement.get(list)?.node.props ?? {};
        if (keyboardDismissMode !== 'none') (document.activeElement as HTMLElement | null)?.blur();
        emit(list, 'topScrollBeginDrag', {
          contentOffset: { x: list.scrollLeft, y: list.scrollTop },
        });
      }
      scroll(axis === 'x' ? event.clientX - last.clientX : event.clientY - last.clientY);
      last = event;
    },
    end: (event: PointerEvent): void => {
      if (list && start) {
        const way = axis === 'x' ? event.clientX - start.clientX : event.clientY - start.clientY;
        emit(list, 'topScrollEndDrag', {
          contentOffset: { x: list.scrollLeft, y: list.scrollTop },
        });
        settle(way / (event.timeStamp - start.timeStamp));
        const control =
          list.querySelector(':scope > [data-view=RCTRefreshControl]') ??
          list.closest('[data-view=AndroidSwipeRefreshLayout]');
        if (pulled > PULL) control?.dispatchEvent(new Event('pull'));
      }
      start = undefined;
      list = undefined;
    },
  };
};
