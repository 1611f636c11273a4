import { Platform, type ViewStyle } from 'react-native';

/**
 * For buttons that follow the finger and so take touches themselves: what remains are the clicks
 * of keys and screen readers, which no pointer has made.
 */
export const pressWithoutPointer = (onPress: () => void): object => ({
  onClick: ({ detail }: { detail: number }): void => {
    if (detail === 0) onPress();
  },
});

/** A browser would scroll the page or select its text under the finger that drags. */
export const dragArea: ViewStyle = Platform.select<object>({
  web: { touchAction: 'none', userSelect: 'none', cursor: 'pointer' },
  default: {},
});

/** Here the browser keeps the finger that scrolls on, and leaves the one that pulls down to us. */
export const pullArea: ViewStyle = Platform.select<object>({
  web: { touchAction: 'pan-down', userSelect: 'none' },
  default: {},
});
