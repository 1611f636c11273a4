import { audioPlayer } from '@/platform/audio';
import { type AudioSetupOptions, SETUP_REFUSED_IN_BACKGROUND } from '@/platform/audio/types';
import { command } from './playerCommands';
import { streamingConfigCapabilities, trackPlayerDefaultUpdateOptions } from './playerOptions';
import { getNewestRequest, runRequest } from './playRequest';
import { halt, loadTrack } from './playSteps';
import { isBlocked } from './startRule';
import { publishTrack } from './subjects';
import type { PlayerTrack } from './types';

const wait = (milliseconds: number): Promise<void> =>
  new Promise((resolve) => setTimeout(resolve, milliseconds));

/** Android refuses an app in the background; it is asked again until the app is in front. */
export const setupTrackPlayer = async (options: AudioSetupOptions): Promise<void> => {
  for (;;) {
    try {
      await audioPlayer.setup(options);
      return;
    } catch (error) {
      const { code } = error as { code?: unknown };
      if (code !== SETUP_REFUSED_IN_BACKGROUND) return;
      await wait(1);
    }
  }
};

export const initTrackPlayer = async (): Promise<void> => {
  await setupTrackPlayer({ autoHandleInterruptions: true });
  await audioPlayer.updateOptions({
    ...trackPlayerDefaultUpdateOptions,
    capabilities: streamingConfigCapabilities,
    compactCapabilities: streamingConfigCapabilities,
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
