import { putBlob } from '../files/database';
import type { PermissionState } from '../permissions/types';
import { simulated } from '../shared/simulation';
import type { Recorder, Take } from './types';

/** Formats that phones can play come first. */
const FORMATS = ['audio/mp4;codecs=mp4a.40.2', 'audio/mp4', 'audio/webm;codecs=opus'];

/** Some browsers allow the microphone only for this page, but still report the state "prompt". */
let isAllowed = false;

const states: Record<string, PermissionState> = {
  granted: 'granted',
  prompt: 'denied',
  denied: 'blocked',
};

const hasMicrophone = async (): Promise<boolean> => {
  // `mediaDevices` is missing on pages without HTTPS.
  const devices = await (navigator.mediaDevices as MediaDevices | undefined)?.enumerateDevices();
  return devices?.some(({ kind }) => kind === 'audioinput') ?? false;
};

const askBrowser = async (): Promise<PermissionState> => {
  try {
    const { state } = await navigator.permissions.query({ name: 'microphone' });
    return states[state] ?? 'denied';
  } catch {
    // Not every browser reports this permission.
    return 'denied';
  }
};

const getPermission = async (): Promise<PermissionState> => {
  const chosen = simulated.permission('microphone');
  if (chosen) return chosen;
  if (!(await hasMicrophone())) return 'unavailable';
  const state = await askBrowser();
  // The listener may have withdrawn it since.
  return isAllowed && state !== 'blocked' ? 'granted' : state;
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

const record = (stream: MediaStream, path: string, onLost: () => void): Take => {
  const mimeType = FORMATS.find((format) => MediaRecorder.isTypeSupported(format));
  const recorder = new MediaRecorder(stream, { mimeType, audioBitsPerSecond: 128_000 });
  const chunks: Blob[] = [];
  recorder.addEventListener('dataavailable', ({ data }) => chunks.push(data));
  const ended = new Promise((resolve) => recorder.addEventListener('stop', resolve));
  // Browsers report only what the app itself hasn't ended.
  stream.getTracks().forEach((track) => track.addEventListener('ended', onLost));
  const end = async (): Promise<void> => {
    // If the microphone was unplugged, the recording ends by itself, but its sound may still come.
    if (recorder.state !== 'inactive') recorder.stop();
    await ended;
    switchOff(stream);
  };
  recorder.start();
  return {
    stop: async () => {
      await end();
      // The file name has the phones' extension, so the real format is stored as the blob's type.
      await putBlob(path, new Blob(chunks, { type: recorder.mimeType }));
    },
    discard: end,
  };
};

export const recorder: Recorder = {
  getPermission,
  requestPermission,
  start: async (path, onLost) => {
    const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
    try {
      return record(stream, path, onLost);
    } catch (error) {
      switchOff(stream);
      throw error;
    }
  },
};
