import { type TrafficStreet } from '@radio/traffic';
import { type FlashListRef } from '@shopify/flash-list';
import {
  type RefObject,
  useCallback,
  useDeferredValue,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { Platform } from 'react-native';
import { useAnimations } from '@/components/a11y/screenReader';
import { useLatestRef } from '@/platform/shared/useLatestRef';
import { getTrafficRows, type TrafficRow } from './trafficRows';

/** The height of the open messages above a street; they close when it opens. */
const getHeightAbove = (
  list: FlashListRef<TrafficRow>,
  rows: readonly TrafficRow[],
  name: string,
): number => {
  const above = rows.slice(
    0,
    rows.findIndex(({ key }) => key === name),
  );
  const first = above.findIndex(({ kind }) => kind === 'message');
  if (first < 0) return 0;
  const end = first + above.filter(({ kind }) => kind === 'message').length;
  return (list.getLayout(end)?.y ?? 0) - (list.getLayout(first)?.y ?? 0);
};

/** The rows, with one street open at a time. The one that the listener opens stays in its place. */
export const useOpenStreet = (
  streets: readonly TrafficStreet[],
  listRef: RefObject<FlashListRef<TrafficRow> | null>,
) => {
  const [openItem, setItem] = useState<string | undefined>('');
  const shownItem = useDeferredValue(openItem);
  const rows = getTrafficRows(streets, shownItem);
  const rowsRef = useLatestRef(rows);
  const closingHeight = useRef(0);
  const isMotionAllowed = useAnimations();

  const setOpenItem = useCallback(
    (name?: string): void => {
      const list = listRef.current;
      closingHeight.current = list && name ? getHeightAbove(list, rowsRef.current, name) : 0;
      setItem(name);
    },
    [listRef, rowsRef],
  );

  const holdPlace = useEffectEvent((): void => {
    const list = listRef.current;
    if (!list || closingHeight.current === 0) return;
    const offset = Math.max(0, list.getAbsoluteLastScrollOffset() - closingHeight.current);
    closingHeight.current = 0;
    // On phones the rows glide to their new places, in the browser they are there at once.
    list.scrollToOffset({ offset, animated: Platform.OS !== 'web' && isMotionAllowed });
  });
  useLayoutEffect(() => holdPlace(), [shownItem]);

  return { rows, setOpenItem };
};
