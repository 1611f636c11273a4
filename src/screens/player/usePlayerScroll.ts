import { useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, Platform } from 'react-native';
import { keepInSight } from '@/components/layout/headerInsets';

export const FADE = 24;

type Options = {
  isOpen: boolean;
  /** The height below the controls while the page is scrolled to its top. */
  peek: number;
};

/**
 * Whether the player's page is scrolled to its top, and what its scroll view needs. The content
 * fades out at the end of the window, so that no line looks cut off, but not while the player opens,
 * because that would cost frames. Buttons that reach the end don't fade.
 */
export const usePlayerScroll = ({ isOpen, peek }: Options) => {
  const [isAtTop, setAtTop] = useState(true);
  const isFading = isOpen && (!isAtTop || peek >= FADE);
  return {
    isAtTop,
    // Phones fade the content themselves.
    hasFade: isFading && Platform.OS === 'web',
    scrollProps: {
      style: keepInSight(FADE, FADE),
      showsVerticalScrollIndicator: false,
      overScrollMode: 'never',
      // An iPhone would pull the page down as well as the player.
      bounces: false,
      // A number would fade the top as well, and with it the picture's upper edge.
      fadingEdgeLength: { start: 0, end: isFading ? FADE : 0 },
      scrollEventThrottle: 16,
      // The closed player must not catch the tap that scrolls an iPhone's page to its top.
      scrollsToTop: isOpen,
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void =>
        setAtTop(nativeEvent.contentOffset.y <= 0),
    },
  } as const;
};
