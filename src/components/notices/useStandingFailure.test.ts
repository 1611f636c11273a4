/*
 * Puts the hook through a failure stamped an hour ahead and then one an hour back.
 */
import { act, renderHook } from '@testing-library/react';
import { useStandingFailure } from './useStandingFailure';

test('a failure is told until the listener tries again, also if the clock is set back', () => {
  const { result, rerender } = renderHook(useStandingFailure, { initialProps: 0 });
  const fail = (failedAt: number): void => rerender(failedAt);
  const tryAgain = (): void => act(() => result.current[1]());
  const hours = 3_600_000;
  // The second time lies two hours before the first, so a comparison by "later than" would miss
  // it.
  for (const failedAt of [Date.now() + hours, Date.now() - hours]) {
    fail(failedAt);
    expect(result.current[0]).toBe(true);
    tryAgain();
    expect(result.current[0]).toBe(false);
  }
});
