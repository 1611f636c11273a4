import { type ComponentRef, useLayoutEffect, useRef } from 'react';
import { type ScrollView, type View } from 'react-native';
import { useAnimations } from '@/components/a11y/screenReader';
import { getLeft, getWidth } from '@/components/layout/drawnSize';
import { useMouseDrag } from '@/components/layout/mouseDrag';

/**
 * Keeps the chosen tab in the middle, as far as there are others on both sides. `inset` is the space
 * before the first one: a browser doesn't report that it has moved the tabs.
 */
export const useCentredTab = (index: number, inset = 0) => {
  const scroller = useRef<ScrollView>(null);
  const chosenTab = useRef<ComponentRef<typeof View>>(null);
  const isMotionAllowed = useAnimations();
  const hasBegun = useRef(false);
  useMouseDrag(scroller);

  const centre = (animated: boolean): void => {
    const [row, tab] = [scroller.current as ComponentRef<typeof View> | null, chosenTab.current];
    // A covered page may temporarily have no size.
    if (!row || !tab || getWidth(row) === 0) return;
    const middle = getLeft(tab) + getWidth(tab) / 2;
    scroller.current?.scrollTo({ x: middle - getWidth(row) / 2, animated });
  };

  // Before the tabs are drawn, or they would be seen to jump.
  useLayoutEffect(() => {
    centre(hasBegun.current && isMotionAllowed);
    hasBegun.current = true;
    // Only moved or new tabs scroll here, not a change of the motion setting.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [index, inset]);

  const handleSize = (): void => centre(false);
  return {
    chosenTab,
    scrollProps: { ref: scroller, onLayout: handleSize, onContentSizeChange: handleSize },
  };
};
