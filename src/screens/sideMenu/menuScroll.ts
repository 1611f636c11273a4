import {
  type ComponentRef,
  createContext,
  useContext,
  useEffect,
  useEffectEvent,
  useRef,
} from 'react';
import { type ScrollView, type View } from 'react-native';
import { useHeaderInsets } from '@/components/layout/headerInsets';
import { useAppSelector } from '@/store/hooks';
import { selectLastStateBeforeSideMenu } from '@/store/slices/tempSlice';

/** Scrolls the menu by a distance, without a motion. */
export const MenuScrollContext = createContext((_distance: number): void => undefined);

export const useMenuScroll = () => {
  const scrollRef = useRef<ComponentRef<typeof ScrollView>>(null);
  const offset = useRef<number>(undefined);
  const { scrollViewProps } = useHeaderInsets({
    scrollViewOnScroll: ({ nativeEvent }) => {
      offset.current = nativeEvent.contentOffset.y;
    },
  });
  const top = scrollViewProps.contentOffset.y;
  // The menu stays mounted while it is closed. Each opening notes a new way back; a return from a
  // page above the menu doesn't, and finds it where it was.
  const wayBack = useAppSelector(selectLastStateBeforeSideMenu);
  const scrollToTop = useEffectEvent(() => {
    scrollRef.current?.scrollTo({ y: top, animated: false });
  });
  useEffect(() => scrollToTop(), [wayBack]);
  const scrollBy = (distance: number): void => {
    const y = Math.max(top, (offset.current ?? top) + distance);
    scrollRef.current?.scrollTo({ y, animated: false });
  };
  return { scrollViewProps, scrollRef, scrollBy };
};

/**
 * Who tries one size of the texts after the other finds the buttons in their place, however much
 * the texts above them grow.
 */
export const useHeldRow = () => {
  const scrollBy = useContext(MenuScrollContext);
  const rowRef = useRef<ComponentRef<typeof View>>(null);
  const getTop = (): number => rowRef.current?.getBoundingClientRect().top ?? 0;
  const hold = (change: () => void): void => {
    const top = getTop();
    change();
    // By then all texts have their new size, and nothing is drawn yet.
    requestAnimationFrame(() => scrollBy(getTop() - top));
  };
  return { rowRef, hold };
};
