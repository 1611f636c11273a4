import { queryClient } from '@/api/queryClient';
import { generateMediaRequest } from '@/player/casting/castControl';
import { CurrentTrackObservable, PlayerProgress$ } from '@/player/subjects';
import { cast as device } from '@/player/testing/fakeCast';
import { answerLater } from '@/player/testing/slowAudio';
import { startPlayer } from '@/player/testing/startPlayer';
import { constructTrack } from '@/player/track';
import { setHasRegionalStream, setSelectedStreamUuid } from '@/store/slices/stationStreamsSlice';
import { store } from '@/store/store';
import { setInitialLiveStreamTrack, setInitialTrack } from './initialTrack';

jest.mock('@/platform/audio', () => jest.requireActual('@/player/testing/fakeAudioPlayer'));
jest.mock('@/platform/cast', () => jest.requireActual('@/player/testing/fakeCast'));

afterAll(() => {
  jest.useRealTimers();
  queryClient.clear();
});

test('a region chosen while the first stream is still fetched is the one that plays next', async () => {
  const streams = ['north', 'south'].map((uuid) => ({
    uuid,
    streamType: 'live',
    jsonpUrl: `https://meta.example/${uuid}`,
  }));
  await startPlayer(streams);
  streams.forEach(({ uuid, jsonpUrl }) =>
    answerLater(jsonpUrl, 3000, `https://media.example/${uuid}`),
  );
  store.dispatch(setHasRegionalStream(true));
  const start = setInitialLiveStreamTrack();
  await jest.advanceTimersByTimeAsync(1000);
  store.dispatch(setSelectedStreamUuid('south'));
  await jest.advanceTimersByTimeAsync(3000);
  await start;
  expect(CurrentTrackObservable.value?.id).toBe('live-south');
});

test('the app, opened again, shows what its cast device has paused', async () => {
  CurrentTrackObservable.next(null);
  const url = 'https://media.example/a.mp3';
  const track = constructTrack({ id: 'a', uuid: 'a', url, duration: 600 });
  device.connect();
  device.report('paused', 450, generateMediaRequest(track));
  await setInitialTrack();
  expect(CurrentTrackObservable.value?.id).toBe('a');
  await jest.advanceTimersByTimeAsync(1000);
  expect(PlayerProgress$.value.position).toBe(450);
});
