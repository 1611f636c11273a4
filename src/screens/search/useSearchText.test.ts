/*
 * Checks with fake timers when a typed text becomes the text to search for, and how copied
 * characters are tidied. Each rerender stands for a change of the typed text, and wait moves the
 * clock inside act, so that the new state is rendered before the next expectation.
 */
import { act, renderHook } from '@testing-library/react';
import { useSearchText } from './useSearchText';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

test('a text is searched for once it has rested', () => {
  const { result, rerender } = renderHook(useSearchText, { initialProps: '' });
  rerender('ab');
  wait(499);
  rerender('abc');
  // The second change has restarted the pause: 998 ms have passed in all, but only 499 since
  // "abc".
  wait(499);
  expect(result.current).toBe('');
  wait(1);
  expect(result.current).toBe('abc');
});

test('a single letter is never searched for, and ends the search before', () => {
  const { result, rerender } = renderHook(useSearchText, { initialProps: 'meer' });
  wait(500);
  expect(result.current).toBe('meer');
  rerender('w');
  expect(result.current).toBe('');
  wait(1000);
  rerender('wa');
  expect(result.current).toBe('');
  wait(500);
  expect(result.current).toBe('wa');
});

test.each([
  ['an umlaut of two characters', 'Ko\u0308ln', 'Köln'],
  ['invisible hyphens and spaces', 'Leucht\u00ADturm\u200B', 'Leuchtturm'],
  ['other blanks', '\tBad\u00A0Honnef\n', 'Bad Honnef'],
])('a copied text with %s is searched for as it looks', (_name, copied, seen) => {
  const { result } = renderHook(useSearchText, { initialProps: copied });
  wait(500);
  expect(result.current).toBe(seen);
});
