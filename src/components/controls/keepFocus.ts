import { Platform } from 'react-native';

/**
 * For buttons that are only shown while the field has the focus: in a browser the press would move
 * the focus and remove the button before its handler runs.
 */
export const keepFocus = Platform.select<object>({
  web: { onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault() },
  default: {},
});
