import { Keyboard as NativeKeyboard, TextInput } from 'react-native';
import type { Keyboard } from './types';

export const keyboard: Keyboard = {
  isVisible: () => NativeKeyboard.isVisible(),
  isTyping: () => TextInput.State.currentlyFocusedInput() != null,
  dismiss: () => NativeKeyboard.dismiss(),
  subscribe: (listener) => {
    const shown = NativeKeyboard.addListener('keyboardDidShow', ({ endCoordinates }) =>
      listener(endCoordinates.height),
    );
    const hidden = NativeKeyboard.addListener('keyboardDidHide', () => listener(0));
    return {
      remove: () => {
        shown.remove();
        hidden.remove();
      },
    };
  },
};
