/*
 * Offers a `PlayerCore` through the interface of a queue that holds one track at most. The core
 * keeps the track and the playback state; only the service is kept here, and it must be registered
 * before `setup`, which runs it. Index 0 means the current track, and other indexes find nothing.
 */
import type { PlayerCore } from './playerCore';
import type { AudioPlayer, AudioTrack } from './types';

/** The player that the app uses on every device: a queue with a single track. */
export const createQueuePlayer = (core: PlayerCore): AudioPlayer => {
  let service: (() => Promise<void> | void) | undefined;

  const queue = (): AudioTrack[] => {
    const track = core.getTrack();
    return track ? [track] : [];
  };

  return {
    registerPlaybackService: (next) => {
      service = next;
    },
    setup: async () => {
      await service?.();
    },
    prepareStreams: async () => undefined,
    updateOptions: async ({ progressUpdateEventInterval }) => {
      if (progressUpdateEventInterval) core.setProgressInterval(progressUpdateEventInterval);
    },
    setRepeatMode: async (mode) => core.setLoop(mode === 'track'),

    getQueue: async () => queue(),
    // Of several tracks only the last reaches the core; an empty list leaves the current one
    // untouched.
    add: async (tracks) => {
      const track = tracks.at(-1);
      if (track) core.add(track);
    },
    reset: async () => core.reset(),
    getActiveTrackIndex: async () => (core.getTrack() ? 0 : undefined),
    getTrack: async (index) => queue()[index],
    // Exchanges the track's data without loading the audio again.
    updateMetadata: async (index, metadata) => {
      const track = queue()[index];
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
