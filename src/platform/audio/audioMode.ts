import { type AudioMode, setAudioModeAsync } from 'expo-audio';

/** iOS resets every missing field to its default, so the mode is always complete. */
const playbackMode: AudioMode = {
  playsInSilentMode: true,
  shouldPlayInBackground: true,
  // Any other value removes the controls from the lock screen.
  interruptionMode: 'doNotMix',
  allowsRecording: false,
  allowsBackgroundRecording: false,
  shouldRouteThroughEarpiece: false,
};

let takes = 0;
let isSet = false;

const apply = async (): Promise<void> => {
  isSet = true;
  try {
    await setAudioModeAsync({ ...playbackMode, allowsRecording: takes > 0 });
  } catch (error) {
    // The next start of playback tries again.
    isSet = false;
    throw error;
  }
};

/**
 * The phone has one audio mode for the whole app. Players and recorders set it here, so that they
 * don't overwrite each other's mode.
 */
export const audioMode = {
  /** Call before each start, as a video may have changed the mode. Never rejects. */
  forPlayback: async (): Promise<void> => {
    if (!isSet) await apply().catch(() => undefined);
  },

  /** The system's video player changes the mode, so it must be set again afterwards. */
  forVideo: (): void => {
    isSet = false;
  },

  /**
   * Call before creating a recorder. Resolves to a function that restores the playback mode. Call
   * that after the recording, because until then iOS plays through the earpiece. It never rejects:
   * the recording must not be lost if the phone refuses the mode, for example during a call.
   */
  forRecording: async (): Promise<() => Promise<void>> => {
    takes += 1;
    let isOver = false;
    const end = async (): Promise<void> => {
      if (isOver) return;
      isOver = true;
      takes -= 1;
      await apply().catch(() => undefined);
    };
    try {
      await apply();
    } catch (error) {
      await end();
      throw error;
    }
    return end;
  },
};
