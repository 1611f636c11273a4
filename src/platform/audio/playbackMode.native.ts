import type { AudioMode } from 'expo-audio';

/** How the app sounds beside others. The system takes the settings as a whole. */
export const playbackMode: Partial<AudioMode> = {
  playsInSilentMode: true,
  shouldPlayInBackground: true,
  // Anything else takes the controls off the lock screen.
  interruptionMode: 'doNotMix',
};
