import { type FlashListRef } from '@shopify/flash-list';
import { type RefObject, useLayoutEffect, useRef } from 'react';
import { type ScrollEvent } from '@/components/layout/headerInsets';
import { useHasInetConnection } from '@/signals/connectivity';

type Places = { online: number; offline?: number; now: number };

/**
 * Without a connection some lists are left with the listener's downloads. Once it is back, they
 * return to their place, unless the listener has scrolled meanwhile. Call the result on each scroll.
 * `list` must change whenever another list takes the place of the first.
 */
export const usePlaceOnline = <Item>(
  listRef: RefObject<FlashListRef<Item> | null>,
  list?: unknown,
) => {
  const isOnline = useHasInetConnection();
  const places = useRef<Places>({ online: 0, now: 0 });
  useLayoutEffect(() => {
    places.current = { online: 0, now: 0 };
  }, [list]);
  useLayoutEffect(() => {
    const { online, offline, now } = places.current;
    if (!isOnline) return;
    // A shorter list moves the listener only up: a single step down was their own.
    if (offline === now && now < online) {
      listRef.current?.scrollToOffset({ offset: online, animated: false });
    }
    places.current.offline = undefined;
  }, [isOnline, listRef]);
  return ({ nativeEvent }: ScrollEvent): void => {
    const { y } = nativeEvent.contentOffset;
    places.current.now = y;
    if (isOnline) places.current.online = y;
    // The first movement is that of the shorter list.
    else places.current.offline ??= y;
  };
};
