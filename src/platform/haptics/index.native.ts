import {
  ImpactFeedbackStyle,
  impactAsync,
  notificationAsync,
  NotificationFeedbackType,
  selectionAsync,
} from 'expo-haptics';
import { Vibration } from 'react-native';
import type { HapticKind, Haptics } from './types';

const ACTIONS: Record<HapticKind, () => Promise<void>> = {
  selection: selectionAsync,
  light: () => impactAsync(ImpactFeedbackStyle.Light),
  medium: () => impactAsync(ImpactFeedbackStyle.Medium),
  heavy: () => impactAsync(ImpactFeedbackStyle.Heavy),
  success: () => notificationAsync(NotificationFeedbackType.Success),
  warning: () => notificationAsync(NotificationFeedbackType.Warning),
  error: () => notificationAsync(NotificationFeedbackType.Error),
};

export const haptics: Haptics = {
  trigger: (kind) => {
    // Rejects on devices without a vibration motor.
    ACTIONS[kind]().catch(() => undefined);
  },
  vibrate: (duration) => Vibration.vibrate(duration),
};
