import type { PermissionState } from '../permissions/types';

export type MediaType = 'photo' | 'video';
export type MediaSource = 'camera' | 'library';

export interface PickedAsset {
  /** "file:///…" */
  uri: string;
  fileName?: string;
  fileSize?: number;
  width?: number;
  height?: number;
  /** Its MIME type. */
  type?: string;
  /** The picture itself; only of photos. */
  base64?: string;
}

/** What came of a choice; a picker never rejects. */
export interface PickerResponse {
  didCancel: boolean;
  assets: PickedAsset[];
  /** "permission", or the system's own word. */
  errorCode?: string;
  errorMessage?: string;
}

export interface CroppedPicture {
  /** A temporary file of the picker's. */
  path: string;
}

/** How the crop screen looks and what it says. */
export interface CropperLook {
  title: string;
  loading: string;
  choose: string;
  cancel: string;
  toolbarColor: string;
  toolbarWidgetColor: string;
  activeWidgetColor: string;
  statusBarColor: string;
}

export interface MediaPicker {
  getPermission(source: MediaSource): Promise<PermissionState>;
  /** Asks the listener, and resolves with what they decided. */
  requestPermission(source: MediaSource): Promise<PermissionState>;
  takeMedia(type: MediaType): Promise<PickerResponse>;
  chooseMedia(type: MediaType): Promise<PickerResponse>;
  /**
   * A portrait, cut to a square of 300 pixels that is shown round. Rejects with an error whose
   * `code` tells why; "E_PICKER_CANCELLED" when the listener thought better of it.
   */
  pickPortrait(from: MediaSource, look: CropperLook): Promise<CroppedPicture>;
  /** Deletes the picker's temporary files. */
  clean(): Promise<void>;
}
