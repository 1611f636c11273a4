import type { LockScreen } from './lockScreen';
import type { PhonePlayer } from './phonePlayer';
import { createQueuePlayer } from './queuePlayer';
import type { AudioPlayer } from './types';

/** A track that follows at once takes the lock screen over; letting go between stops the service. */
const RELEASE_MS = 1500;

/** The phone's player as the app knows it. */
export const createPhoneAudio = (
  player: PhonePlayer,
  lockScreen: LockScreen,
  claimSound: () => Promise<void>,
): AudioPlayer => {
  const queue = createQueuePlayer(player);
  let release: ReturnType<typeof setTimeout> | undefined;

  const updateLockScreen = (): void => {
    clearTimeout(release);
    const track = player.getTrack();
    if (track) lockScreen.update(track);
    else release = setTimeout(lockScreen.clear, RELEASE_MS);
  };

  return {
    ...queue,
    setup: async () => {
      await claimSound();
      await queue.setup();
    },
    add: async (tracks) => {
      await queue.add(tracks);
      updateLockScreen();
    },
    reset: async () => {
      await queue.reset();
      updateLockScreen();
    },
    updateMetadata: async (index, metadata) => {
      await queue.updateMetadata(index, metadata);
      updateLockScreen();
    },
    play: () => {
      const track = player.getTrack();
      if (track) lockScreen.show(track);
      void claimSound();
      return queue.play();
    },
    leave: () => {
      if (!player.isWanted()) lockScreen.clear();
    },
  };
};
