/*
 * Tells the listener in a snackbar why playback isn't allowed or has failed. Both handlers ask for
 * the connection first, and look for another reason only if there is one.
 */
import { getSettingsScreenTexts } from '@/config/getters';
import { selectFavoritesScreenTextsV2 } from '@/config/screenSelectors';
import { getErrorMessageFromEbbo } from '@/config/userMessages';
import { getHasInetConnection } from '@/signals/connectivity';
import { showFailure, showSnackbar, takeBackSnackbar } from '@/signals/snackbar';
import { store } from '@/store/store';
import { CurrentTrackObservable, PlayerIsDisabledWifiObservable } from '@/player/subjects';
import { audioIsValid } from '@/player/track';

export const playbackOnlyInWifiMessage = (): void =>
  showFailure(getSettingsScreenTexts().playerDisabled);

/**
 * `takeBackConnectionMessage` hands over the same text to remove this message, so both must read
 * the same config entry.
 */
export const noInetConnectionMessage = (): void =>
  showFailure(getErrorMessageFromEbbo('noInetConnection').message);

/** Call this when the connection has returned. */
export const takeBackConnectionMessage = (): void =>
  takeBackSnackbar(getErrorMessageFromEbbo('noInetConnection').message);

/** Shows why playback isn't allowed. */
export const handleDisabledPlayer = async (): Promise<void> => {
  // Shows nothing if there is a connection and the Wi-Fi block is off.
  if (!(await getHasInetConnection())) noInetConnectionMessage();
  else if (PlayerIsDisabledWifiObservable.value) playbackOnlyInWifiMessage();
};

/** Shows why playback failed: no connection, an expired audio, or another error. */
export const playbackFailedMessage = async (
  audio = CurrentTrackObservable.value?.audioTeaser,
): Promise<void> => {
  // Offline, even an expired audio gets the connection message, because the checks stop at the
  // first match.
  if (!(await getHasInetConnection())) noInetConnectionMessage();
  else if (!audioIsValid(audio))
    showSnackbar(selectFavoritesScreenTextsV2(store.getState()).audioNotAvailable);
  else showFailure('Fehler bei der Wiedergabe');
};
