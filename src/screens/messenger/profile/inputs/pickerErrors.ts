/*
 * Turns an error from the picture picker into a message for the listener. The error's code
 * decides: permission codes are tested first and give the messenger screen's title and text, while
 * other codes are looked up in a table of text names. The profile texts are read from the store at
 * the time of the call, so no component is needed.
 */
import { getMessengerScreenTexts } from '@/config/getters';
import { selectMiniProfilScreenTexts } from '@/config/screenSelectors';
import { store } from '@/store/store';

type Texts = ReturnType<typeof selectMiniProfilScreenTexts>;

export const CANCELLED = 'E_PICKER_CANCELLED';

/** The station's text for each error code of the picker. */
const keys: Partial<Record<string, keyof Texts>> = {
  [CANCELLED]: 'pickerCancelled',
  E_NO_IMAGE_DATA_FOUND: 'pickerNoData',
  E_ERROR_WHILE_CLEANING_FILES: 'pickerCleaningError',
  E_PICKER_CANNOT_RUN_CAMERA_ON_SIMULATOR: 'pickerSimulatorError',
  E_CROPPER_IMAGE_NOT_FOUND: 'pickerImageNotFound',
  E_CANNOT_SAVE_IMAGE: 'pickerCannotSaveImage',
  E_CANNOT_PROCESS_VIDEO: 'pickerVideoError',
  E_ACTIVITY_DOES_NOT_EXIST: 'pickerActivityError',
  E_CALLBACK_ERROR: 'pickerCallbackError',
  E_FAILED_TO_SHOW_PICKER: 'pickerCannotOpenPicker',
  E_FAILED_TO_OPEN_CAMERA: 'pickerCannotOpenCamera',
  E_CAMERA_IS_NOT_AVAILABLE: 'pickerNoCamera',
  E_CANNOT_LAUNCH_CAMERA: 'pickerCannotLaunchCamera',
};

const permissionCodes: readonly string[] = [
  'E_PERMISSION_MISSING',
  'E_NO_LIBRARY_PERMISSION_KEY',
  'E_NO_CAMERA_PERMISSION_KEY',
  'E_PICKER_NO_CAMERA_PERMISSION',
];

/**
 * A thrown string, null or an object without a code gives an empty string, so callers can compare
 * the result without further checks. A numeric code 7 becomes "7".
 */
export const getErrorCode = (error: unknown): string =>
  typeof error === 'object' && error && 'code' in error ? String(error.code) : '';

/**
 * The message for an error with the picture; after a denied permission it says where to grant it.
 */
export const describePickerError = (error: unknown): string => {
  const code = getErrorCode(error);
  if (permissionCodes.includes(code)) {
    const { permissionDeniedTitle, permissionDeniedText } = getMessengerScreenTexts();
    return `${permissionDeniedTitle}: ${permissionDeniedText}`;
  }
  // A code that is missing from the table falls back to the text for a picture that can't be
  // saved.
  return selectMiniProfilScreenTexts(store.getState())[keys[code] ?? 'pickerCannotSaveImage'];
};
