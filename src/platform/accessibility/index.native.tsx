/*
 * Fulfils the app's `Accessibility` interface on phones, mostly by passing calls on to React
 * Native's `AccessibilityInfo`.
 */
import { AccessibilityInfo, type HostInstance } from 'react-native';
import { keyboard } from '../keyboard';
import type { Accessibility, HiddenActionsProps } from './types';

export const accessibility: Accessibility = {
  isScreenReaderEnabled: () => AccessibilityInfo.isScreenReaderEnabled(),
  isReduceMotionEnabled: () => AccessibilityInfo.isReduceMotionEnabled(),
  isReduceTransparencyEnabled: () => AccessibilityInfo.isReduceTransparencyEnabled(),
  announce: (text) => AccessibilityInfo.announceForAccessibility(text),
  // Speaks only if there is text and the caller doesn't set `hasOwnWords`.
  announceShown: (text, hasOwnWords = false) => {
    if (text && !hasOwnWords) AccessibilityInfo.announceForAccessibility(text);
  },
  isFocusFree: () => !keyboard.isTyping(),
  // Returns false while the target isn't mounted, so the caller can tell that no focus was
  // requested.
  setFocus: (target) => {
    const view = target?.current as HostInstance | null | undefined;
    if (!view) {
      return false;
    }
    AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
    return true;
  },
  // Does nothing here, but still returns a function, so callers can end it as elsewhere.
  keepFocusInside: () => () => undefined,
  on: (name, listener) => AccessibilityInfo.addEventListener(name, listener),
};

/** The system's own menu shows a view's `accessibilityActions`. */
export const HiddenActions = (_props: HiddenActionsProps): null => null;
