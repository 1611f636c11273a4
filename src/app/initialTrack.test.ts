/*
 * Checks which track the app offers when it opens: the live stream, the audio heard last or what a
 * cast device holds. Stream addresses are answered after a set delay and time moves by fake
 * timers, so a test can act while a fetch is still under way. A start that waits for such an
 * answer is kept as a promise, and awaited only after the clock has moved on.
 */
import { queryClient } from '@/api/queryClient';
import { files } from '@/platform/files';
import { generateMediaRequest } from '@/player/casting/castControl';
import { CurrentTrackObservable, PlayerProgress$ } from '@/player/subjects';
import { cast as device } from '@/player/testing/fakeCast';
import { answerLater, createSlowAudio } from '@/player/testing/slowAudio';
import { startPlayer } from '@/player/testing/startPlayer';
import { constructTrack } from '@/player/track';
import { setOfflineAudio } from '@/store/slices/favoritesSlice';
import { updateLastPlayedTrack } from '@/store/slices/playerHistorySlice';
import { setHasRegionalStream, setSelectedStreamUuid } from '@/store/slices/stationStreamsSlice';
import { store } from '@/store/store';
import { setInitialLiveStreamTrack, setInitialTrack } from './initialTrack';

jest.mock('@/platform/audio', () => jest.requireActual('@/player/testing/fakeAudioPlayer'));
jest.mock('@/platform/cast', () => jest.requireActual('@/player/testing/fakeCast'));

const streams = ['north', 'south'].map((uuid) => ({
  uuid,
  streamType: 'live',
  jsonpUrl: `https://meta.example/${uuid}`,
}));

const answerStreams = (milliseconds: number): void =>
  streams.forEach(({ uuid, jsonpUrl }) =>
    answerLater(jsonpUrl, milliseconds, `https://media.example/${uuid}`),
  );

beforeAll(() => startPlayer(streams));
afterAll(() => {
  jest.useRealTimers();
  queryClient.clear();
});

// The addresses come after 3000 ms. The choice falls at 1000 ms, while the first one is still
// awaited, and once the clock stands at 4000 ms the start must end with south.
test('a region chosen while the first stream is still fetched is the one that plays next', async () => {
  answerStreams(3000);
  store.dispatch(setHasRegionalStream(true));
  const start = setInitialLiveStreamTrack();
  await jest.advanceTimersByTimeAsync(1000);
  store.dispatch(setSelectedStreamUuid('south'));
  await jest.advanceTimersByTimeAsync(3000);
  await start;
  expect(CurrentTrackObservable.value?.id).toBe('live-south');
});

// The columns are the words for the title, the time until the audio expires, whether it is kept on
// the phone, and the expected kind of track. An expired audio comes back only if it is kept.
test.each([
  ['comes back', 60_000, false, 'ondemand'],
  ['makes room for the live stream', -60_000, false, 'live'],
  ['comes back', -60_000, true, 'ondemand'],
])('the last audio %s if it expires in %d ms (kept: %s)', async (...row) => {
  const [, milliseconds, isKept, streamType] = row;
  CurrentTrackObservable.next(null);
  answerStreams(0);
  const audio = createSlowAudio('heard', 0);
  audio.containsMedia!.heard!.validTo = Date.now() + milliseconds;
  // Puts the document into the query cache, so that the audio can be found by its id without a
  // fetch.
  queryClient.setQueryData(['DocumentsByUUIDQueryKey', 'heard'], audio);
  jest.spyOn(files, 'exists').mockResolvedValue(isKept);
  if (isKept) store.dispatch(setOfflineAudio({ item: audio, meta: { downloadSize: 1 } }));
  store.dispatch(updateLastPlayedTrack({ uuid: 'heard' }));
  const start = setInitialTrack();
  await jest.advanceTimersByTimeAsync(1000);
  await start;
  expect(CurrentTrackObservable.value?.streamType).toBe(streamType);
});

test('the app, opened again, shows what its cast device has paused', async () => {
  CurrentTrackObservable.next(null);
  const url = 'https://media.example/a.mp3';
  const track = constructTrack({ id: 'a', uuid: 'a', url, duration: 600 });
  device.connect();
  device.report('paused', 450, generateMediaRequest(track));
  await setInitialTrack();
  expect(CurrentTrackObservable.value?.id).toBe('a');
  // Gives the device's position time to reach the progress signal.
  await jest.advanceTimersByTimeAsync(1000);
  expect(PlayerProgress$.value.position).toBe(450);
});
