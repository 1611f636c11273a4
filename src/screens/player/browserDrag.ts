import { type GestureResponderEvent, Platform, type ViewStyle } from 'react-native';

/** Only browsers tell a mouse from a finger; on phones it is always a finger. */
export const isMouse = ({ nativeEvent }: GestureResponderEvent): boolean =>
  (nativeEvent as { type?: string }).type?.startsWith('mouse') ?? false;

/**
 * For buttons that can be dragged and so handle touches themselves: only clicks by keyboards and
 * screen readers are left.
 */
export const pressWithoutPointer = (onPress: () => void): object => ({
  onClick: ({ detail }: { detail: number }): void => {
    if (detail === 0) onPress();
  },
});

/** Otherwise a browser would scroll the page or select its text during a drag. */
export const dragArea: ViewStyle = Platform.select<object>({
  web: { touchAction: 'none', userSelect: 'none', cursor: 'pointer' },
  default: {},
});

/** Here a finger that moves up or down scrolls the page. */
export const sideDragArea: ViewStyle = Platform.select<object>({
  web: { touchAction: 'pan-y', userSelect: 'none', cursor: 'pointer' },
  default: {},
});

/** Here the browser handles scrolling on, and the app handles pulling down. */
export const pullArea: ViewStyle = Platform.select<object>({
  web: { touchAction: 'pan-down', userSelect: 'none' },
  default: {},
});
