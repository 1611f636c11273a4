import { queryClient } from '@/api/queryClient';
import { CurrentTrackObservable } from '@/player/subjects';
import { answerLater } from '@/player/testing/slowAudio';
import { startPlayer } from '@/player/testing/startPlayer';
import { setHasRegionalStream, setSelectedStreamUuid } from '@/store/slices/stationStreamsSlice';
import { store } from '@/store/store';
import { setInitialLiveStreamTrack } from './initialTrack';

jest.mock('@/platform/audio', () => jest.requireActual('@/player/testing/fakeAudioPlayer'));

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
