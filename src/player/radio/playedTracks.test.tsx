/** @jest-environment ./src/testing/fetchEnvironment.js */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react';
import { type PropsWithChildren } from 'react';
import { queryClient } from '@/api/queryClient';
import { usePlaylistQuery } from './playedTracks';

/**
 * The hook must use the same client that `beforeEach` fills, or it would find no streams.
 */
const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);

/**
 * Of these six entries three remain: the second `b` has the same id and start time as the first,
 * `c` has no start time, and null is no track. `d` stays, because 0 is a valid time.
 */
const tracks = [
  { takeId: 'a', starttime: 2, title: 'Eigener', publicationTitle: 'Veröffentlichter' },
  { takeId: 'b', starttime: 1, title: 'Nur dieser', publicationTitle: '' },
  { takeId: 'b', starttime: 1, title: 'Nur dieser' },
  { takeId: 'c', title: 'Ohne Zeit' },
  { takeId: 'd', starttime: 0, title: null, interpret: null },
  null,
];

let asked: string[] = [];

beforeEach(() => {
  asked = [];
  // Each call needs a new `Response`, since a body can be read only once. The tracks are read at
  // the time of the call, so a test can add one later.
  globalThis.fetch = async (address) => {
    asked.push(String(address));
    return new Response(JSON.stringify({ playlist: { list: tracks } }));
  };
  // With the streams already in the cache and fresh for five minutes, `asked` contains only
  // requests for titles.
  queryClient.setQueryData(
    ['stationStreamsQueryKey'],
    [
      { uuid: 'music', playlistUrl: 'https://radio.example/recent/music?limit=5' },
      { uuid: 'event', playlistUrl: 'https://radio.example/recent/event?limit=5' },
      { uuid: 'talk' },
    ],
  );
});
afterEach(() => queryClient.clear());

/**
 * `refetch` also runs for a disabled query, which is how a stream without an address gets its
 * result here.
 */
const ask = async (streamUUID: string, limit?: number) => {
  const { result, unmount } = renderHook(
    () => usePlaylistQuery({ day: '2026-03-29', streamUUID, limit }),
    {
      wrapper,
    },
  );
  const { data } = await act(() => result.current.refetch());
  unmount();
  return data;
};

test('a day is asked for from its first to its last millisecond in Berlin', async () => {
  const day = await ask('music', 3);
  // The clocks change on this day: it has 23 hours.
  const from = Date.parse('2026-03-29T00:00:00+01:00');
  // The offset has changed from +01:00 to +02:00, so the span is 82,799,999 ms. Adding 24 hours to
  // the start would reach into the next day, up to 01:00.
  const to = Date.parse('2026-03-29T23:59:59.999+02:00');
  // As a set, because mounting the hook and `refetch` may both send the request. `recent` has
  // become `period`, and the limit of 5 gives way to 3.
  expect(new Set(asked)).toEqual(
    new Set([`https://radio.example/period/music?from=${from}&to=${to}&takeId=&limit=3`]),
  );
  expect(day?.playlist.map(({ title }) => title)).toEqual(['Veröffentlichter', 'Nur dieser', '']);
  // The rows can handle a missing field, but not null.
  expect(day?.playlist[2]).toEqual({ takeId: 'd', starttime: 0, title: '' });
});

test('a stream without a list of titles has none, and nobody is asked', async () => {
  expect(await ask('talk')).toEqual({ playlist: [], status: 0, isError: true });
  expect(asked).toEqual([]);
});

test('until a list has come, another day’s may stay, but not another stream’s', async () => {
  const { result, rerender, unmount } = renderHook(usePlaylistQuery, {
    wrapper,
    initialProps: { day: '2026-03-29', streamUUID: 'music' },
  });
  await waitFor(() => expect(result.current.isSuccess).toBe(true));
  // The next request never ends, so whatever is shown from here on can only be the placeholder.
  globalThis.fetch = () => new Promise(() => undefined);
  rerender({ day: '2026-03-30', streamUUID: 'music' });
  expect(result.current.data?.playlist).toHaveLength(3);
  rerender({ day: '2026-03-30', streamUUID: 'event' });
  expect(result.current.data).toBeUndefined();
  unmount();
});

test('a song that could not be loaded when it began is asked for again', async () => {
  jest.useFakeTimers();
  const answer = globalThis.fetch;
  const { result, unmount } = renderHook(() => usePlaylistQuery({ streamUUID: 'music' }), {
    wrapper,
  });
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(result.current.data?.playlist).toHaveLength(3);

  // The failure leaves the earlier list in place, and only an error with data starts the
  // repetition every 15 seconds.
  globalThis.fetch = () => Promise.reject(new TypeError('Failed to fetch'));
  await act(() => result.current.refetch());
  tracks.unshift({ takeId: 'new', starttime: 3, title: 'Neu' });
  globalThis.fetch = answer;
  // 20 seconds cover one repetition at 15. The new song comes first because the order of the
  // answer is kept.
  await act(() => jest.advanceTimersByTimeAsync(20_000));
  expect(result.current.data?.playlist[0]).toMatchObject({ takeId: 'new' });
  const count = asked.length;
  // After the success the repetition must stop: four more intervals pass without a request.
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(asked).toHaveLength(count);
  unmount();
  jest.useRealTimers();
});
