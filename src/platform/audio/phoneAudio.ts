import type { LockScreen } from './lockScreen';
import type { PhonePlayer } from './phonePlayer';
import { toAudioPlayer } from './toAudioPlayer';
import type { AudioPlayer } from './types';

/** Removing the controls stops Android's service, so it waits for a track that may follow. */
const RELEASE_MS = 1500;

/** Combines the phone's player with the controls on the lock screen. */
export const createPhoneAudio = (
  player: PhonePlayer,
  lockScreen: LockScreen,
  claimSound: () => Promise<void>,
  setSleepTime: (time: number) => void,
): AudioPlayer => {
  const base = toAudioPlayer(player);
  let release: ReturnType<typeof setTimeout> | undefined;

  const updateLockScreen = (): void => {
    clearTimeout(release);
    const track = player.getTrack();
    if (track) lockScreen.update(track);
    else release = setTimeout(lockScreen.clear, RELEASE_MS);
  };

  return {
    ...base,
    setup: async () => {
      // The app's start doesn't wait: the phone's sound can be busy, for example with a call.
      void claimSound();
      await base.setup();
    },
    add: async (track) => {
      await base.add(track);
      updateLockScreen();
    },
    reset: async () => {
      await base.reset();
      updateLockScreen();
    },
    updateMetadata: async (metadata) => {
      await base.updateMetadata(metadata);
      updateLockScreen();
    },
    play: () => {
      const track = player.getTrack();
      if (track) lockScreen.show(track);
      void claimSound();
      return base.play();
    },
    sleepAt: (time) => {
      player.sleepAt(time);
      setSleepTime(time);
    },
    leave: () => {
      if (!player.isWanted()) lockScreen.clear();
    },
  };
};
