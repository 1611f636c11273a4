/*
 * Plays short haptics through Expo and timed vibrations through React Native; `trigger` returns
 * before the effect has ended, and a rejection never reaches its caller.
 */
import { ImpactFeedbackStyle, impactAsync, selectionAsync } from 'expo-haptics';
import { Vibration } from 'react-native';
import type { HapticKind, Haptics } from './types';

const ACTIONS: Record<HapticKind, () => Promise<void>> = {
  selection: selectionAsync,
  light: () => impactAsync(ImpactFeedbackStyle.Light),
};

export const haptics: Haptics = {
  trigger: (kind) => {
    // Rejects on devices without a vibration motor.
    ACTIONS[kind]().catch(() => undefined);
  },
  vibrate: (duration) => Vibration.vibrate(duration),
};
