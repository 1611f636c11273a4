import { appState } from './index.web';

test('after a sleep, a change of the clock or an hour, the app is active again but was never left', () => {
  jest.useFakeTimers();
  const states: string[] = [];
  const subscription = appState.subscribe((state) => states.push(state));
  jest.advanceTimersByTime(60_000);
  expect(states).toEqual([]);
  jest.setSystemTime(Date.now() + 3_600_000);
  jest.advanceTimersByTime(5000);
  expect(states).toEqual(['active']);
  // Each hour in front counts as a return, too, or a page that is never left would stay as it is.
  jest.advanceTimersByTime(2 * 3_600_000);
  expect(states).toHaveLength(3);
  subscription.remove();
  jest.useRealTimers();
});
