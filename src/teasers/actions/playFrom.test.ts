import { type CDSDocument } from '@/api/model';
import { queryClient } from '@/api/queryClient';
import { audioPlayer } from '@/player/testing/fakeAudioPlayer';
import { startPlayer } from '@/player/testing/startPlayer';
import { playFrom } from './playFrom';

jest.mock('@/platform/audio', () => jest.requireActual('@/player/testing/fakeAudioPlayer'));

const url = 'https://meta.example/a';
const item: CDSDocument = {
  uuid: 'a',
  mediaType: 'audio',
  streamType: 'ondemand',
  containsMedia: { a: { mediaType: 'audio', mediaDuration: '00:10:00', url } },
};

beforeAll(async () => {
  await startPlayer([]);
  const metadata = '{"mediaResource":{"dflt":{"audioURL":"https://media.example/a"}}}';
  queryClient.setQueryData(['jsonPQueryKey', url], `x(${metadata});`);
});
afterAll(() => {
  jest.useRealTimers();
  queryClient.clear();
});

test('an audio plays from a time in its text, but a time beyond its end changes nothing', async () => {
  const press = async (seconds: number): Promise<number> => {
    await playFrom(item, seconds);
    await jest.advanceTimersByTimeAsync(1000);
    return Math.floor((await audioPlayer.getProgress()).position);
  };
  await press(600);
  expect(audioPlayer.heard).toEqual([]);
  expect(await press(300)).toBe(300);
  expect(await press(6000)).toBe(301);
});
