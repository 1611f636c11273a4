/*
 * Covers a state change that falls between the first render and its effect.
 */
import { renderHook } from '@testing-library/react';
import { useAppStateEffect } from './deviceEvents';

test('a page knows that the app is in front, also if it came there while the page was drawn', () => {
  // Only the first read is faked.
  jest.spyOn(document, 'visibilityState', 'get').mockReturnValueOnce('hidden');
  const { result } = renderHook(() => useAppStateEffect({}));
  expect(result.current).toBe('active');
});
