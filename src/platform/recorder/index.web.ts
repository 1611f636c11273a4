import { putBlob } from '../files/database';
import type { PermissionState } from '../permissions/types';
import { simulated } from '../shared/simulation';
import type { Recorder, Take } from './types';

/** What phones play comes first. */
const FORMATS = ['audio/mp4;codecs=mp4a.40.2', 'audio/mp4', 'audio/webm;codecs=opus'];

/** Some browsers allow the microphone for this page only, and go on saying that they'd ask. */
let isAllowed = false;

const states: Record<string, PermissionState> = {
  granted: 'granted',
  prompt: 'denied',
  denied: 'blocked',
};

const hasMicrophone = async (): Promise<boolean> => {
  // Missing on pages that aren't served securely.
  const devices = await (navigator.mediaDevices as MediaDevices | undefined)?.enumerateDevices();
  return devices?.some(({ kind }) => kind === 'audioinput') ?? false;
};

const askBrowser = async (): Promise<PermissionState> => {
  try {
    const { state } = await navigator.permissions.query({ name: 'microphone' });
    return states[state] ?? 'denied';
  } catch {
    // Not every browser tells.
    return 'denied';
  }
};

const getPermission = async (): Promise<PermissionState> => {
  const chosen = simulated.permission('microphone');
  if (chosen) return chosen;
  if (!(await hasMicrophone())) return 'unavailable';
  return isAllowed ? 'granted' : askBrowser();
};

const switchOff = (stream: MediaStream): void =>
  stream.getTracks().forEach((track) => track.stop());

const requestPermission = async (): Promise<PermissionState> => {
  const chosen = simulated.permission('microphone');
  if (chosen) return chosen;
  try {
    switchOff(await navigator.mediaDevices.getUserMedia({ audio: true }));
    isAllowed = true;
    return 'granted';
  } catch {
    return getPermission();
  }
};

const record = (stream: MediaStream, path: string): Take => {
  const mimeType = FORMATS.find((format) => MediaRecorder.isTypeSupported(format));
  const recorder = new MediaRecorder(stream, { mimeType, audioBitsPerSecond: 128_000 });
  const chunks: Blob[] = [];
  recorder.addEventListener('dataavailable', ({ data }) => chunks.push(data));
  const end = async (): Promise<void> => {
    const ended = new Promise((resolve) => recorder.addEventListener('stop', resolve));
    // A microphone that was pulled out has ended the take already.
    if (recorder.state !== 'inactive') {
      recorder.stop();
      await ended;
    }
    switchOff(stream);
  };
  recorder.start();
  return {
    stop: async () => {
      await end();
      // The name says what phones record; the file itself knows what it really is.
      await putBlob(path, new Blob(chunks, { type: recorder.mimeType }));
    },
    discard: end,
  };
};

export const recorder: Recorder = {
  getPermission,
  requestPermission,
  start: async (path) => {
    const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
    try {
      return record(stream, path);
    } catch (error) {
      switchOff(stream);
      throw error;
    }
  },
};
