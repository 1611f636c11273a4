/*
 * Sends a submission's file to the address in the service's answer and turns the course of the
 * upload into callback reports. The order is existence check, START_UPLOAD, throttled PROGRESS,
 * then FINSHED or ERROR. The promise resolves once the transfer is under way, so its outcome
 * reaches the caller only through the callback.
 */
import { createThrottle } from '@radio/toolkit';
import { getMimeType } from '@radio/toolkit/files';
import { getDevice, type SubmissionsDevice } from './device';
import { type SubmissionResponse } from './types';
import {
  createProgress,
  createUploadStatus,
  guarded,
  type SubmissionUploadStatus,
  type UploadCallback,
  type UploadFilePart,
  type UploadResult,
} from './uploadReports';

const TIMEOUT_MS = 60_000;
const REPORT_EVERY_MS = 250;

const createPart = (path: string): UploadFilePart => {
  const name = path.split(/[/\\]/).pop() ?? '';
  return { name, filename: name, type: getMimeType(name), data: path };
};

const toResult = (status: number, body: string): UploadResult => {
  // JSON.parse throws on an empty text, but an empty body with status 200 is a finished upload.
  // Other statuses pass through: a 500 with a JSON body is reported as FINSHED with status 500, so
  // the callback has to check the status.
  if (status === 200 && body === '') return { status, data: '' };
  return { status, data: JSON.parse(body) as unknown };
};

/** Uploads the file of a submission, and reports progress and errors to the callback. */
export const uploadWrapper = async (
  path: string,
  answer: SubmissionResponse,
  callback: UploadCallback,
): Promise<void> => {
  const part = createPart(path);
  const tell = guarded(callback);

  const report = (
    status: SubmissionUploadStatus['status'],
    progress = createProgress(),
    result?: UploadResult,
  ): void => tell(undefined, progress, createUploadStatus(status, answer, part), result);

  // The callback's first argument is the error itself, while the result carries the reason, which
  // may be a fixed text instead.
  const fail = (error: unknown, from: string, reason = error): void => {
    const data = { from, error: reason, ...answer, ...part };
    const status = createUploadStatus('ERROR', answer, part);
    tell(error, createProgress(), status, { status: 0, data });
  };

  const transfer = async ({ upload }: SubmissionsDevice): Promise<void> => {
    const isDue = createThrottle(REPORT_EVERY_MS);
    try {
      const { status, body } = await upload({
        url: answer.submitFileUrl ?? '',
        path,
        field: part.name,
        mimeType: part.type,
        fields: {},
        timeout: TIMEOUT_MS,
        onProgress: (written, total) => {
          // Skipped reports aren't made up for, so the last PROGRESS may be below the total. The
          // end is known from FINSHED, whose own progress is 0 of 0.
          if (isDue()) report('PROGRESS', createProgress(written, total));
        },
      });
      report('FINSHED', createProgress(), toResult(status, body));
    } catch (error) {
      fail(error, 'upload');
    }
  };

  try {
    const device = await getDevice();
    if (await device.files.exists(path)) {
      report('START_UPLOAD');
      // Not awaited, so the caller can go on during the transfer, which reports its own errors
      // because the catch below can't see them.
      void transfer(device);
    } else {
      fail('File not found', 'uploadWrapper', 'file was not found');
    }
  } catch (error) {
    fail(error, 'uploadWrapper', 'rejection checking for file');
  }
};
