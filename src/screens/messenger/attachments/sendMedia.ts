import { CustomError } from '@radio/toolkit';
import {
  type ChatMessage,
  type FileType,
  type OnUploadProgress,
  uploadFileToQuassl,
} from '@/api/messenger';
import { getQuasslEndspoints } from '@/config/getters';
import { tellAndReport } from '@/config/userMessages';
import { files } from '@/platform/files';
import { type MediaType } from '@/platform/mediaPicker/types';
import { updateMessengerErrorConversations } from '@/store/slices/tempSlice';
import { store } from '@/store/store';
import { createFileMessage, getProfileItems, tellNotSent, trackSending } from '../sending';
import { type PickedMedia } from './types';

const fileTypes: Record<MediaType, FileType> = { photo: 'Image', video: 'Video' };

const markAsFailed = (answer: unknown): void => {
  const { id } = (answer ?? {}) as { id?: unknown };
  const conversation = Number(id ?? Number.NaN);
  // Most refusals contain no id. The message notices its failure without one.
  if (Number.isNaN(conversation)) return;
  const { messengerErrorConversations: failed } = store.getState().temp;
  store.dispatch(updateMessengerErrorConversations([...failed, String(conversation)]));
};

/** Reports only the upload's result, because its other data is private to the listener. */
const uploadProgressQuassl: OnUploadProgress = (error, _progress, { status }, answer) => {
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

const upload = (message: ChatMessage, type: FileType, file: string): Promise<void> =>
  uploadFileToQuassl(
    getProfileItems(),
    getQuasslEndspoints().send.path,
    message,
    type,
    uploadProgressQuassl,
    file,
  );

/** Deletes the picker's temporary file. */
export const dropPicked = async ({ path }: Pick<PickedMedia, 'path'>): Promise<void> => {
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

/** Sends a photo or a video. Never rejects: the listener is told, and the message shows it. */
export const sendMedia = async (media: PickedMedia): Promise<void> => {
  try {
    const message = createFileMessage('photo-message-', 'Upload');
    await upload(message, fileTypes[media.type], await keepCopy(media));
    trackSending(media.type);
  } catch (error) {
    tellNotSent(error, 'errorMessageDocument', 'MessengerPhoto:onSendFile');
  }
};

/** Sends a failed photo or video again. It keeps its place in the chat. */
export const resendMedia = async (message: ChatMessage): Promise<void> => {
  const { fileType, imageLocal } = message;
  if (fileType && imageLocal) await upload(message, fileType, imageLocal);
};
