/*
 * Turns a picker's response into a preview, a sent file or a message to the listener. The outer
 * function fixes the type, the source and the receivers; the returned one closes the sheet, stops
 * at a cancelled, failed or incomplete choice, and leaves the rest to passOn. There a video may
 * first be replaced by a copy with an extension, so the format check sees the final path.
 */
import { handleError, voidPromise } from '@radio/toolkit';
import { getMessengerScreenTexts } from '@/config/getters';
import { dialogs } from '@/platform/dialogs';
import { links } from '@/platform/links';
import {
  type MediaSource,
  type MediaType,
  type PickerResponse,
} from '@/platform/mediaPicker/types';
import { showSnackbar } from '@/signals/snackbar';
import { checkFileExtension } from './fileEndings';
import { processImagePickerResponse } from './processImagePickerResponse';
import { dropPicked } from './sendMedia';
import { type PickedMedia } from './types';

export type MediaReceivers = {
  closeSheet: () => void;
  /** Called with a photo that the listener can check before it is sent. */
  onImageSelected: (media: PickedMedia) => void;
  /** Called with a file that is sent at once. */
  onSendFile: (media: PickedMedia) => Promise<void>;
};

/** The picker must be closed before a dialog or a preview can open. */
const PAUSE_MS = 300;

const showPickerError = ({ errorCode, errorMessage }: PickerResponse, from: MediaSource): void => {
  const texts = getMessengerScreenTexts();
  const isCamera = from === 'camera';
  const title = isCamera ? texts.cameraCallbackErrorTitle : texts.galleryCallbackErrorTitle;
  // Only a missing permission can be solved in the settings. Other errors show the picker's own
  // message.
  if (errorCode !== 'permission') {
    dialogs.alert(title, errorMessage, [{ text: 'Ok' }], { cancelable: true });
    return;
  }
  dialogs.alert(title, isCamera ? texts.cameraCallbackErrorText : texts.galleryCallbackErrorText, [
    { text: texts.notnow, style: 'cancel' },
    { text: 'Einstellungen', onPress: () => voidPromise(links.openSettings()) },
  ]);
};

/** Shows or sends what was chosen, if the editors' system accepts it. */
const passOn = async (
  response: PickerResponse,
  type: MediaType,
  from: MediaSource,
  { onImageSelected, onSendFile }: MediaReceivers,
): Promise<void> => {
  const { assets } = await processImagePickerResponse(response, type, from);
  await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
  // Without an asset the path is empty, fails the extension check below and ends in the format
  // alert.
  const { uri: path = '', base64 = '', isUnreadable = false } = assets[0] ?? {};
  const media: PickedMedia = { base64, type, from, path };
  if (isUnreadable || !checkFileExtension(path)) {
    const { formatErrorTitle, formatErrorText, confirm } = getMessengerScreenTexts();
    dialogs.alert(formatErrorTitle, formatErrorText, [{ text: confirm }]);
    // The path may by now be the renamed temporary copy, for example "film.movie", whose ending
    // isn't accepted. It must be dropped here, because neither receiver gets it.
    await dropPicked(media);
    return;
  }
  // Only a photo from the library gets a preview. Camera photos and all videos are sent at once.
  if (type === 'photo' && from === 'library') onImageSelected(media);
  else await onSendFile(media);
};

/** What happens with the choice that a picker reports. */
export const imagePickerCallback =
  (type: MediaType, from: MediaSource, receivers: MediaReceivers) =>
  async (response: PickerResponse): Promise<void> => {
    receivers.closeSheet();
    if (response.didCancel) return;
    if (response.errorCode) return showPickerError(response, from);
    const [asset] = response.assets;
    // A photo also needs its base64 content, while a video needs only its address.
    if (!asset?.uri || (type === 'photo' && !asset.base64)) {
      showSnackbar(getMessengerScreenTexts().formatErrorTitle, { intent: 'error' });
      return;
    }
    try {
      // Without the await, a rejection from processing or sending would bypass the catch below.
      await passOn(response, type, from, receivers);
    } catch (error) {
      handleError(error, { topic: 'NewActionSheetMessenger:imagePickerCallback' });
    }
  };
