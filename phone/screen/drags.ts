import { isIos } from './base';
import type { Renderer } from './renderer';

/** The finger must move this far before a list scrolls. */
const getSlop = (): number => (isIos() ? 10 : 8);
/** Pulled down this far, a list is refreshed. */
const PULL = 80;

type Axis = 'x' | 'y';
type Way = Record<Axis, number>;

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

  /** All lists below the finger, the innermost first. */
  const findLists = (event: PointerEvent): HTMLElement[] => {
    const lists: HTMLElement[] = [];
    for (
      let part = document.elementFromPoint(event.clientX, event.clientY);
      // A phone shows a modal layer in a window of its own: what lies behind it doesn't scroll.
      part && !part.matches('[data-view=RCTModalHostView]');
      part = part.parentElement
    ) {
      if (part.matches('.scroll-x, .scroll-y') && getComputedStyle(part).overflow !== 'hidden')
        lists.push(part as HTMLElement);
    }
    return lists;
  };
  const getAxis = (part: Element): Axis => (part.classList.contains('scroll-x') ? 'x' : 'y');

  const findIosList = (lists: HTMLElement[], way: Way): HTMLElement | undefined => {
    if (Math.hypot(way.x, way.y) <= getSlop()) return undefined;
    const wanted = Math.abs(way.x) > Math.abs(way.y) ? 'x' : 'y';
    return lists.find(
      (part) => getAxis(part) === wanted && (wanted === 'y' || part.scrollWidth > part.clientWidth),
    );
  };

  /**
   * On Android the outermost list comes first, and only the way along its own axis counts. Of two
   * lists that scroll sideways, the inner one must ask for its touches.
   */
  const findAndroidList = (lists: HTMLElement[], way: Way): HTMLElement | undefined => {
    const isInner = (part: HTMLElement): boolean =>
      getAxis(part) === 'x' &&
      Boolean(renderer.byElement.get(part)?.node.props.nestedScrollEnabled);
    const inner = lists.find(isInner);
    return lists.findLast((part) => {
      if (Math.abs(way[getAxis(part)]) <= getSlop()) return false;
      if (getAxis(part) === 'x') return !inner || part === inner;
      const canRefresh = part.closest('[data-view=AndroidSwipeRefreshLayout]') !== null;
      return canRefresh || part.scrollHeight > part.clientHeight;
    });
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
      if (!list) {
        const way = { x: event.clientX - start.clientX, y: event.clientY - start.clientY };
        const found = (isIos() ? findIosList : findAndroidList)(findLists(start), way);
        if (!found || renderer.isTouchTaken(found)) return;
        list = found;
        axis = getAxis(list);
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
