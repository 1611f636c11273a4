import type { FileUpload, FileUploadAnswer } from '@radio/toolkit/files';

const toForm = (file: Blob, { path, field, mimeType, fields }: FileUpload): FormData => {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) form.append(name, value);
  // A recording can have another format than its name says, so the file's own type is preferred.
  const part = file.type || !mimeType ? file : new Blob([file], { type: mimeType });
  form.append(field, part, path.split('/').at(-1));
  return form;
};

/** Held during each upload, so that other tabs notice it. Pages without https have no locks. */
const LOCK = 'upload';
const { locks } = navigator as { locks?: LockManager };

export const isUploading = async (): Promise<boolean> => {
  const state = await locks?.query().catch(() => undefined);
  return state?.held?.some(({ name }) => name === LOCK) ?? false;
};

export const noteUpload = (upload: Promise<unknown>): void => {
  // The upload goes on without a lock, which a browser that blocks the site's data refuses.
  locks?.request(LOCK, { mode: 'shared' }, () => upload).catch(() => undefined);
};

export const uploadBlob = (file: Blob, upload: FileUpload): Promise<FileUploadAnswer> => {
  const answer = post(file, upload);
  noteUpload(answer);
  return answer;
};

/** Uses XMLHttpRequest, because `fetch` doesn't report the progress of an upload. */
const post = (file: Blob, upload: FileUpload): Promise<FileUploadAnswer> =>
  new Promise((resolve, reject) => {
    const { url, headers = {}, timeout = 0, signal, onProgress } = upload;
    const request = new XMLHttpRequest();
    request.open('POST', url);
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
    request.timeout = timeout;
    request.upload.onprogress = ({ loaded, total }) => onProgress?.(loaded, total);
    request.onload = () => resolve({ status: request.status, body: request.responseText });
    request.onerror = () => reject(new Error('The upload got no answer'));
    request.ontimeout = () => reject(new Error('The upload took too long'));
    request.onabort = () => reject(new Error('The upload was ended'));
    signal?.addEventListener('abort', () => request.abort());
    request.send(toForm(file, upload));
  });
