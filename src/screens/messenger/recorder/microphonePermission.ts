/*
 * Tells whether the microphone may be used right now, and opens the system's request if the
 * permission is denied but can still be asked for. An unavailable or blocked microphone leads to a
 * message, and an error counts as a no.
 */
import { handleError, voidPromise } from '@radio/toolkit';
import { getMessengerScreenTexts } from '@/config/getters';
import { recorder } from '@/platform/recorder';
import { showFailure } from '@/signals/snackbar';
import { onSystemPage } from '../systemPage';

const requestRecordAudioPermission = async (): Promise<void> => {
  await onSystemPage(() => recorder.requestPermission());
};

/** Whether a recording may start now. After the system's dialog a new press is needed. */
export const checkRecordAudioPermission = async (): Promise<boolean> => {
  try {
    const state = await recorder.getPermission();
    if (state === 'denied') {
      // Not awaited: the answer for this press is false, whatever the listener chooses.
      voidPromise(requestRecordAudioPermission(), {
        topic: 'AudioRecorder:requestRecordAudioPermission',
      });
    } else if (state === 'unavailable' || state === 'blocked') {
      showFailure(getMessengerScreenTexts().missingPermissionRecording);
    }
    return state === 'granted';
  } catch (error) {
    handleError(error, { topic: 'AudioRecorder:checkRecordAudioPermission' });
    return false;
  }
};
