/*
 * Tells the listener in a snackbar why nothing plays. The connection is asked about first, so
 * being offline outranks the Wi-Fi setting and the general failure text.
 */
import { getSettingsScreenTexts } from '@/config/getters';
import { getErrorMessageFromEbbo } from '@/config/userMessages';
import { getHasInetConnection } from '@/signals/connectivity';
import { showSnackbar } from '@/signals/snackbar';
import { PlayerIsDisabledWifiObservable, PlayerIsLoadingObservable } from './subjects';

const showMessage = (text: string | undefined): void =>
  showSnackbar(text ?? '', { intent: 'error', duration: 3000 });

export const playbackOnlyInWifiMessage = (): void =>
  showMessage(getSettingsScreenTexts().playerDisabled);

export const noInetConnectionMessage = (): void =>
  showMessage(getErrorMessageFromEbbo('noInetConnection').message);

/** Says why playback isn't allowed, and ends the waiting for it. */
export const handleDisabledPlayer = async (): Promise<void> => {
  // If the listener is offline and the Wi-Fi block is also set, only the message about the
  // connection appears.
  if (!(await getHasInetConnection())) noInetConnectionMessage();
  else if (PlayerIsDisabledWifiObservable.value) playbackOnlyInWifiMessage();
  else return;
  // Reached only after a message; when nothing forbids playback, the return above leaves the
  // loading state of a running start alone.
  PlayerIsLoadingObservable.next(false);
};

/** Silence needs a reason: the connection's, or the medium's own. */
export const playbackFailedMessage = async (): Promise<void> => {
  if (await getHasInetConnection()) showMessage('Fehler bei der Wiedergabe');
  else noInetConnectionMessage();
};
