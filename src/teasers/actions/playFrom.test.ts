/*
 * Checks how a jump to a time interacts with starts, pauses and other audios, using a fake player
 * and fake time. The tests share one player and run in order: the second and third begin with a
 * playFrom that makes the item current again. Calls marked with void are left pending on purpose,
 * so that the next action falls into their waiting time.
 */
import { type CDSDocument } from '@/api/model';
import { queryClient } from '@/api/queryClient';
import { pause, playTeaser } from '@/player/playing/facade';
import { audioPlayer } from '@/player/testing/fakeAudioPlayer';
import { createSlowAudio } from '@/player/testing/slowAudio';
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
  // Stored under the key of the item's url and wrapped in a function call as JSONP is, so the
  // start finds its metadata in the cache.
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
  // The item lasts 00:10:00, which is 600 seconds. A time equal to the duration is refused as
  // well, so nothing is heard.
  await press(600);
  expect(audioPlayer.heard).toEqual([]);
  expect(await press(300)).toBe(300);
  // The refused jump leaves playback running: one more second of fake time takes the position from
  // 300 to 301.
  expect(await press(6000)).toBe(301);
});

test('a pause while the jump waits for data is not undone by it', async () => {
  await playFrom(item, 300);
  await jest.advanceTimersByTimeAsync(1000);
  const data = new Promise<void>((resolve) => setTimeout(resolve, 2000));
  // The jump takes 2000 ms and the pause comes after 100 ms. When the jump ends, playFrom finds
  // its request outdated and returns; otherwise it would see a silent player and resume it.
  jest.spyOn(audioPlayer, 'seekTo').mockReturnValueOnce(data);
  void playFrom(item, 400);
  await jest.advanceTimersByTimeAsync(100);
  await pause();
  await jest.advanceTimersByTimeAsync(3000);
  expect(await audioPlayer.getState()).toBe('paused');
});

test('a time in the text of what plays calls off another audio that is still on its way', async () => {
  await playFrom(item, 300);
  void playTeaser(createSlowAudio('slow', 500));
  await jest.advanceTimersByTimeAsync(100);
  // The slow audio is still awaited here, so playFrom gives up that start first and then jumps
  // within the item.
  await playFrom(item, 400);
  await jest.advanceTimersByTimeAsync(1000);
  expect(audioPlayer.heard).not.toContain('slow');
  expect(await audioPlayer.getState()).toBe('playing');
});

test('an impatient second tap on a time doesn’t call off the start', async () => {
  const slow = createSlowAudio('late', 500);
  void playFrom(slow, 300);
  await jest.advanceTimersByTimeAsync(100);
  // A plain second toggle would cancel the pending start. playFrom gives it up itself and starts
  // anew, so the audio still begins at 300.
  void playFrom(slow, 300);
  await jest.advanceTimersByTimeAsync(1000);
  expect(audioPlayer.heard).toContain('late');
  expect(Math.floor((await audioPlayer.getProgress()).position)).toBe(300);
});
