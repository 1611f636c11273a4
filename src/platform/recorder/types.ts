import type { PermissionState } from '../permissions/types';

/** A running recording. The microphone is on until `stop` or `discard` resolves or rejects. */
export interface Take {
  /** Ends the recording and writes the file. */
  stop(): Promise<void>;
  discard(): Promise<void>;
}

export interface Recorder {
  getPermission(): Promise<PermissionState>;
  requestPermission(): Promise<PermissionState>;
  /**
   * Resolves when the recording has started. The file at `path` exists after `stop`. Calls `onLost`
   * when the microphone is taken away: unplugged, no longer allowed, or needed for a phone call.
   */
  start(path: string, onLost: () => void): Promise<Take>;
}
