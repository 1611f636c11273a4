import { getDevice } from './device';
import { refreshAfterwards } from './sendMessage';
import { submissions } from './submissions';
import { type FileType, type SubmissionResponse } from './types';
import { keepUpload } from './updateConversations';
import { createProgress, createUploadStatus, guarded, type UploadCallback } from './uploadReports';

const from = 'fileUpload';

/** Opens a conversation with a file. Never rejects; the callback receives progress and errors. */
export const fileUpload = async (
  localFileName: string,
  callback: UploadCallback,
  duration: number,
  type: FileType,
): Promise<void> => {
  const fail = (error: string, data: object): void =>
    guarded(callback)(error, createProgress(), createUploadStatus('ERROR'), { status: 0, data });

  let answer: SubmissionResponse | undefined;
  try {
    const { files } = await getDevice();
    // Recordings are stored by name only, because app updates can move the documents folder.
    const path = type === 'Audio' ? `${files.documentsPath}${localFileName}` : localFileName;
    if (!(await files.exists(path))) {
      fail('File not found', { from, error: 'file was not found' });
      return;
    }
    answer = await submissions.setSubmission(`${type} upload`, 1);
    keepUpload({ ...answer, duration, type, localFileName });
    await refreshAfterwards();
    await submissions.upload(path, answer, callback);
  } catch (uploaderror) {
    fail('uploadError', { from, uploaderror, error: 'crash on check if image exists', ...answer });
  }
};
