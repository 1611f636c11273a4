/*
 * Lets hours pass on fake timers and counts what the native app state reports. The state it reads
 * follows the document's visibility here.
 */
import { appState } from './index.native';

const HOUR = 3_600_000;

test('each hour in front counts as a return, because a tablet may show the app for weeks', () => {
  jest.useFakeTimers();
  const states: string[] = [];
  const subscription = appState.subscribe((state) => states.push(state));
  jest.advanceTimersByTime(2 * HOUR);
  expect(states).toEqual(['active', 'active']);
  const seen = jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  jest.advanceTimersByTime(1.5 * HOUR);
  expect(states).toHaveLength(2);
  seen.mockRestore();
  document.dispatchEvent(new Event('visibilitychange'));
  // The real return counts once, and begins a new hour.
  jest.advanceTimersByTime(0.9 * HOUR);
  // The return came at 3.5 hours. The old timer would have fired at 4, before this check at 4.4.
  expect(states).toHaveLength(3);
  subscription.remove();
  jest.advanceTimersByTime(HOUR);
  expect(states).toHaveLength(3);
  jest.useRealTimers();
});
