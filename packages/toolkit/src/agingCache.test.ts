/*
 * Runs the cache against a simulated clock, which moves timers and the time of day together or, in
 * the last test, the time of day alone.
 */
import { AgingCache } from './agingCache';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('forgets what is too old, and the least wanted of too many', () => {
  const cache = new AgingCache<number>(2, 1000);
  cache.set('a', 1);
  cache.set('b', 2);
  expect(cache.get('a')).toBe(1);
  // Reading `a` made it the newest entry, so the third value pushes out `b`.
  cache.set('c', 3);
  expect([cache.get('a'), cache.get('b'), cache.get('c')]).toEqual([1, undefined, 3]);

  jest.advanceTimersByTime(999);
  expect(cache.get('a')).toBe(1);
  // Being read at 999 ms didn't extend the lifetime, and an age of exactly 1000 ms is already too
  // old.
  jest.advanceTimersByTime(1);
  expect(cache.get('a')).toBeUndefined();
});

test.each([
  ['after a night asleep', 8 * 3_600_000],
  ['after the clock was set back', -3_600_000],
])('forgets what is too old %s, when only the time of day has changed', (_name, change) => {
  const cache = new AgingCache<number>(2, 10_000);
  cache.set('song', 1);
  jest.setSystemTime(Date.now() + change);
  expect(cache.get('song')).toBeUndefined();
});
