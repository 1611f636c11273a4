/*
 * Clicks a time in the teaser text and checks whether the player is told to jump there, with
 * seekToTime replaced by a mock.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { Frame } from '@/api/testing/Frame';
import { seekToTime } from '@/player/playing/facade';
import { TrackPlayerProgress$ } from '@/player/subjects';
import { constructTrack } from '@/player/track';
import { MaxiPlayerTeaser } from './MaxiPlayerTeaser';

jest.mock('@/player/playing/facade', () => ({ seekToTime: jest.fn(async () => undefined) }));

// 01:40 is 60 + 40 = 100 seconds and lies within the 600; 99:59 is 5999 seconds, so no call may
// follow.
test.each([
  ['(01:40)', [[100]]],
  ['(99:59)', []],
])('in an audio of ten minutes %s leads to %j', (time, places) => {
  // Both cases share one mock, so calls of the first would otherwise count in the second.
  jest.mocked(seekToTime).mockClear();
  TrackPlayerProgress$.next({ position: 1, duration: 600, buffered: 0 });
  const track = constructTrack({ url: '', streamType: 'ondemand', teaserText: [`Musik ${time}`] });
  render(<MaxiPlayerTeaser isStream={false} track={track} hideActions />, { wrapper: Frame });
  fireEvent.click(screen.getByRole('link', { name: time }));
  expect(jest.mocked(seekToTime).mock.calls).toEqual(places);
});
