/*
 * Sends one media file to the service and keeps its entry in the message list in step. The message
 * is listed first, then its file is compressed and uploaded, and at the end the outcome goes both
 * to the list and to the callback. A refused status, a missing user id and a broken upload all end
 * as one error value, which decides between the two final reports. An upload that stops moving is
 * aborted.
 */
import { watchSilence } from '@radio/toolkit';
import {
  type FileUpload,
  type FileUploadAnswer,
  getMimeType,
  toDocument,
} from '@radio/toolkit/files';
import { getQuasslTagFooter, withFooter } from './footer';
import { getDevice, getStore } from './held';
import { addMessage, creatMessageFromUploadedFile, isListed, updateMessage } from './messageList';
import { sliceQuasslUserId } from './quasslSlice';
import { parseBody } from './request';
import { refreshHistory } from './sendHelper';
import {
  type ChatMessage,
  type FileType,
  type MessengerProfile,
  type OnUploadProgress,
  type UploadAnswer,
  type UploadProgress,
  type UploadStatus,
} from './types';

export const createUploadStatus = (
  status: UploadStatus['status'],
  userIdString: string,
  text: string,
  image: string,
  response?: unknown,
): UploadStatus => ({ status, response, formData: { userIdString, text, image } });

type Form = Pick<FileUpload, 'url' | 'fields' | 'onProgress'>;

const need = (value: string | undefined, name: string): string => {
  if (!value) throw new Error(`📬 Quassl uploadFileToQuasslBinary | ${name} not found`);
  return value;
};

/** Adds the file to the list at once. A failed file keeps its place when it is sent again. */
const listAsUploading = (message: ChatMessage, placeholder: ChatMessage): string => {
  // Only a message that has a file type and is still listed is updated in place. Otherwise a new
  // entry appears under the placeholder's id, so later updates must use the returned id and not
  // message._id.
  if (message.fileType && isListed(message._id)) {
    updateMessage(message._id, { uploading: true });
    return message._id;
  }
  // Stored with the message, because a retry needs them again.
  const { quasslTagData, labels } = message;
  addMessage({ ...placeholder, quasslTagData, labels });
  return placeholder._id;
};

const NOT_ACCEPTED = '📬 Quassl uploadFileToQuasslBinary | response not 200';

/**
 * Without an answer the status counts as 0, and so as not accepted.
 */
const isAccepted = ({ status = 0 }: UploadAnswer): boolean => status >= 200 && status < 300;

/** An upload may take long, but is cancelled after this time without progress. */
const SILENCE_MS = 60_000;

const uploadWhileItMoves = async (file: FileUpload): Promise<FileUploadAnswer> => {
  const abort = new AbortController();
  const watch = watchSilence(SILENCE_MS, () => abort.abort());
  const onProgress = (written: number, total: number): void => {
    // Each sign of progress starts the 60 seconds anew, so an upload of ten minutes survives if no
    // single gap is that long.
    watch.hear();
    file.onProgress?.(written, total);
  };
  try {
    return await getDevice().upload({ ...file, signal: abort.signal, onProgress });
  } finally {
    // Needed after success and failure alike, or the watch would outlive its upload.
    watch.end();
  }
};

/** Uploads a smaller copy of the file, and deletes the copy afterwards. */
const uploadSmallerCopy = async (
  fileType: FileType,
  path: string,
  form: Form,
): Promise<UploadAnswer> => {
  const { compress, deleteFile } = getDevice();
  const copy = await compress(fileType, path);
  try {
    // Compressing may change the format, so the copy's own name is asked first and the original's
    // only if that gives no type.
    const mimeType = getMimeType(copy) ?? getMimeType(path);
    const file = { ...form, path: copy, field: 'image', mimeType };
    const { status, body } = await uploadWhileItMoves(file);
    return { data: parseBody(body), status };
  } finally {
    // compress may hand back the original, which must stay. The deletion isn't awaited and its
    // failure is ignored, so it can't change the result of the upload.
    if (copy !== path) void deleteFile(copy).catch(() => undefined);
  }
};

/**
 * Sends a recording, a picture or a video. Always resolves; `onProgress` receives the result.
 * `file` is the file name of a recording in the documents folder, or else the full path.
 */
export const uploadFileToQuassl = async (
  profile: MessengerProfile,
  address: string,
  message: ChatMessage,
  fileType: FileType,
  onProgress: OnUploadProgress,
  file: string,
  duration?: number,
): Promise<void> => {
  const path = toDocument(file, getDevice().documentsPath) ?? file;
  const text = withFooter(message.text, getQuasslTagFooter(profile, message.quasslTagData));
  const userId = sliceQuasslUserId(getStore().getState());
  // report reads this variable when it is called, so the final report repeats the last progress,
  // or 0 of 0 if there was none.
  let progress: UploadProgress = { written: 0, total: 0 };
  const report = (status: UploadStatus['status'], error?: Error, answer?: UploadAnswer): void =>
    onProgress(error, progress, createUploadStatus(status, userId ?? '', text, path), answer);

  // Stays undefined if the user id or the path is missing; then there is no entry to update at the
  // end.
  let id: string | undefined;
  let answer: UploadAnswer = {};
  let error: Error | undefined;
  try {
    const author = need(userId, 'user_id');
    need(path, 'path');
    id = listAsUploading(
      message,
      creatMessageFromUploadedFile(fileType, path, author, profile, duration, text),
    );
    // Not awaited, so the upload doesn't wait for the history.
    void refreshHistory(address);
    const labels = (message.labels ?? []).join(',');
    answer = await uploadSmallerCopy(fileType, path, {
      url: address,
      fields: { userIdString: message.user._id, text, labels },
      onProgress: (written, total) => {
        progress = { written, total };
        report('PROGRESS');
      },
    });
    if (!isAccepted(answer)) error = new Error(NOT_ACCEPTED);
  } catch (cause) {
    error = cause instanceof Error ? cause : new Error(String(cause));
  }
  const { status: statusCode = 404 } = answer;
  // Status 500 gives pending true with code 500; a lost connection leaves no status and gives
  // pending false with code 404.
  const pending = error !== undefined && answer.status !== undefined;
  if (id) updateMessage(id, { sent: !error, pending, statusCode });
  report(error ? 'ERROR' : 'FINSHED', error, answer);
};
