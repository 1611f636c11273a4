import { audioPlayer } from '@/platform/audio';
import { command } from './playerCommands';
import { streamingConfigCapabilities, trackPlayerDefaultUpdateOptions } from './playerOptions';
import { getNewestRequest, runRequest } from './playRequest';
import { halt, loadTrack } from './playSteps';
import { isBlocked } from './startRule';
import { publishTrack } from './subjects';
import type { PlayerTrack } from './types';

/** Whatever the device refuses, the app starts, and asks for it again when something plays. */
export const setupTrackPlayer = (): Promise<void> => audioPlayer.setup().catch(() => undefined);

export const initTrackPlayer = async (): Promise<void> => {
  await setupTrackPlayer();
  await audioPlayer.updateOptions({
    ...trackPlayerDefaultUpdateOptions,
    capabilities: streamingConfigCapabilities,
  });
  await audioPlayer.setRepeatMode('off');
};

export const pauseTrackPlayer = (): Promise<void> =>
  runRequest((request) => halt('pause', request));

export const stopTrackPlayer = (): Promise<void> => runRequest((request) => halt('stop', request));

export const resetTrackPlayer = (): Promise<void> =>
  runRequest((request) => halt('reset', request));

/**
 * Cues a track at its place and leaves it paused, unless the listener asks for something else. One
 * that may not load now is only shown: the next start fetches it.
 */
export const cueTrack = async (track: PlayerTrack, position = 0): Promise<void> => {
  if (isBlocked(track)) {
    publishTrack(track);
    return;
  }
  const request = getNewestRequest();
  const loaded = await loadTrack(track, position, request);
  if ((await loaded?.isReady) && request.isCurrent()) await command('pause');
};
