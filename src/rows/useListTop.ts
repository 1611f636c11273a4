import { voidPromise } from '@radio/toolkit';
import { type FlashListRef } from '@shopify/flash-list';
import { useRef } from 'react';
import { useAnimations } from '@/components/a11y/screenReader';
import { type HeaderInsets } from '@/components/layout/headerInsets';
import { useNavigationTabTrigger } from '@/navigation/useNavigationTabTrigger';

/** A list that begins below the header, and the way back there. */
export const useTopOfList = <Item>({ scrollViewProps }: HeaderInsets) => {
  const listRef = useRef<FlashListRef<Item>>(null);
  const animated = useAnimations();
  const { y: offset } = scrollViewProps.contentOffset;
  const scrollToTop = (): void => {
    const list = listRef.current;
    if (!list) return;
    // Not by offset: a row on the way that turns out higher or lower would end the movement there.
    const viewOffset = offset - list.getFirstItemOffset();
    voidPromise(list.scrollToIndex({ index: 0, animated, viewOffset }));
  };
  return { listRef, scrollToTop };
};

/** For a tab's first page: pressing the tab again scrolls its list back to the top. */
export const useListTop = <Item>(screenName: string, insets: HeaderInsets) => {
  const list = useTopOfList<Item>(insets);
  useNavigationTabTrigger(list.scrollToTop, 0, screenName);
  return list;
};
