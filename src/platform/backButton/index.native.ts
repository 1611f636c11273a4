/*
 * Connects the app's listeners to the phone's back button through React Native's `BackHandler`.
 */
import { BackHandler } from 'react-native';
import type { BackButton } from './types';

const subscribe: BackButton['subscribe'] = (listener) =>
  BackHandler.addEventListener('hardwareBackPress', listener);

export const backButton: BackButton = {
  subscribe,
  cover: (close) =>
    subscribe(() => {
      close();
      // Keeps older listeners and the system's default action from running.
      return true;
    }),
};
