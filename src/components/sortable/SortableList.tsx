import { type ReactNode, useRef, useState } from 'react';
import { View } from 'react-native';
import { haptics } from '@/platform/haptics';
import { moveEntry } from './moveEntry';
import { SortableRow } from './SortableRow';

export type SortableRowState = {
  isLifted: boolean;
  /** Moves the row up (-1) or down (1), for keyboards and screen readers. */
  move: (step: number) => void;
};

type SortableListProps<Item> = {
  items: readonly Item[];
  getKey: (item: Item) => string;
  /** With the space to the next row. */
  rowHeight: number;
  renderRow: (item: Item, state: SortableRowState) => ReactNode;
  onSort: (items: Item[]) => void;
  onLiftedChange: (isLifted: boolean) => void;
  /** Scrolls the page towards a carried row, and returns how far; see `useEdgeScroll`. */
  scrollTowards: (top: number, bottom: number, distance: number) => number;
};

type Carried = { key: string; from: number; to: number };

/** A list whose rows can be dragged after a long press. Made for short lists. */
export const SortableList = <Item,>(props: SortableListProps<Item>) => {
  const { items, getKey, rowHeight, renderRow, onSort, onLiftedChange, scrollTowards } = props;
  const [carried, setCarried] = useState<Carried>();
  /** The same without waiting for a render: a row may be dropped before its last move is drawn. */
  const latest = useRef<Carried>(undefined);
  const listTop = useRef(0);
  const shown = carried ? moveEntry(items, carried.from, carried.to) : items;
  const clamp = (index: number): number => Math.min(items.length - 1, Math.max(0, index));

  const update = (next: Carried | undefined): void => {
    latest.current = next;
    setCarried(next);
  };
  const lift = (key: string, from: number): void => {
    haptics.trigger('selection');
    update({ key, from, to: from });
    onLiftedChange(true);
  };
  const carry = (top: number, distance: number): number => {
    const to = clamp(Math.round(top / rowHeight));
    if (latest.current && latest.current.to !== to) update({ ...latest.current, to });
    const pageTop = listTop.current + top;
    return scrollTowards(pageTop, pageTop + rowHeight, distance);
  };
  const drop = (): void => {
    const { from, to } = latest.current ?? { from: 0, to: 0 };
    // A button in the row may just have changed the list.
    if (from !== to) onSort(moveEntry(items, from, to));
    update(undefined);
    onLiftedChange(false);
  };

  return (
    <View
      onLayout={({ nativeEvent }) => {
        listTop.current = nativeEvent.layout.y;
      }}
      style={{ height: items.length * rowHeight }}
    >
      {items.map((item, index) => {
        const key = getKey(item);
        const isLifted = carried?.key === key;
        return (
          <SortableRow
            key={key}
            height={rowHeight}
            isLifted={isLifted}
            onCarry={carry}
            onDrop={drop}
            onLift={() => lift(key, index)}
            top={shown.indexOf(item) * rowHeight}
          >
            {renderRow(item, {
              isLifted,
              move: (step) => {
                const to = clamp(index + step);
                if (to !== index) onSort(moveEntry(items, index, to));
              },
            })}
          </SortableRow>
        );
      })}
    </View>
  );
};
