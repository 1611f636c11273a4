/*
 * Keeps the latest keyboard state from the system's events, so that `getState` can answer at any
 * time without asking the system.
 */
import { Keyboard as NativeKeyboard, Platform, TextInput } from 'react-native';
import type { Keyboard, KeyboardState } from './types';

/** iOS reports the keyboard before it moves, so pages can move with it; Android only afterwards. */
const [SHOW, HIDE] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

let state: KeyboardState = { visible: false, height: 0 };
// Registered when the module loads, thus before the listeners of any subscriber. Events reach
// listeners in this order, so `subscribe` already passes on the new state.
NativeKeyboard.addListener(SHOW, ({ endCoordinates: { height } }) => {
  state = { visible: true, height };
});
NativeKeyboard.addListener(HIDE, () => {
  state = { visible: false, height: 0 };
});

export const keyboard: Keyboard = {
  getState: () => state,
  isTyping: () => TextInput.State.currentlyFocusedInput() != null,
  isOnScreen: () => true,
  dismiss: () => NativeKeyboard.dismiss(),
  subscribe: (listener) => {
    const events = [SHOW, HIDE].map((name) =>
      NativeKeyboard.addListener(name, () => listener(state)),
    );
    return { remove: () => events.forEach((event) => event.remove()) };
  },
};
