import type { PermissionState } from '../permissions/types';

/** The microphone is on from its start until `stop` or `discard` settles, whatever they come to. */
export interface Take {
  /** Writes the file. */
  stop(): Promise<void>;
  discard(): Promise<void>;
}

export interface Recorder {
  getPermission(): Promise<PermissionState>;
  requestPermission(): Promise<PermissionState>;
  /** Resolves when the microphone listens. `path` names the file, which exists after `stop`. */
  start(path: string): Promise<Take>;
}
