/*
 * Presses the real play button and counts how often playback is asked for. The query cache
 * supplies the stream list, the store says that regions exist, and the observable supplies the
 * current track, so the region rule itself runs unmocked.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { queryClient } from '@/api/queryClient';
import { Frame } from '@/api/testing/Frame';
import { togglePlay } from '@/player/playing/facade';
import { CurrentTrackObservable } from '@/player/subjects';
import { constructTrack } from '@/player/track';
import { setHasRegionalStream } from '@/store/slices/stationStreamsSlice';
import { store } from '@/store/store';
import { TabBarPlayButton } from './TabBarPlayButton';

// Without the sheet its ref stays null, and the button's optional call to show it does nothing.
jest.mock('./NewActionSheetStreams', () => ({ NewActionSheetStreams: () => null }));
jest.mock('@/player/playing/facade', () => ({ togglePlay: jest.fn(async () => undefined) }));

test.each([
  ['asks for a region before it starts the station’s stream', 'north', 0],
  ['starts an event without a region', 'stage', 1],
  ['starts a guest’s stream without a region', 'guest', 1],
])('the play button %s', (_name, uuid, starts) => {
  // The mock is shared by the three cases, so earlier calls would count again.
  jest.mocked(togglePlay).mockClear();
  // The guest's uuid is left out of this list on purpose of the third case: only a listed stream
  // without the event parameter waits for a region.
  queryClient.setQueryData(
    ['stationStreamsQueryKey'],
    [
      { uuid: 'north', streamType: 'live' },
      { uuid: 'stage', streamType: 'live', parameters: { eventStream: 'true' } },
    ],
  );
  store.dispatch(setHasRegionalStream(true));
  CurrentTrackObservable.next(
    constructTrack({ id: `live-${uuid}`, uuid, url: 'https://a/live', streamType: 'live' }),
  );
  render(<TabBarPlayButton />, { wrapper: Frame });
  fireEvent.click(screen.getByTestId('play-button'));
  expect(togglePlay).toHaveBeenCalledTimes(starts);
});
