/** @jest-environment ./src/testing/fetchEnvironment.js */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react';
import { type PropsWithChildren } from 'react';
import { queryClient } from '@/api/queryClient';
import { useEpgOnAirQuery, usePlaylistTrackQuery } from './nowPlaying';

const guide = 'https://guide.example';

const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);

/**
 * Writes straight into the query cache, under the keys that the hooks use. TanStack Query notifies
 * its observers through a timer, which on fake time fires only when the clock is advanced.
 */
const set = (key: unknown[], data: unknown): void =>
  act(() => {
    queryClient.setQueryData(key, data);
    jest.advanceTimersByTime(10);
  });

const announce = (stream: string, takeId: string | null): void =>
  set(['RadioText', stream], { radioText: '', takeId });

beforeEach(() => {
  jest.useFakeTimers();
  // No request is ever answered; each step of a test sets its own data.
  globalThis.fetch = () => new Promise(() => undefined);
  // Both streams share one guide but have their own radio text, whose address must exist or its
  // query stays disabled.
  const streams = ['one', 'two'].map((uuid) => ({
    uuid,
    radioTxtUrl: `https://text.example/${uuid}`,
    parameters: { programmUrl: guide },
  }));
  set(['stationStreamsQueryKey'], streams);
});

afterEach(() => {
  queryClient.clear();
  jest.useRealTimers();
});

test('a song’s title stays until the next one’s has come, and goes with the music', () => {
  announce('one', 'first');
  set(['PlaylistTrackQueryKey', 'one', 'first'], { title: 'Erstes' });
  const { result, rerender } = renderHook(
    ({ streamUUID }) => usePlaylistTrackQuery({ streamUUID }).data?.title,
    { initialProps: { streamUUID: 'one' }, wrapper },
  );
  expect(result.current).toBe('Erstes');
  announce('one', 'second');
  // The new key has no data yet, so the previous song fills in, because both keys name stream
  // `one`.
  expect(result.current).toBe('Erstes');
  set(['PlaylistTrackQueryKey', 'one', 'second'], { title: 'Zweites' });
  expect(result.current).toBe('Zweites');
  announce('two', 'third');
  rerender({ streamUUID: 'two' });
  expect(result.current).toBeUndefined();
  rerender({ streamUUID: 'one' });
  announce('one', null);
  expect(result.current).toBeUndefined();
  // The break between songs left null as data, and null, not the title before it, now stands in
  // until the fourth song is loaded.
  announce('one', 'fourth');
  expect(result.current).toBeUndefined();
});

/**
 * Station times without an offset. A start counts and an end doesn't, so 10:00 belongs to "Der
 * Tag".
 */
const day = [
  { startTime: '2026-07-02T05:00:00', endTime: null, sendetitel: null, wiederholungen: null },
  { startTime: '2026-07-02T06:00:00', endTime: '2026-07-02T10:00:00', sendetitel: 'Der Morgen' },
  { startTime: '2026-07-02T10:00:00', endTime: '2026-07-02T12:00:00', sendetitel: 'Der Tag' },
];

const renderProgramme = () =>
  renderHook(
    ({ minutesBehind }) =>
      useEpgOnAirQuery({ streamUUID: 'one', minutesBehind }).data?.epg.sendetitel,
    { initialProps: { minutesBehind: 0 }, wrapper },
  );

test('a late listener’s programme is the one that was on air then', async () => {
  jest.setSystemTime(new Date('2026-07-02T10:30:00+02:00'));
  globalThis.fetch = async () => Response.json(day);
  const { result, rerender } = renderProgramme();
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(result.current).toBe('Der Tag');
  // 60 minutes before 10:30 is 09:30. The delay is part of the key, so this is a query of its own,
  // and the old programme shows until it has loaded.
  rerender({ minutesBehind: 60 });
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(result.current).toBe('Der Morgen');
});

test('without a connection the guide of the day still tells what is on air', async () => {
  jest.setSystemTime(new Date('2026-07-02T09:59:30+02:00'));
  globalThis.fetch = async () => Response.json(day);
  const { result } = renderProgramme();
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(result.current).toBe('Der Morgen');
  globalThis.fetch = () => Promise.reject(new TypeError('Failed to fetch'));
  // The poll after 60 seconds comes at about 10:00:30 and fails; the guide in the cache is then
  // searched with the new time.
  await act(() => jest.advanceTimersByTimeAsync(61_000));
  expect(result.current).toBe('Der Tag');
});

test('a title that couldn’t be loaded comes soon after, but not for a song that nobody knows', async () => {
  const answers = [
    new Response('', { status: 502 }),
    Response.json({ title: 'Erstes' }),
    new Response('', { status: 404 }),
  ];
  // Only track requests use up an answer, in order; the polled radio text stays pending.
  globalThis.fetch = async (address) =>
    (String(address).includes('/track/') && answers.shift()) || new Promise(() => undefined);
  announce('one', 'first');
  const { result } = renderHook(() => usePlaylistTrackQuery({ streamUUID: 'one' }).data?.title, {
    wrapper,
  });
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(result.current).toBeUndefined();
  // The 502 is tried again after 5 seconds and then gets the title.
  await act(() => jest.advanceTimersByTimeAsync(15_000));
  expect(result.current).toBe('Erstes');
  announce('one', 'second');
  await act(() => jest.advanceTimersByTimeAsync(100));
  // While a request waits for a retry, "Erstes" would still fill in. No title after 100 ms means
  // that the 404 ended the query at once.
  expect(result.current).toBeUndefined();
});
