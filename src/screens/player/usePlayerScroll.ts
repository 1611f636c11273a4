import { useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, Platform } from 'react-native';

const FADE = 24;

const fadingEnd = Platform.select<object>({
  web: { maskImage: `linear-gradient(black calc(100% - ${FADE}px), transparent)` },
  default: {},
});

/**
 * Whether the player's page is scrolled to its top, and what its scroll view needs. The content
 * fades out at the end of the window, so that no line looks cut off, but only while the player is
 * open: during its animation that would cost frames.
 */
export const usePlayerScroll = (isOpen: boolean) => {
  const [isAtTop, setAtTop] = useState(true);
  return {
    isAtTop,
    fade: isOpen ? fadingEnd : null,
    scrollProps: {
      showsVerticalScrollIndicator: false,
      overScrollMode: 'never',
      bounces: Platform.OS === 'ios',
      fadingEdgeLength: isOpen ? FADE : 0,
      scrollEventThrottle: 16,
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void =>
        setAtTop(nativeEvent.contentOffset.y <= 0),
    },
  } as const;
};
