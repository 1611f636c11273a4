import {
  AudioModule,
  AudioQuality,
  getRecordingPermissionsAsync,
  IOSOutputFormat,
  type RecordingOptions,
  requestRecordingPermissionsAsync,
  setAudioModeAsync,
} from 'expo-audio';
import { playbackMode } from '../audio/playbackMode';
import { files } from '../files';
import { fromExpo } from '../permissions/fromExpo';
import type { Recorder, Take } from './types';

const options: RecordingOptions = {
  extension: '.m4a',
  sampleRate: 44_100,
  numberOfChannels: 2,
  bitRate: 128_000,
  android: { outputFormat: 'mpeg4', audioEncoder: 'aac' },
  ios: { outputFormat: IOSOutputFormat.MPEG4AAC, audioQuality: AudioQuality.MEDIUM },
  web: {},
};

const start = async (path: string): Promise<Take> => {
  // While an iPhone may record, it plays through the earpiece: only for as long as needed.
  await setAudioModeAsync({ ...playbackMode, allowsRecording: true });
  const recorder = new AudioModule.AudioRecorder(options);
  const end = async (): Promise<string | null> => {
    try {
      await recorder.stop();
      return recorder.uri;
    } finally {
      recorder.release();
      await setAudioModeAsync({ ...playbackMode, allowsRecording: false });
    }
  };
  try {
    await recorder.prepareToRecordAsync();
    recorder.record();
  } catch (error) {
    await end().catch(() => undefined);
    throw error;
  }
  return {
    stop: async () => {
      const recorded = await end();
      if (!recorded) throw new Error('The recording is missing');
      await files.copy(recorded, path);
      await files.remove(recorded);
    },
    discard: async () => {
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
