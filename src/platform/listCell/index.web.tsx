import { type RefObject, useLayoutEffect } from 'react';
import { View, type ViewProps } from 'react-native';
import type { ListCell as Cell } from './types';

/** Rows are sorted when none has changed for this time. */
const REST_MS = 250;

const indexes = new WeakMap<Element, number>();
const timers = new WeakMap<Element, ReturnType<typeof setTimeout>>();

/** `moveBefore` also keeps focus, scroll positions and videos, but Safari lacks it. */
type Movable = Element & { moveBefore?: (node: Element, next: Element | null) => void };

const move = (list: Movable, row: Element, next: Element | null): void => {
  if (list.moveBefore) {
    list.moveBefore(row, next);
    return;
  }
  // Otherwise the row's cards would jump back to the first one.
  const rails = [...row.querySelectorAll('*')].filter(({ scrollLeft }) => scrollLeft > 0);
  const places = rails.map(({ scrollLeft }) => scrollLeft);
  list.insertBefore(row, next);
  rails.forEach((rail, at) => (rail.scrollLeft = places[at]!));
};

/**
 * Starts at the row with the focus, which then stays, or else in the middle, so that visible rows
 * rarely have to move.
 */
const sortRows = (list: Element): void => {
  const rows = [...list.children].sort((a, b) => (indexes.get(a) ?? 0) - (indexes.get(b) ?? 0));
  const focused = rows.findIndex((row) => row.contains(document.activeElement));
  const first = focused < 0 ? rows.length >> 1 : focused;
  for (let at = first - 1; at >= 0; at -= 1) {
    const [row, next] = [rows[at]!, rows[at + 1]!];
    if (row.nextElementSibling !== next) move(list, row, next);
  }
  for (let at = first + 1; at < rows.length; at += 1) {
    const [row, last] = [rows[at]!, rows[at - 1]!];
    if (last.nextElementSibling !== row) move(list, row, last.nextElementSibling);
  }
};

type CellProps = ViewProps & { ref: RefObject<View | null>; index: number };

/**
 * The list reuses rows for other items, so the document's order differs from the visible one.
 * Screen readers and the Tab key follow the document, so its rows are sorted after scrolling.
 */
const OrderedCell = ({ index, ref, ...props }: CellProps) => {
  useLayoutEffect(() => {
    const row = ref.current as unknown as Element | null;
    const list = row?.parentElement;
    if (!row || !list) return;
    indexes.set(row, index);
    clearTimeout(timers.get(list));
    timers.set(
      list,
      setTimeout(() => sortRows(list), REST_MS),
    );
  }, [index, ref]);
  return <View {...props} ref={ref} />;
};

export const ListCell: Cell = OrderedCell;
