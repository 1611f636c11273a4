import { handleError } from '@radio/toolkit';
import { type SubmissionResponse } from './types';

/** Bytes. */
export type UploadProgress = { written: number; total: number };

export type UploadFilePart = {
  name: string;
  filename: string;
  type?: string;
  /** The path of the file. */
  data: string;
};

export type SubmissionUploadStatus = {
  status: 'START_UPLOAD' | 'PROGRESS' | 'FINSHED' | 'ERROR';
  subissionResponse?: SubmissionResponse;
  formData?: UploadFilePart;
  additional: Readonly<Record<string, unknown>>;
};

/** The service's answer, including errors; the status is 0 if there was none. */
export type UploadResult = { status: number; data: unknown };

export type UploadCallback = (
  error: unknown,
  progress: UploadProgress,
  status: SubmissionUploadStatus,
  result?: UploadResult,
) => void;

export const createProgress = (written = 0, total = 0): UploadProgress => ({ written, total });

export const createUploadStatus = (
  status: SubmissionUploadStatus['status'],
  subissionResponse?: SubmissionResponse,
  formData?: UploadFilePart,
  additional: SubmissionUploadStatus['additional'] = {},
): SubmissionUploadStatus => ({ status, subissionResponse, formData, additional });

/** Catches errors of the callback, because they must not stop the upload. */
export const guarded =
  (callback: UploadCallback): UploadCallback =>
  (...report) => {
    try {
      callback(...report);
    } catch (error) {
      handleError(error, { topic: 'submissions:uploadCallback' });
    }
  };
