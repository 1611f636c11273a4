import type { PermissionState } from '../permissions/types';

export type MediaType = 'photo' | 'video';
export type MediaSource = 'camera' | 'library';

export interface PickedAsset {
  /** "file:///…" */
  uri: string;
  fileName?: string;
  /** Its MIME type. */
  type?: string;
  /** The picture's data; only for photos. */
  base64?: string;
  /** True if a photo has other content than its name promises. Phones offer only real photos. */
  isUnreadable?: boolean;
}

/** Also reports errors and cancellation, because the picker never rejects. */
export interface PickerResponse {
  didCancel: boolean;
  assets: PickedAsset[];
  /** "permission", or the system's own error code. */
  errorCode?: string;
  /** For the listener. */
  errorMessage?: string;
}

export interface CroppedPicture {
  /** A temporary file; `clean` deletes it. */
  path: string;
}

export interface MediaPicker {
  getPermission(source: MediaSource): Promise<PermissionState>;
  /** Asks the listener, and resolves with the answer. */
  requestPermission(source: MediaSource): Promise<PermissionState>;
  takeMedia(type: MediaType): Promise<PickerResponse>;
  chooseMedia(type: MediaType): Promise<PickerResponse>;
  /**
   * Android may end the app while the camera is open. This is the photo that was taken there, if
   * any; only the first call gets it. A film is only saved in the phone's library.
   */
  takeLostPhoto(): Promise<PickerResponse>;
  /**
   * A portrait, cropped to a square of 300 pixels; the app shows it as a circle. Rejects with an
   * error with a `code`, which is "E_PICKER_CANCELLED" if the listener cancels.
   */
  pickPortrait(from: MediaSource): Promise<CroppedPicture>;
  /** Deletes the picker's temporary files. */
  clean(): Promise<void>;
}
