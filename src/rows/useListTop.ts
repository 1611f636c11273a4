import { voidPromise } from '@radio/toolkit';
import { type FlashListRef } from '@shopify/flash-list';
import { useRef } from 'react';
import { useAnimations } from '@/components/a11y/screenReader';
import { type HeaderInsets } from '@/components/layout/headerInsets';
import { useNavigationTabTrigger } from '@/navigation/useNavigationTabTrigger';

/** A list that begins below the header, and ways to bring an item or its top there. */
export const useTopOfList = <Item>({ scrollViewProps }: HeaderInsets) => {
  const listRef = useRef<FlashListRef<Item>>(null);
  const hasAnimations = useAnimations();
  const { y: offset } = scrollViewProps.contentOffset;
  const scrollToItem = (index: number, animated: boolean): void => {
    const list = listRef.current;
    if (!list) return;
    // Not by offset: a row on the way that turns out higher or lower would end the movement there.
    const viewOffset = offset - list.getFirstItemOffset();
    voidPromise(list.scrollToIndex({ index, animated, viewOffset }));
  };
  return { listRef, scrollToItem, scrollToTop: () => scrollToItem(0, hasAnimations) };
};

/** For a tab's first page: pressing the tab again scrolls its list back to the top. */
export const useListTop = <Item>(screenName: string, insets: HeaderInsets) => {
  const list = useTopOfList<Item>(insets);
  useNavigationTabTrigger(list.scrollToTop, 0, screenName);
  return list;
};
