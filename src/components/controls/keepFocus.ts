import { Platform } from 'react-native';

/**
 * For buttons that are there only while the field has the focus: in a browser the press itself
 * takes the focus away, and with it the button, before it has done anything.
 */
export const keepFocus = Platform.select<object>({
  web: { onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault() },
  default: {},
});
