/*
 * Decides which remote buttons the player offers for a stream type. The lists are fixed when the
 * module loads, depending on the platform, and `switchConfigCapabilities` sends the matching one
 * along with the default options.
 */
import { voidPromise } from '@radio/toolkit';
import { CDSStreamTypeEnum } from '@/api/model';
import { audioPlayer } from '@/platform/audio';
import type { AudioCapability, AudioUpdateOptions } from '@/platform/audio/types';
import { deviceFacts } from '@/platform/deviceFacts';

export const trackPlayerDefaultUpdateOptions: AudioUpdateOptions = {
  progressUpdateEventInterval: 2,
};

const isIos = deviceFacts.os === 'ios';

export const streamingConfigCapabilities: AudioCapability[] = isIos
  ? ['play', 'stop', 'pause']
  : ['play', 'pause'];
export const loopConfigCapabilities: AudioCapability[] = isIos
  ? ['play', 'stop']
  : ['play', 'pause'];
/**
 * Jumping and seeking are offered only here, the same on both platforms.
 */
export const onDemandConfigCapabilities: AudioCapability[] = [
  'pause',
  'play',
  'jumpForward',
  'jumpBackward',
  'seekTo',
];

const capabilitiesByStreamType: Partial<Record<CDSStreamTypeEnum, AudioCapability[]>> = {
  [CDSStreamTypeEnum.Live]: streamingConfigCapabilities,
  [CDSStreamTypeEnum.Loop]: loopConfigCapabilities,
  [CDSStreamTypeEnum.Ondemand]: onDemandConfigCapabilities,
};

/** Shows only the buttons that fit the track on the lock screen and in the notification. */
export const switchConfigCapabilities = (
  streamType: CDSStreamTypeEnum = CDSStreamTypeEnum.Ondemand,
): void => {
  const capabilities = capabilitiesByStreamType[streamType];
  // The update isn't awaited, so the player may still show the earlier buttons when this function
  // returns.
  voidPromise(
    audioPlayer.updateOptions({
      ...trackPlayerDefaultUpdateOptions,
      capabilities,
    }),
  );
};
