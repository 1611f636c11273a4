import { type ComponentRef, useRef, useState } from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
} from 'react-native';

/** Part of the way per frame, so that the page scrolls faster the further a row is carried. */
const PACE = 0.15;

/** Scrolls a page while a row of its `SortableList` is carried over its edge. */
export const useEdgeScroll = () => {
  const ref = useRef<ComponentRef<typeof ScrollView>>(null);
  const view = useRef({ offset: 0, height: 0, length: 0 });
  const [isCarrying, setCarrying] = useState(false);

  // Limited by the distance, because a row that is lifted at the edge must not run away.
  const scrollTowards = (top: number, bottom: number, distance: number): number => {
    const { offset, height, length } = view.current;
    const above = Math.min(Math.max(top - offset, distance), 0);
    const below = Math.max(Math.min(bottom - offset - height, distance), 0);
    const wanted = offset + PACE * (above + below);
    const next = Math.min(Math.max(wanted, 0), Math.max(length - height, 0));
    if (next !== offset) ref.current?.scrollTo({ y: next, animated: false });
    view.current.offset = next;
    return next - offset;
  };

  return {
    pageProps: {
      ref,
      // The finger carries the row, and must not scroll the page as well.
      scrollEnabled: !isCarrying,
      scrollEventThrottle: 16,
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void => {
        // Phones report the page's own moves late, when it is already further.
        if (!isCarrying) view.current.offset = nativeEvent.contentOffset.y;
      },
      onLayout: ({ nativeEvent }: LayoutChangeEvent): void => {
        view.current.height = nativeEvent.layout.height;
      },
      onContentSizeChange: (_width: number, length: number): void => {
        view.current.length = length;
      },
    },
    listProps: { onLiftedChange: setCarrying, scrollTowards },
  };
};
