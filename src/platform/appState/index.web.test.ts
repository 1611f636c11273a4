import { appState } from './index.web';

test('after a sleep, or a change of the clock, the app is active again but was never left', () => {
  jest.useFakeTimers();
  const states: string[] = [];
  const subscription = appState.subscribe((state) => states.push(state));
  jest.advanceTimersByTime(60_000);
  expect(states).toEqual([]);
  jest.setSystemTime(Date.now() + 3_600_000);
  jest.advanceTimersByTime(5000);
  expect(states).toEqual(['active']);
  subscription.remove();
  jest.useRealTimers();
});
