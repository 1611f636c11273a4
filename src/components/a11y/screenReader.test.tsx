/*
 * Leads one mounted hook through a series of states and compares its result after each. The states
 * live in the shared store and in two shared observables, so each step sets all three and depends
 * on nothing left over.
 */
import { act, renderHook } from '@testing-library/react';
import { Frame } from '@/api/testing/Frame';
import { MaxiPlayerModalOpenObservable } from '@/signals/maxiPlayer';
import { OnboardingObservable } from '@/signals/onboarding';
import { setIsScreenReaderEnabled } from '@/store/slices/tempSlice';
import { store } from '@/store/store';
import { useIsAccessbilityHidden } from './screenReader';

/**
 * `act` lets React finish the updates before the result is read.
 */
const setStates = (isScreenReaderOn: boolean, isPlayerOpen: boolean, isOnboardingShown: boolean) =>
  act(() => {
    store.dispatch(setIsScreenReaderEnabled(isScreenReaderOn));
    MaxiPlayerModalOpenObservable.next(isPlayerOpen);
    OnboardingObservable.next(isOnboardingShown);
  });

test('covered content is hidden by the three present states, in any order of changes', () => {
  const { result } = renderHook(useIsAccessbilityHidden, { wrapper: Frame });
  const isHidden = () => result.current.importantForAccessibility === 'no-hide-descendants';
  // Each row holds screen reader, player, introduction and the expected result. The first and
  // third rows are equal but follow different states, which would reveal a value kept from before.
  const steps: [boolean, boolean, boolean, boolean][] = [
    [false, true, false, false],
    [true, true, false, true],
    [false, true, false, false],
    [false, false, false, false],
    [true, false, false, false],
    [true, false, true, true],
    [true, false, false, false],
  ];
  for (const [screenReader, player, onboarding, expected] of steps) {
    setStates(screenReader, player, onboarding);
    expect(isHidden()).toBe(expected);
  }
});
