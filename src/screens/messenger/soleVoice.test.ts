import { queryClient } from '@/api/queryClient';
import { playTeaser } from '@/player/playing/facade';
import { audioPlayer } from '@/player/testing/fakeAudioPlayer';
import { createSlowAudio } from '@/player/testing/slowAudio';
import { startPlayer } from '@/player/testing/startPlayer';
import { beginVoice } from './soleVoice';

jest.mock('@/platform/audio', () => jest.requireActual('@/player/testing/fakeAudioPlayer'));

afterAll(() => {
  jest.useRealTimers();
  queryClient.clear();
});

test('an audio that still waits for its address doesn’t start into a voice message', async () => {
  await startPlayer();
  void playTeaser(createSlowAudio('slow', 500));
  await jest.advanceTimersByTimeAsync(100);
  const end = jest.fn();
  expect(await beginVoice(end)).toBe(true);
  await jest.advanceTimersByTimeAsync(1000);
  expect(end).not.toHaveBeenCalled();
  expect(audioPlayer.heard).toEqual([]);
});
