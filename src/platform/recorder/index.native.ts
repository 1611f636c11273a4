/*
 * Records a take with Expo's native recorder and stores it at the caller's path. `start` switches
 * the audio mode to recording, creates and starts the recorder, and returns a take that has to be
 * finished with either `stop` or `discard`. Both go through `end`, which releases the recorder and
 * gives the audio mode back.
 */
import {
  AudioModule,
  AudioQuality,
  getRecordingPermissionsAsync,
  IOSOutputFormat,
  requestRecordingPermissionsAsync,
} from 'expo-audio';
import { Platform } from 'react-native';
import { audioMode } from '../audio/audioMode';
import { files } from '../files';
import { fromExpo } from '../permissions/fromExpo';
import type { Recorder, Take } from './types';

const isIos = Platform.OS === 'ios';

/** The native recorder expects flat options, without the library's section for each system. */
const options = {
  extension: '.m4a',
  sampleRate: 44_100,
  numberOfChannels: 2,
  bitRate: 128_000,
  ...(isIos
    ? { outputFormat: IOSOutputFormat.MPEG4AAC, audioQuality: AudioQuality.MEDIUM }
    : { outputFormat: 'mpeg4', audioEncoder: 'aac' }),
};

/**
 * The audio mode has already been switched at this point, and without a recorder `end` can't run,
 * so a failure has to give the mode back here.
 */
const makeRecorder = async (giveBack: () => Promise<void>) => {
  try {
    return new AudioModule.AudioRecorder(options);
  } catch (error) {
    await giveBack();
    throw error;
  }
};

const CHECK_MS = 500;

/**
 * `onLost` only reports. The caller still has to end the take, and may be told again at every
 * check until then.
 */
const start = async (path: string, onLost: () => void): Promise<Take> => {
  const giveBack = await audioMode.forRecording();
  const recorder = await makeRecorder(giveBack);
  let check: ReturnType<typeof setInterval> | undefined;
  const end = async (): Promise<string | null> => {
    // Stopping also makes `isRecording` false, so the check has to end first, or it would report a
    // loss that the app itself caused. If the start failed before the check was set, this does
    // nothing.
    clearInterval(check);
    try {
      // Android only returns the file's address if the recording isn't empty.
      const answer = (await recorder.stop()) as unknown as { url?: string } | undefined;
      // Null means that nothing was recorded. On iOS the answer isn't consulted, and the
      // recorder's own address is used.
      return isIos || answer?.url ? recorder.uri : null;
    } finally {
      // Runs even if stopping fails. Otherwise the recorder would stay allocated and the audio
      // mode would remain set to recording.
      recorder.release();
      await giveBack();
    }
  };
  try {
    await recorder.prepareToRecordAsync();
    recorder.record();
    // A ringing call or alarm takes the microphone away on iPhones, and the library doesn't tell.
    check = setInterval(() => {
      if (!recorder.isRecording) onLost();
    }, CHECK_MS);
  } catch (error) {
    // An error while cleaning up is ignored, so that the caller learns why the start failed.
    await end().catch(() => undefined);
    throw error;
  }
  return {
    stop: async () => {
      // The recording is copied before it is removed, so if the copy fails, the original file
      // still exists. An empty take rejects before any file is touched.
      const recorded = await end();
      if (!recorded) throw new Error('The recording is missing');
      await files.copy(recorded, path);
      await files.remove(recorded);
    },
    discard: async () => {
      // An empty take leaves nothing to remove, and here that isn't an error.
      const recorded = await end();
      if (recorded) await files.remove(recorded);
    },
  };
};

export const recorder: Recorder = {
  getPermission: async () => fromExpo(await getRecordingPermissionsAsync()),
  requestPermission: async () => fromExpo(await requestRecordingPermissionsAsync()),
  start,
};
