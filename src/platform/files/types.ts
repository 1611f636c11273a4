import type { UploadFile } from '@radio/toolkit/files';

export interface DownloadProgress {
  bytesWritten: number;
  /** 0 when the server doesn't tell. */
  contentLength: number;
}

export interface Download {
  /** Rejects with `name` "AbortError" after `cancel`; nothing is left behind then. */
  done: Promise<{ path: string; size: number }>;
  cancel(): void;
}

export interface FileStat {
  path: string;
  size: number;
}

/** Paths are "file:///…" texts on every platform. */
export interface Files {
  readonly supported: boolean;
  /** Both end in "/". Documents stay until they are deleted; temporary files may vanish. */
  readonly documentsPath: string;
  readonly temporaryPath: string;
  exists(path: string): Promise<boolean>;
  /** Null when there is no such file. */
  stat(path: string): Promise<FileStat | null>;
  /** Replaces `to`. `from` may be a file, or an address that the device can read. */
  copy(from: string, to: string): Promise<void>;
  remove(path: string): Promise<void>;
  writeText(path: string, text: string): Promise<void>;
  readText(path: string): Promise<string>;
  download(
    url: string,
    path: string,
    options?: {
      headers?: Record<string, string>;
      onProgress?: (progress: DownloadProgress) => void;
    },
  ): Download;
  /** Goes on while the app is in the background, where the system allows it. */
  upload: UploadFile;
  /**
   * The address that players and pictures can load: itself for anything but a file name of the
   * browser's own store. Rejects when that file is missing.
   */
  resolve(path: string): Promise<string>;
}
