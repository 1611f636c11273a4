import { useSyncExternalStore } from 'react';
import type { Subscription } from '../shared/emitter';
import { ignoreEarlierTouches } from '../shared/earlierTouches';
import { isSeen } from '../shared/isSeen';
import { log, simulated, simulation } from '../shared/simulation';
import { loopTab } from '../shared/tabLoop';
import { announceInLiveRegion } from './liveRegion';
import type { Accessibility, FocusTarget, HiddenActionsProps } from './types';

const query = (text: string): MediaQueryList | undefined => globalThis.matchMedia?.(text);
const MOTION = '(prefers-reduced-motion: reduce)';

const onMotionChange = (listener: (value: boolean) => void): Subscription => {
  const list = query(MOTION);
  const report = (event: MediaQueryListEvent): void => listener(event.matches);
  list?.addEventListener('change', report);
  return { remove: () => list?.removeEventListener('change', report) };
};

/** Some browsers leave the focus on a page that is hidden now. */
const isFocusFree = (): boolean => {
  const element = document.activeElement ?? document.body;
  return element.matches('body, main') || !isSeen(element);
};

/** Before the first interaction, a focus ring on some control would only confuse the listener. */
const isUntouched = (): boolean =>
  !simulated.screenReader() && navigator.userActivation?.hasBeenActive === false;

const setFocus = (target: FocusTarget, options?: FocusOptions): boolean => {
  const node = target?.current;
  if (!(node instanceof HTMLElement) || isUntouched()) {
    return false;
  }
  // Texts and views can only be focused with a `tabindex`.
  if (node.tabIndex < 0 && !node.hasAttribute('tabindex')) {
    node.tabIndex = -1;
  }
  node.focus(options);
  return document.activeElement === node;
};

/** A notice lies above all layers, so a finger still reaches it. */
const isNotice = (element: HTMLElement): boolean => element.dataset.notice !== undefined;

/** Layers that open later, such as dialogs, are outside the app's element and remain usable. */
const keepFocusInside = (target: FocusTarget): (() => void) => {
  const layer = target?.current;
  if (!(layer instanceof HTMLElement)) return () => undefined;
  layer.addEventListener('keydown', loopTab);
  const hearAll = ignoreEarlierTouches(layer);
  const silenced: HTMLElement[] = [];
  let node: HTMLElement | null = layer;
  while (node && node.parentElement !== document.body) {
    const parent: HTMLElement | null = node.parentElement;
    for (const sibling of parent?.children ?? []) {
      if (sibling === node || !(sibling instanceof HTMLElement) || sibling.inert) continue;
      if (isNotice(sibling)) continue;
      sibling.inert = true;
      silenced.push(sibling);
    }
    node = parent;
  }
  return () => {
    layer.removeEventListener('keydown', loopTab);
    hearAll();
    for (const element of silenced) element.inert = false;
  };
};

export const accessibility: Accessibility = {
  // Browsers don't tell pages whether a screen reader is active.
  isScreenReaderEnabled: async () => simulated.screenReader(),
  isReduceMotionEnabled: async () => query(MOTION)?.matches ?? false,
  isReduceTransparencyEnabled: async () =>
    query('(prefers-reduced-transparency: reduce)')?.matches ?? false,
  announce: (text) => {
    log('announcements', text);
    announceInLiveRegion(text);
  },
  announceShown: (text, hasOwnWords = false) => {
    if (!text) return;
    if (!simulated.screenReader()) announceInLiveRegion(text);
    else if (!hasOwnWords) accessibility.announce(text);
  },
  isFocusFree,
  setFocus,
  keepFocusInside,
  on: (name, listener) =>
    name === 'screenReaderChanged'
      ? simulation.on('screenReader', listener)
      : onMotionChange(listener),
};

const subscribe = (listener: () => void): (() => void) => {
  const subscription = simulation.on('screenReader', listener);
  return () => subscription.remove();
};

/** Place it beside the control, not in it: a button can't hold buttons. */
export const HiddenActions = (props: HiddenActionsProps) => {
  const { accessibilityActions = [], onAccessibilityAction } = props;
  const shown = useSyncExternalStore(subscribe, simulated.screenReader, simulated.screenReader);
  if (!shown || accessibilityActions.length === 0) {
    return null;
  }
  return (
    <div
      role="group"
      style={{ position: 'absolute', width: 1, height: 1, overflow: 'hidden', opacity: 0 }}
    >
      {accessibilityActions.map(({ name, label }) => (
        <button
          key={name}
          type="button"
          onClick={(event) => {
            event.stopPropagation();
            onAccessibilityAction?.({ nativeEvent: { actionName: name } });
          }}
        >
          {label}
        </button>
      ))}
    </div>
  );
};
