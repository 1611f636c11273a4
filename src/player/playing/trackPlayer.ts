import { audioPlayer } from '@/platform/audio';
import { publishTrack } from '@/player/subjects';
import type { PlayerTrack } from '@/player/types';
import { command } from './playerCommands';
import { streamingConfigCapabilities, trackPlayerDefaultUpdateOptions } from './playerOptions';
import { getNewestRequest, runRequest } from './playRequest';
import { halt, loadTrack } from './playSteps';
import { isBlocked } from './startRule';

/** Ignores errors, so that the app always starts. */
export const setupTrackPlayer = (): Promise<void> => audioPlayer.setup().catch(() => undefined);

export const initTrackPlayer = async (): Promise<void> => {
  await setupTrackPlayer();
  await audioPlayer.updateOptions({
    ...trackPlayerDefaultUpdateOptions,
    capabilities: streamingConfigCapabilities,
  });
  // Also fails on a device without a working player, and start-up then says so.
  await audioPlayer.setRepeatMode('off');
};

export const pauseTrackPlayer = (): Promise<void> =>
  runRequest((request) => halt('pause', request));

export const stopTrackPlayer = (): Promise<void> => runRequest((request) => halt('stop', request));

export const resetTrackPlayer = (): Promise<void> =>
  runRequest((request) => halt('reset', request));

/**
 * Loads a track at a position and leaves it paused, unless a newer request begins. If "only on
 * Wi-Fi" blocks the track, it is only shown, and the next start loads it.
 */
export const cueTrack = async (track: PlayerTrack, position = 0): Promise<void> => {
  if (isBlocked(track)) {
    publishTrack(track);
    return;
  }
  const request = getNewestRequest();
  if (await loadTrack(track, position, request)) await command('pause');
};
