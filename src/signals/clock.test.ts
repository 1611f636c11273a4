/*
 * Takes one subscription to the clock through a visible, a hidden and again a visible phase, on
 * fake timers.
 */
import { clock } from './clock';

const setVisibility = (state: DocumentVisibilityState): void => {
  jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
  document.dispatchEvent(new Event('visibilitychange'));
};

test('a hidden app wakes the device for no second, and knows the time at once when it is back', () => {
  jest.useFakeTimers();
  const handleSecond = jest.fn();
  const subscription = clock.subscribe(handleSecond);
  jest.advanceTimersByTime(3000);
  expect(handleSecond.mock.calls.length).toBeGreaterThanOrEqual(3);

  setVisibility('hidden');
  handleSecond.mockClear();
  // The timer itself must be gone; dropping its ticks wouldn't be enough.
  expect(jest.getTimerCount()).toBe(0);
  jest.setSystemTime(Date.now() + 3_600_000);

  setVisibility('visible');
  // The new timer starts with a delay of 0, so one millisecond brings exactly one call, however
  // long the app was hidden.
  jest.advanceTimersByTime(1);
  expect(handleSecond).toHaveBeenCalledTimes(1);
  subscription.unsubscribe();
});
