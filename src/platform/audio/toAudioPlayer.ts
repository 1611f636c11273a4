/*
 * Wraps a `PlayerCore`, whose values are read directly, in the promise-based `AudioPlayer`
 * interface. The core holds the track and the playback state; the only thing kept here is the
 * service, which must be registered before `setup` runs it.
 */
import type { PlayerCore } from './playerCore';
import type { AudioPlayer } from './types';

/** What is the same on every device of the player that the app uses. */
export const toAudioPlayer = (core: PlayerCore): AudioPlayer => {
  let service: (() => Promise<void> | void) | undefined;

  return {
    registerPlaybackService: (next) => {
      service = next;
    },
    setup: async () => {
      await service?.();
    },
    prepareStreams: async () => undefined,
    updateOptions: async ({ progressUpdateEventInterval }) => {
      // A missing interval, or 0, leaves the core's present one in place.
      if (progressUpdateEventInterval) core.setProgressInterval(progressUpdateEventInterval);
    },
    setRepeatMode: async (mode) => core.setLoop(mode === 'track'),

    add: async (track) => core.add(track),
    reset: async () => core.reset(),
    getTrack: async () => core.getTrack(),
    updateMetadata: async (metadata) => {
      const track = core.getTrack();
      // Fields that `metadata` lacks keep their values, and without a track nothing happens.
      if (track) core.replaceTrack({ ...track, ...metadata });
    },

    play: () => core.play(),
    pause: async () => core.pause(),
    stop: async () => core.stop(),
    seekTo: (seconds) => core.seekTo(seconds),
    getProgress: async () => core.getProgress(),
    getState: async () => core.getState(),
    sleepAt: () => undefined,
    leave: () => undefined,

    on: (name, listener) => core.on(name, listener),
  };
};
