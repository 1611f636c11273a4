import { queryClient } from '@/api/queryClient';
import { playTeaser } from '@/player/playing/facade';
import { audioPlayer } from '@/player/testing/fakeAudioPlayer';
import { startPlayer } from '@/player/testing/startPlayer';
import { beginVoice } from './soleVoice';

jest.mock('@/platform/audio', () => jest.requireActual('@/player/testing/fakeAudioPlayer'));

afterAll(() => {
  jest.useRealTimers();
  queryClient.clear();
});

test('an audio that still waits for its address doesn’t start into a voice message', async () => {
  await startPlayer();
  const url = 'https://meta.example/slow';
  const answer = 'x({"mediaResource":{"dflt":{"audioURL":"https://media.example/slow"}}});';
  void queryClient.fetchQuery({
    queryKey: ['jsonPQueryKey', url],
    queryFn: () => new Promise((resolve) => setTimeout(resolve, 500, answer)),
  });
  void playTeaser({ uuid: 'slow', containsMedia: { a: { mediaType: 'audio', url } } });
  await jest.advanceTimersByTimeAsync(100);
  const end = jest.fn();
  expect(await beginVoice(end)).toBe(true);
  await jest.advanceTimersByTimeAsync(1000);
  expect(end).not.toHaveBeenCalled();
  expect(audioPlayer.heard).toEqual([]);
});
