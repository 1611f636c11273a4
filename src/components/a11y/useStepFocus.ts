import { type ComponentRef, type RefObject, useEffect, useRef } from 'react';
import { type View } from 'react-native';
import { keyboard } from '@/platform/keyboard';
import { setAccessibilityFocus } from './utils';

/**
 * For pages that go on by steps: the pressed button disappears with its step, so the focus moves to
 * the new step's headline.
 */
export const useStepFocus = (step: unknown): RefObject<ComponentRef<typeof View> | null> => {
  const headline = useRef<ComponentRef<typeof View>>(null);
  const known = useRef(step);
  useEffect(() => {
    if (known.current !== step && !keyboard.isTyping()) setAccessibilityFocus(headline.current);
    known.current = step;
  }, [step]);
  return headline;
};
