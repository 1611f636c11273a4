import { Keyboard as NativeKeyboard, Platform, TextInput } from 'react-native';
import type { Keyboard } from './types';

/** iOS reports the keyboard before it moves, so pages can move with it; Android only afterwards. */
const [SHOW, HIDE] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

export const keyboard: Keyboard = {
  isVisible: () => NativeKeyboard.isVisible(),
  isTyping: () => TextInput.State.currentlyFocusedInput() != null,
  isOnScreen: () => true,
  dismiss: () => NativeKeyboard.dismiss(),
  subscribe: (listener) => {
    const shown = NativeKeyboard.addListener(SHOW, ({ endCoordinates }) =>
      listener({ visible: true, height: endCoordinates.height }),
    );
    const hidden = NativeKeyboard.addListener(HIDE, () => listener({ visible: false, height: 0 }));
    return {
      remove: () => {
        shown.remove();
        hidden.remove();
      },
    };
  },
};
