import { Platform, type ViewStyle } from 'react-native';

type KeyEvent = { key: string; preventDefault: () => void };

/** For areas that follow the finger and so can't be buttons: a browser's keys press them too. */
export const pressOnKeys = (onPress: () => void) => ({
  onKeyDown: (event: KeyEvent): void => {
    if (event.key !== 'Enter' && event.key !== ' ') return;
    event.preventDefault();
    onPress();
  },
});

/** A browser would scroll the page or select its text under the finger that drags. */
export const dragArea: ViewStyle = Platform.select<object>({
  web: { touchAction: 'none', userSelect: 'none', cursor: 'pointer' },
  default: {},
});
