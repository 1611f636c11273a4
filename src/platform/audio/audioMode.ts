import { type AudioMode, setAudioModeAsync } from 'expo-audio';

/** What is left out is set back by an iPhone: a mode is always sent as a whole. */
const playbackMode: AudioMode = {
  playsInSilentMode: true,
  shouldPlayInBackground: true,
  // Anything else takes the controls off the lock screen.
  interruptionMode: 'doNotMix',
  allowsRecording: false,
  allowsBackgroundRecording: false,
  shouldRouteThroughEarpiece: false,
};

let takes = 0;
let isSet = false;

const apply = async (): Promise<void> => {
  isSet = true;
  await setAudioModeAsync({ ...playbackMode, allowsRecording: takes > 0 });
};

/**
 * How the phone treats the app's sound is one setting for the whole app. Whoever makes or takes
 * sound agrees on it here.
 */
export const audioMode = {
  /** Before each start: a video may have changed it. A phone that refuses plays all the same. */
  forPlayback: async (): Promise<void> => {
    if (isSet) return;
    try {
      await apply();
    } catch {
      // The next start tries again.
      isSet = false;
    }
  },

  /** The system's video player sets a mode of its own. */
  forVideo: (): void => {
    isSet = false;
  },

  /**
   * Before a take, and before its recorder is made. The function it resolves to ends the take and
   * gives playback its mode back; an iPhone plays through the earpiece until then.
   */
  forRecording: async (): Promise<() => Promise<void>> => {
    takes += 1;
    let isOver = false;
    const end = async (): Promise<void> => {
      if (isOver) return;
      isOver = true;
      takes -= 1;
      await apply();
    };
    try {
      await apply();
    } catch (error) {
      await end().catch(() => undefined);
      throw error;
    }
    return end;
  },
};
