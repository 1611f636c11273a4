/*
 * Runs `beginVoice` against a fake audio player while the tests move Jest's timers by hand. They
 * check both directions: a voice message keeps pending or broken-off audio from starting, and a
 * start in another tab ends the message. The player is started once and shared, and so is the
 * callback that `beginVoice` stores, so a test can't assume that none is registered when it
 * begins.
 */
import { CDSStreamTypeEnum } from '@/api/model';
import { queryClient } from '@/api/queryClient';
import { playAndResume, playTeaser } from '@/player/playing/facade';
import { audioPlayer } from '@/player/testing/fakeAudioPlayer';
import { createSlowAudio } from '@/player/testing/slowAudio';
import { startPlayer } from '@/player/testing/startPlayer';
import { getTrackedStates } from '@/player/testing/trackedStates';
import { constructTrack } from '@/player/track';
import { beginVoice } from './soleVoice';

jest.mock('@/platform/audio', () => jest.requireActual('@/player/testing/fakeAudioPlayer'));

beforeAll(() => startPlayer());

beforeEach(() => {
  audioPlayer.heard = [];
});

afterAll(() => {
  jest.useRealTimers();
  queryClient.clear();
});

test('an audio that still waits for its address doesn’t start into a voice message', async () => {
  void playTeaser(createSlowAudio('slow', 500));
  // The address is still pending after 100 of the 500 ms. The 1000 ms below go past that point, so
  // a teaser that hadn't been dropped would show up in `heard`.
  await jest.advanceTimersByTimeAsync(100);
  const end = jest.fn();
  expect(await beginVoice(end)).toBe(true);
  await jest.advanceTimersByTimeAsync(1000);
  expect(end).not.toHaveBeenCalled();
  expect(audioPlayer.heard).toEqual([]);
});

test('radio that has broken off doesn’t come back into a voice message', async () => {
  const streamType = CDSStreamTypeEnum.Live;
  void playAndResume(constructTrack({ id: 'radio', url: 'https://a/1', streamType }));
  await jest.advanceTimersByTimeAsync(1000);
  audioPlayer.runOut();
  await jest.advanceTimersByTimeAsync(1000);
  const end = jest.fn();
  expect(await beginVoice(end)).toBe(true);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(end).not.toHaveBeenCalled();
  // The one entry comes from the start before the break; a return of the radio would have added
  // another.
  expect(audioPlayer.heard).toEqual(['radio']);
});

test('the radio of another tab ends a voice message, but its sleep timer doesn’t', async () => {
  const end = jest.fn();
  await beginVoice(end);
  audioPlayer.events.emit('otherTab', { isAsleep: true });
  expect(end).not.toHaveBeenCalled();
  audioPlayer.events.emit('otherTab', { isAsleep: false });
  expect(end).toHaveBeenCalledTimes(1);
});

test('a voice message ends the listening time of what it silences', async () => {
  void playAndResume(constructTrack({ id: 'music', url: 'https://a/1' }));
  await jest.advanceTimersByTimeAsync(1000);
  expect(await getTrackedStates(() => beginVoice(jest.fn()))).toEqual(['Paused']);
});
