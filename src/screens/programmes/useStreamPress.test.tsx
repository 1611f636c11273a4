/** @jest-environment ./src/testing/fetchEnvironment.js */
import { act, renderHook } from '@testing-library/react';
import { type CDSDocument } from '@/api/model';
import { queryClient } from '@/api/queryClient';
import { Frame } from '@/api/testing/Frame';
import { useStream } from '@/player/radio/streams';
import { CurrentTrackObservable, PlayerState$ } from '@/player/subjects';
import { startPlayer } from '@/player/testing/startPlayer';
import { setHasRegionalStream, setSelectedStreamUuid } from '@/store/slices/stationStreamsSlice';
import { store } from '@/store/store';
import { playOnDemand } from '@/teasers/actions/playOnDemand';
import { trackTeaserClick } from '@/tracking/events';
import { useStreamPress } from './useStreamPress';

jest.mock('@/platform/audio', () => jest.requireActual('@/player/testing/fakeAudioPlayer'));
// Only the click report is replaced, so that it can be counted; the rest of the module stays real.
jest.mock('@/tracking/events', () => ({
  ...jest.requireActual<object>('@/tracking/events'),
  trackTeaserClick: jest.fn(),
}));

/**
 * The asynchronous variant also lets promises settle between the timers, and act applies the
 * resulting state changes before the test goes on.
 */
const pass = (milliseconds = 1000) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
/**
 * A track that is loaded but stopped gives undefined, which is how the tests recognise that the
 * second press has worked.
 */
const playing = (): string | undefined =>
  PlayerState$.value.isPlaying ? CurrentTrackObservable.value?.id : undefined;

const address = (uuid: string): string => `https://meta.example/${uuid}`;
const streams = [
  { uuid: 'main', streamType: 'live' },
  { uuid: 'coast', streamType: 'live' },
  { uuid: 'hits', streamType: 'loop' },
  { uuid: 'stage', streamType: 'live', parameters: { eventStream: 'true' } },
].map((stream) => ({ ...stream, jsonpUrl: address(stream.uuid) }));

const open = (uuid: string, streamType: CDSDocument['streamType']) => {
  const containsMedia = { [uuid]: { mediaType: 'audio' as const, url: address(uuid) } };
  const item: CDSDocument = { uuid, mediaType: 'audio', streamType, title: uuid, containsMedia };
  const { result } = renderHook(() => useStreamPress(item, useStream(uuid)), { wrapper: Frame });
  // The handler's result is dropped and not awaited, so the first test can still see isLoading
  // before it moves the clock.
  return { item, result, press: () => act(async () => void result.current.onPressTeaserImage()) };
};

beforeAll(async () => {
  await startPlayer(streams);
  // "guest" gets metadata too, although it isn't among the streams the player was started with: it
  // plays the part of a stream that the station's list doesn't have.
  for (const uuid of [...streams.map((stream) => stream.uuid), 'guest']) {
    const metadata = `{"mediaResource":{"dflt":{"audioURL":"https://media.example/${uuid}"}}}`;
    // Stored under the stream's address and wrapped in a call, as a JSONP answer would be, so the
    // audio's address can be read from the cache.
    queryClient.setQueryData(['jsonPQueryKey', address(uuid)], `x(${metadata});`);
  }
  // The row for "main" depends on this and the next line: with "coast" selected, its track becomes
  // "live-coast".
  store.dispatch(setHasRegionalStream(true));
  store.dispatch(setSelectedStreamUuid('coast'));
});

afterAll(() => {
  jest.useRealTimers();
  queryClient.clear();
});

test.each<[string, CDSDocument['streamType'], string, number]>([
  ['hits', 'loop', 'loop-hits', 0],
  ['stage', 'live', 'live-stage', 2],
  // If the listener has chosen a region, the station's programme plays as that region's.
  ['main', 'live', 'live-coast', 2],
  ['guest', 'live', 'live-guest', 0],
])('the page of "%s" plays and marks it, and stops it by the second press', async (...row) => {
  // The last value is the number of teaser clicks reported over both presses together, not for
  // each press.
  const [uuid, streamType, trackId, reports] = row;
  // The rows share one mock, so calls from an earlier row would otherwise add to this row's count.
  jest.mocked(trackTeaserClick).mockClear();
  const { result, press } = open(uuid, streamType);
  await press();
  expect(result.current.isLoading).toBe(true);
  await pass();
  expect(playing()).toBe(trackId);
  expect(result.current.isPlaying).toBe(true);
  await press();
  await pass();
  expect(playing()).toBeUndefined();
  expect(result.current.isPlaying).toBe(false);
  expect(trackTeaserClick).toHaveBeenCalledTimes(reports);
});

test('a guest’s stream that its card has started is stopped on its page', async () => {
  const { item, result, press } = open('guest', 'live');
  await act(async () => void playOnDemand(item));
  await pass();
  // Started from its card, the stream plays as "guest", while its page would start it as
  // "live-guest". The page must recognise both ids, or its button would start the stream again
  // instead of stopping it.
  expect(playing()).toBe('guest');
  expect(result.current.isPlaying).toBe(true);
  await press();
  await pass();
  expect(playing()).toBeUndefined();
});
