/*
 * Lets PhonePlayer and the lock screen share one native player, so that the controls belong to the
 * sound that the app commands.
 */
import { AudioModule, createAudioPlayer } from 'expo-audio';
import { Platform } from 'react-native';
import { audioMode } from './audioMode';
import { createLockScreen } from './lockScreen';
import { createPhoneAudio } from './phoneAudio';
import { PhonePlayer } from './phonePlayer';
import type { AudioPlayer } from './types';

const isIos = Platform.OS === 'ios';
/**
 * It starts empty; PhonePlayer replaces its source for each track. The interval is in
 * milliseconds.
 */
const native = createAudioPlayer(null, { updateInterval: 1000, keepAudioSessionActive: true });

/** Missing without `patches/`; then the app's own timer must do. */
const sleeper = AudioModule as unknown as { setSleepTime?: (time: number) => void };

export const audioPlayer: AudioPlayer = createPhoneAudio(
  new PhonePlayer(native, isIos),
  createLockScreen(native, isIos),
  audioMode.forPlayback,
  (time) => sleeper.setSleepTime?.(time),
);
