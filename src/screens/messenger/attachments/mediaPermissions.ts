/*
 * Decides whether the camera or the library may be used. The current status comes first, and the
 * system is asked only if that is "denied". The answer is a boolean: a refusal shows a snackbar,
 * and an error is reported and counts as false.
 */
import { handleError, voidPromise } from '@radio/toolkit';
import { Platform } from 'react-native';
import { getMessengerScreenTexts } from '@/config/getters';
import { deviceFacts } from '@/platform/deviceFacts';
import { links } from '@/platform/links';
import { mediaPicker } from '@/platform/mediaPicker';
import { type MediaSource } from '@/platform/mediaPicker/types';
import { type SnackbarMessage, showSnackbar } from '@/signals/snackbar';

const DURATION_MS = 10_000;

/**
 * The literal return type false lets callers explain and refuse in a single return statement.
 */
const refuse = (text: string, onPress?: SnackbarMessage['onPress']): false => {
  showSnackbar(text, { intent: 'error', duration: DURATION_MS, onPress });
  return false;
};

/**
 * These are keys, not texts: for the camera, "unavailable" leads to
 * screenTexts.cameraCallbackUnavailableText.
 */
const texts = {
  camera: { unavailable: 'cameraCallbackUnavailableText', error: 'cameraCallbackErrorText' },
  library: { unavailable: 'galleryCallbackUnavailableText', error: 'galleryCallbackErrorText' },
} as const satisfies Record<MediaSource, object>;

const ask = async (source: MediaSource): Promise<boolean> => {
  const { permissionDeniedTitle, permissionDeniedText } = getMessengerScreenTexts();
  try {
    const answer = await mediaPicker.requestPermission(source);
    // Limited access is enough, here and in checkPermission.
    if (answer === 'granted' || answer === 'limited') return true;
    return refuse(`${permissionDeniedTitle}: ${permissionDeniedText}`);
  } catch (error) {
    handleError(error, { topic: 'NewActionSheetMessenger:checkPermission:RESULTS.DENIED' });
    return false;
  }
};

/** Whether the source may be used now. A refusal is explained to the listener. */
export const checkPermission = async (source: MediaSource): Promise<boolean> => {
  const screenTexts = getMessengerScreenTexts();
  try {
    switch (await mediaPicker.getPermission(source)) {
      case 'granted':
      case 'limited':
        return true;
      case 'denied':
        // The await keeps a rejection of ask inside this try; ask reads its texts before its own
        // try begins.
        return await ask(source);
      case 'unavailable':
        return refuse(screenTexts[texts[source].unavailable]);
      case 'blocked':
        // The second argument is a function that returns the press handler, so the settings open
        // only when the inner function runs.
        return refuse(
          `${screenTexts.permissionDeniedTitle}: ${screenTexts[texts[source].error]}`,
          () => () => voidPromise(links.openSettings()),
        );
    }
  } catch (error) {
    handleError(error, { topic: 'NewActionSheetMessenger:checkPermission:Main' });
    return false;
  }
};

/**
 * An iOS simulator is refused before any permission is looked up.
 */
export const checkCameraPermission = async (): Promise<boolean> =>
  Platform.OS === 'ios' && deviceFacts.isEmulator()
    ? refuse('NO CAM ON SIMULATOR')
    : checkPermission('camera');

/** Android's own album asks for permission itself. */
export const checkGalleryPermission = async (): Promise<boolean> =>
  Platform.OS === 'ios' ? checkPermission('library') : true;
