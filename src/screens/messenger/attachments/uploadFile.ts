import { sliceQuasslUserId } from '@radio/messenger/state';
import { CustomError, PianoAnalyticsMessengerEventMessageType } from '@radio/toolkit';
import {
  type ChatMessage,
  type FileType,
  type OnUploadProgress,
  uploadFileToQuassl,
} from '@/api/messenger';
import { getMessengerScreenTexts, getQuasslEndspoints } from '@/config/getters';
import { tellAndReport } from '@/config/userMessages';
import { files } from '@/platform/files';
import { type MediaType } from '@/platform/mediaPicker/types';
import { selectMessengerProfile } from '@/store/slices/messengerProfileSlice';
import { isPushForMessengerActive } from '@/store/slices/subscriptionsSlice';
import { updateMessengerErrorConversations } from '@/store/slices/tempSlice';
import { store } from '@/store/store';
import { trackMessengerSend } from '@/tracking/events';
import { type PickedMedia } from './types';

const fileTypes: Record<MediaType, FileType> = { photo: 'Image', video: 'Video' };

const markAsFailed = (answer: unknown): void => {
  const { id } = (answer ?? {}) as { id?: unknown };
  const name = Number(id ?? Number.NaN);
  // Most refusals contain no id. The message notices its failure without one.
  if (Number.isNaN(name)) return;
  const { messengerErrorConversations: failed } = store.getState().temp;
  store.dispatch(updateMessengerErrorConversations([...failed, String(name)]));
};

/** Reports only the upload's result, because its other data is private to the listener. */
export const uploadProgressQuassl: OnUploadProgress = (error, _progress, { status }, answer) => {
  if (status !== 'ERROR') return;
  markAsFailed(answer?.data);
  const failure = new CustomError(error ?? 'The upload has failed', {
    userMessage: { title: 'Fehler', message: 'Beim Upload ist ein Fehler aufgetreten' },
    skip: { snackBar: false },
    extra: {
      file: 'MessengerPhoto',
      location: 'uploadProgress',
      info: { status, responseStatusCode: answer?.status },
    },
  });
  tellAndReport(failure, { topic: 'MessengerPhoto:uploadProgress' });
};

const upload = (message: ChatMessage, type: FileType, file: string, duration?: number) =>
  uploadFileToQuassl(
    selectMessengerProfile(store.getState()).profileItems,
    getQuasslEndspoints().send.path,
    message,
    type,
    uploadProgressQuassl,
    file,
    duration,
  );

const makeUploadMessage = (): ChatMessage => {
  const userId = sliceQuasslUserId(store.getState());
  const now = Date.now();
  return {
    _id: `photo-message-${userId ?? ''}${now}`,
    createdAt: now,
    text: 'Upload',
    user: { _id: userId ?? '0' },
  };
};

/** Deletes the picker's temporary file. */
export const dropPicked = async ({ path }: PickedMedia): Promise<void> => {
  if (path.startsWith(files.temporaryPath)) await files.remove(path);
};

/**
 * The picker's file may disappear at any time, but the chat shows it for weeks. So the app keeps a
 * copy, which is deleted with its message.
 */
const keepCopy = async (media: PickedMedia): Promise<string> => {
  const { path, type } = media;
  const [ending = ''] = /\.\w+$/.exec(path) ?? [];
  const copy = `${files.documentsPath}${type}-${Date.now()}${ending}`;
  await files.copy(path, copy);
  await dropPicked(media);
  return copy;
};

const trackSending = (type: MediaType): void => {
  const state = store.getState();
  trackMessengerSend({
    messenger_profile_attributes: Object.keys(selectMessengerProfile(state).profileItems),
    messenger_push_activated: isPushForMessengerActive(state),
    message_length: '0',
    message_type: PianoAnalyticsMessengerEventMessageType[type],
  });
};

/** Sends a photo or a video. Never rejects: the listener is told, and the message shows it. */
export const sendMedia = async (media: PickedMedia | undefined): Promise<void> => {
  if (!media) return;
  try {
    await upload(makeUploadMessage(), fileTypes[media.type], await keepCopy(media));
    trackSending(media.type);
  } catch (error) {
    const { errorMessageTitle: title, errorMessageDocument: message } = getMessengerScreenTexts();
    const failure = new CustomError(error, {
      userMessage: { title, message },
      skip: { snackBar: false },
    });
    tellAndReport(failure, { topic: 'MessengerPhoto:onSendFile' });
  }
};

/** Sends a failed recording, photo or video again. It keeps its place in the chat. */
export const resendFile = async (message: ChatMessage): Promise<void> => {
  const { fileType, audioLocal, imageLocal, duration } = message;
  const file = fileType === 'Audio' ? audioLocal : imageLocal;
  if (fileType && file) await upload(message, fileType, file, duration);
};
