import { type RefObject, useLayoutEffect } from 'react';
import { View, type ViewProps } from 'react-native';
import type { ListCell as Cell } from './types';

/** Rows are sorted when none has changed for this time. */
const REST_MS = 250;

const indexes = new WeakMap<Element, number>();
const timers = new WeakMap<Element, ReturnType<typeof setTimeout>>();

/** `moveBefore` keeps focus, scroll positions and videos. Older browsers lack it and don't sort. */
type Movable = Element & { moveBefore?: (node: Element, next: Element | null) => void };

/** Starts in the middle, so that visible rows rarely have to move. */
const sortRows = (list: Movable): void => {
  const rows = [...list.children].sort((a, b) => (indexes.get(a) ?? 0) - (indexes.get(b) ?? 0));
  const middle = rows.length >> 1;
  for (let at = middle - 1; at >= 0; at -= 1) {
    const [row, next] = [rows[at]!, rows[at + 1]!];
    if (row.nextElementSibling !== next) list.moveBefore?.(row, next);
  }
  for (let at = middle + 1; at < rows.length; at += 1) {
    const [row, last] = [rows[at]!, rows[at - 1]!];
    if (last.nextElementSibling !== row) list.moveBefore?.(row, last.nextElementSibling);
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
