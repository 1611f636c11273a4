import type { Subscription } from '../shared/emitter';

interface AccessibilityAction {
  name: string;
  label: string;
}

interface AccessibilityEvents {
  screenReaderChanged: boolean;
  reduceMotionChanged: boolean;
}

/** A view's ref. */
export type FocusTarget = { current: unknown } | null | undefined;

export interface Accessibility {
  isScreenReaderEnabled(): Promise<boolean>;
  isReduceMotionEnabled(): Promise<boolean>;
  isReduceTransparencyEnabled(): Promise<boolean>;
  announce(text: string): void;
  /**
   * Reads out a text that appears on the page without the focus. Phones, and the simulated screen
   * reader, leave out what the app has its own words for. Browsers don't tell the app about a real
   * one, so it can't say them.
   */
  announceShown(text: string, hasOwnWords?: boolean): void;
  /** No control on the page has the focus. Phones tell the app only of text fields that have it. */
  isFocusFree(): boolean;
  /** False when the view is not there (yet). Browsers scroll to it, unless told not to. */
  setFocus(target: FocusTarget, options?: FocusOptions): boolean;
  /**
   * Keeps the keyboard and its focus inside a view that covers the page, until the returned
   * function is called. Touches from before don't reach the view. Phones have no such focus, and
   * know what a finger has met.
   */
  keepFocusInside(target: FocusTarget): () => void;
  on<Name extends keyof AccessibilityEvents>(
    name: Name,
    listener: (value: AccessibilityEvents[Name]) => void,
  ): Subscription;
}

/**
 * Properties of `HiddenActions`. Browsers have no custom accessibility actions, so it draws them as
 * buttons that only screen readers find. On phones it draws nothing, because they use the view's
 * own `accessibilityActions`.
 */
export interface HiddenActionsProps {
  accessibilityActions?: readonly AccessibilityAction[];
  onAccessibilityAction?: (event: { nativeEvent: { actionName: string } }) => void;
}
