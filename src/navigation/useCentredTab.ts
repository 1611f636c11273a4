import { useLayoutEffect, useRef, useState } from 'react';
import { type ScrollView } from 'react-native';
import { useAnimations } from '@/components/a11y/screenReader';

type Span = { x: number; width: number };

/** Keeps the chosen tab in the middle, as far as there are others on both sides. */
export const useCentredTab = (index: number) => {
  const scroller = useRef<ScrollView>(null);
  const isMotionAllowed = useAnimations();
  const [spans, setSpans] = useState<Readonly<Record<number, Span>>>({});
  const [width, setWidth] = useState(0);
  const hasBegun = useRef(false);
  const { x = 0, width: tabWidth = 0 } = spans[index] ?? {};

  const isPlaced = tabWidth > 0 && width > 0;

  // Before the tabs are drawn, or they would be seen to jump.
  useLayoutEffect(() => {
    if (!isPlaced) return;
    const animated = hasBegun.current && isMotionAllowed;
    scroller.current?.scrollTo({ x: x + tabWidth / 2 - width / 2, animated });
    hasBegun.current = true;
    // Only a new tab, size or window scrolls here, not a change of the motion setting.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [x, tabWidth, width]);

  const setSpan = (position: number, span: Span): void =>
    setSpans((others) => ({ ...others, [position]: span }));
  return { scroller, setWidth, setSpan, isPlaced };
};
