/*
 * Checks PlayerTime's two texts by pushing a position and a duration of 122.4 seconds through the
 * player's progress subject.
 */
import { act, render } from '@testing-library/react';
import { Frame } from '@/api/testing/Frame';
import { PlayerProgress$ } from '@/player/subjects';
import { PlayerTime } from './PlayerTime';

// 59.9 seconds leave 62.5, shown as 01:02. At 122 only 0.4 are left, less than the whole second
// that the second text needs, so it is missing.
test.each([
  ['in the middle', 59.9, '00:59 Min.-01:02 Min.'],
  ['a second before the end', 121, '02:01 Min.-00:01 Min.'],
  ['in the last second', 122, '02:02 Min.'],
])('%s, an audio shows the time heard and the time left', (_place, position, text) => {
  const { container } = render(<PlayerTime />, { wrapper: Frame });
  act(() => PlayerProgress$.next({ position, duration: 122.4, connected: false }));
  const shown = [...container.querySelectorAll('[dir]')].map(({ firstChild }) => firstChild);
  expect(shown.map((line) => line?.textContent).join('')).toBe(text);
});
