import type { AudioPlayer as ExpoPlayer } from 'expo-audio';
import type { AudioTrack } from './types';

export type NativeControls = Pick<
  ExpoPlayer,
  'setActiveForLockScreen' | 'updateLockScreenMetadata' | 'clearLockScreenControls'
>;

export interface LockScreen {
  show(track: AudioTrack): void;
  /** Replaces what is shown, if anything is: a track that was never started isn't shown at all. */
  update(track: AudioTrack): void;
  clear(): void;
}

/** What lock screen and notification show. The system builds the controls anew each time it is asked. */
export const createLockScreen = (native: NativeControls, isIos: boolean): LockScreen => {
  /** The kind of track that the controls were built for. */
  let builtFor: boolean | null = null;
  // An iPhone keeps the text before where it gets none; Android writes "is running" for an empty one.
  const missing = isIos ? '' : undefined;

  const show = (track: AudioTrack): void => {
    const metadata = {
      title: track.title || missing,
      artist: track.artist || missing,
      albumTitle: track.album || missing,
      artworkUrl: track.artwork || undefined,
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
    show,
    update: (track) => {
      if (builtFor !== null) show(track);
    },
    clear: () => {
      // An iPhone's stay as long as the app: pressing play there brings back what was heard last.
      if (isIos || builtFor === null) return;
      builtFor = null;
      native.clearLockScreenControls();
    },
  };
};
