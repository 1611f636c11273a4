import type { UploadFile } from '@radio/toolkit/files';

export interface DownloadProgress {
  bytesWritten: number;
  /** 0 if the server doesn't send the length. */
  contentLength: number;
}

export interface Download {
  /**
   * Leaves no partial file when it fails. Rejects with an "AbortError" after `cancel`, and with a
   * "QuotaExceededError" if the storage is full.
   */
  done: Promise<{ path: string; size: number }>;
  cancel(): void;
}

interface FileStat {
  path: string;
  size: number;
}

/** Paths are "file:///…" texts on every platform. */
export interface Files {
  /** Both end in "/". The system may delete temporary files, but never documents. */
  readonly documentsPath: string;
  readonly temporaryPath: string;
  exists(path: string): Promise<boolean>;
  /** Null when there is no such file. */
  stat(path: string): Promise<FileStat | null>;
  /** Replaces `to`. `from` may be a file, or an address that the device can read. */
  copy(from: string, to: string): Promise<void>;
  remove(path: string): Promise<void>;
  download(
    url: string,
    path: string,
    options?: {
      headers?: Record<string, string>;
      onProgress?: (progress: DownloadProgress) => void;
    },
  ): Download;
  /** Continues while the app is in the background, if the system allows it. */
  upload: UploadFile;
  /** Lets `isUploading` count something that is sent without a file. */
  noteUpload(upload: Promise<unknown>): void;
  /** Whether any browser tab of the app is uploading something; phones run the app only once. */
  isUploading(): Promise<boolean>;
  /**
   * Returns an address that players and pictures can load. Only files in the browser's storage need
   * a new one; other paths are returned unchanged. Rejects if the file is missing.
   */
  resolve(path: string): Promise<string>;
}
