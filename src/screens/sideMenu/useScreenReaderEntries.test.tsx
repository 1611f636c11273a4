/*
 * Presses the live stream's row twice while offline, before and after a region is selected, to
 * show that start in useScreenReaderEntries takes a different way each time.
 */
import { act, renderHook } from '@testing-library/react';
import { queryClient } from '@/api/queryClient';
import { Frame } from '@/api/testing/Frame';
import { setConnection } from '@/platform/shared/simulation';
import { CurrentTrackObservable } from '@/player/subjects';
import { constructTrack } from '@/player/track';
import { SnackbarObservable } from '@/signals/snackbar';
import { setHasRegionalStream, setSelectedStreamUuid } from '@/store/slices/stationStreamsSlice';
import { store } from '@/store/store';
import { useScreenReaderEntries } from './useScreenReaderEntries';

test('without a connection the live stream’s region can be chosen, but nothing starts', async () => {
  setConnection('none');
  // The streams, the regional flag and a live current track are all set before the hook is
  // rendered, so that the first press finds a region missing.
  queryClient.setQueryData(['stationStreamsQueryKey'], [{ uuid: 's1', streamType: 'live' }]);
  store.dispatch(setHasRegionalStream(true));
  CurrentTrackObservable.next(
    constructTrack({ id: 'live-s1', url: 'https://media.example/live', streamType: 'live' }),
  );
  const show = jest.fn();
  const sheet = { current: { show, hide: () => undefined } };
  // The live stream is the last entry, after the pages of the tabs.
  const { result } = renderHook(() => useScreenReaderEntries(sheet).at(-1), { wrapper: Frame });
  const press = () =>
    act(async () => result.current?.onPress?.({ navigate: jest.fn(), popToTop: jest.fn() }));
  await press();
  expect([show.mock.calls.length, SnackbarObservable.value.title]).toEqual([1, '']);
  // With a stream selected no region is missing any more, so the next press tries to play and ends
  // in the message about the connection.
  act(() => void store.dispatch(setSelectedStreamUuid('s1')));
  await press();
  expect(show).toHaveBeenCalledTimes(1);
  expect(SnackbarObservable.value.title).toMatch('Verbindung');
  // The query client is shared, so the streams put into it above are removed again.
  queryClient.clear();
});
