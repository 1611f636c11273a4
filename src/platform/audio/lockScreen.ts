import type { AudioPlayer as ExpoPlayer } from 'expo-audio';
import type { AudioTrack } from './types';

export type NativeControls = Pick<
  ExpoPlayer,
  'setActiveForLockScreen' | 'updateLockScreenMetadata' | 'clearLockScreenControls'
>;

export interface LockScreen {
  show(track: AudioTrack): void;
  /** Updates the controls only if they are visible: a track appears there when it first plays. */
  update(track: AudioTrack): void;
  clear(): void;
}

/** For an address like "//host/picture.jpg", Android would throw, and the audio couldn't play. */
const toPicture = (address: AudioTrack['artwork']): string | undefined =>
  address && /^(https?|file):/i.test(address) ? address : undefined;

/** Controls on lock screen and notification. They are only rebuilt when necessary. */
export const createLockScreen = (native: NativeControls, isIos: boolean): LockScreen => {
  /** Whether the visible controls are for a live stream; null if there are none. */
  let builtFor: boolean | null = null;
  // Without a text, iOS keeps the previous one. For an empty text, Android shows "is running".
  const missing = isIos ? '' : undefined;

  const draw = (track: AudioTrack): void => {
    const metadata = {
      title: track.title || missing,
      artist: track.artist || missing,
      albumTitle: track.album || missing,
      artworkUrl: toPicture(track.artwork),
    };
    const isLive = Boolean(track.isLiveStream || track.isEndless);
    if (isLive === builtFor) {
      native.updateLockScreenMetadata(metadata);
      return;
    }
    builtFor = isLive;
    native.setActiveForLockScreen(true, metadata, {
      isLiveStream: isLive,
      showSeekForward: !isLive,
      showSeekBackward: !isLive,
    });
  };

  return {
    show: (track) => {
      // An iPhone's video player takes the controls away when it closes.
      if (isIos) builtFor = null;
      draw(track);
    },
    update: (track) => {
      if (builtFor !== null) draw(track);
    },
    clear: () => {
      // On iOS the controls stay, so that the listener can start the last track again from there.
      if (isIos || builtFor === null) return;
      builtFor = null;
      native.clearLockScreenControls();
    },
  };
};
