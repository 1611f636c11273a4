/*
 * Checks with fake timers that the loading indicator is invisible at first and appears when
 * loading lasts, and that children are shown until then.
 */
import { act, render, screen } from '@testing-library/react';
import { Frame } from '@/api/testing/Frame';
import { Activity } from './Activity';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('only what takes long is seen to load, and each time anew', () => {
  // Without children the indicator is drawn from the start, so finding its role proves nothing;
  // only the opacity tells whether it is seen.
  const isSeen = () => getComputedStyle(screen.getByRole('progressbar')).opacity === '1';
  const { rerender } = render(<Activity animating />, { wrapper: Frame });
  act(() => jest.advanceTimersByTime(200));
  expect(isSeen()).toBe(false);
  act(() => jest.advanceTimersByTime(200));
  expect(isSeen()).toBe(true);
  // Stopping unmounts the indicator together with its hook's state, so the next start has to wait
  // anew.
  rerender(<Activity animating={false} />);
  rerender(<Activity animating />);
  expect(isSeen()).toBe(false);
});

test('what it takes the place of stays in sight until then', () => {
  render(<Activity animating>Suche</Activity>, { wrapper: Frame });
  expect(screen.queryByText('Suche')).not.toBeNull();
  act(() => jest.advanceTimersByTime(400));
  expect(screen.queryByText('Suche')).toBeNull();
  expect(screen.queryByRole('progressbar')).not.toBeNull();
});
