import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { type KeyFocusOptions } from './keyFocusTypes';

const getName = (control: Element): string | null =>
  control.getAttribute('aria-label') ?? control.textContent;

/** The control of the new slide that is the same as the focused one of the hidden slide. */
const findSameControl = (area: HTMLElement): HTMLElement | undefined => {
  const last = document.activeElement;
  if (!last?.closest('[aria-hidden="true"]') || !area.contains(last)) return undefined;
  const controls = [
    ...area.querySelectorAll<HTMLElement>('[data-testid="story-slide"] :is(a, button, [tabindex])'),
  ].filter(({ tabIndex }) => tabIndex >= 0);
  return controls.find((control) => getName(control) === getName(last)) ?? controls[0];
};

/**
 * Whether a key or a screen reader, which browsers don't tell about, has moved the focus to one of
 * the story's controls. It then stays there when the slide changes.
 */
export const useKeyFocus = ({ area, index }: KeyFocusOptions): boolean => {
  const [isFocused, setFocused] = useState(false);
  const latest = useRef<{ target: EventTarget | null; isByKey: boolean }>(undefined);

  useEffect(() => {
    const story = area.current;
    if (!(story instanceof HTMLElement)) return;
    const enter = ({ target }: FocusEvent): void => {
      // A sheet that closes gives the focus back, also to a control that was clicked.
      if (latest.current?.target !== target) {
        latest.current = { target, isByKey: (target as Element).matches(':focus-visible') };
      }
      setFocused(latest.current.isByKey);
    };
    const leave = ({ relatedTarget }: FocusEvent): void => {
      if (!relatedTarget) setFocused(false);
    };
    story.addEventListener('focusin', enter);
    story.addEventListener('focusout', leave);
    return () => {
      story.removeEventListener('focusin', enter);
      story.removeEventListener('focusout', leave);
    };
  }, [area]);

  useLayoutEffect(() => {
    if (!latest.current?.isByKey || !(area.current instanceof HTMLElement)) return;
    // The hidden slide would drop the focus, and a screen reader would lose the page with it.
    const target = findSameControl(area.current);
    if (!target) return;
    latest.current = { target, isByKey: true };
    target.focus({ preventScroll: true });
  }, [area, index]);

  return isFocused;
};
