import { appState } from './index.native';

test('each hour in front counts as a return, because a tablet may show the app for weeks', () => {
  jest.useFakeTimers();
  const states: string[] = [];
  const subscription = appState.subscribe((state) => states.push(state));
  jest.advanceTimersByTime(2 * 3_600_000);
  expect(states).toEqual(['active', 'active']);
  const seen = jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  jest.advanceTimersByTime(3_600_000);
  seen.mockRestore();
  subscription.remove();
  jest.advanceTimersByTime(3_600_000);
  expect(states).toHaveLength(2);
  jest.useRealTimers();
});
