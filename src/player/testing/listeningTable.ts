/*
 * Checks which listening-time states are tracked when playback is paused, stopped, fails or is
 * replaced. Most tests first bring the player into a situation, then hand an action to
 * `getTrackedStates` and compare the states it returns.
 */
import { CDSStreamTypeEnum } from '@/api/model';
import { pause, playTeaser, stop } from '@/player/playing/facade';
import { PlaybackService } from '@/player/playing/service';
import { PlayerState$ } from '@/player/subjects';
import { audio, document, pass, play, player } from './playbackSetup';
import { getTrackedStates } from './trackedStates';

test('a restarted service hears each event once', async () => {
  await PlaybackService();
  // A listener left over from the first call would make 'Paused' appear twice below.
  await PlaybackService();
  await play(audio('a'));
  const states = await getTrackedStates(() => {
    player.events.emit('remotePause', undefined);
    return pass(50);
  });
  expect(states).toEqual(['Paused']);
});

test.each([
  ['a pause', pause, 'Paused'],
  ['a stop', stop, 'Stopped'],
])('%s ends the listening time, but only while something plays', async (_title, end, state) => {
  await play(audio('a'));
  const states = await getTrackedStates(async () => {
    await end();
    await pass(50);
    // Nothing plays any more at this second call, so it must add no state.
    await end();
  });
  expect(states).toEqual([state]);
});

test('a fault pauses the listening time until the radio comes back', async () => {
  await play({ ...audio('radio'), streamType: CDSStreamTypeEnum.Live });
  const states = await getTrackedStates(() => {
    player.runOut();
    return pass(20_000);
  });
  expect(PlayerState$.value.isPlaying).toBe(true);
  expect(states).toEqual(['Paused', 'Resumed']);
});

test('a start from the lock screen that fails again isn’t listening time', async () => {
  const track = audio('gone');
  player.media.set(track.url, { fails: true });
  await play(track);
  const states = await getTrackedStates(() => {
    player.events.emit('remotePlay', undefined);
    return pass(30_000);
  });
  // The failed start may be tracked in between; what counts is that the time doesn't stay running.
  expect(states.at(-1)).toBe('Paused');
});

test('an audio that still loads is no listening time once another one was chosen in vain', async () => {
  const slow = audio('slow');
  player.media.set(slow.url, { loadMs: 2000 });
  const states = await getTrackedStates(async () => {
    await play(slow);
    // `slow` needs 2000 ms and `play` passes 200, so 'Started' is tracked before any sound. This
    // choice can't start, but must still end that time.
    await playTeaser(document('x', ''));
    await pass(5000);
  });
  expect(states).toEqual(['Started', 'Stopped']);
});
