/*
 * Loads an address into a blob, reading it piece by piece if the caller wants progress and in one
 * go otherwise. Aborting the signal rejects the fetch or the read under way.
 */
import type { DownloadProgress } from './types';

interface FetchFileOptions {
  headers?: Record<string, string>;
  onProgress?: (progress: DownloadProgress) => void;
  signal?: AbortSignal;
}

export const fetchFile = async (url: string, options: FetchFileOptions): Promise<Blob> => {
  const { headers, onProgress, signal } = options;
  const response = await fetch(url, { headers, signal });
  // Only status 200 means that the response contains the whole file.
  if (response.status !== 200) {
    throw new Error(`The file could not be loaded (${response.status})`);
  }
  const type = response.headers.get('content-type') ?? '';
  if (!response.body || !onProgress) {
    return response.blob();
  }

  // A missing or unreadable length gives 0, which stands for unknown.
  const contentLength = Number(response.headers.get('content-length')) || 0;
  const reader = response.body.getReader();
  const chunks: BlobPart[] = [];
  let bytesWritten = 0;
  for (;;) {
    const { done, value } = await reader.read();
    if (done) {
      break;
    }
    chunks.push(value);
    bytesWritten += value.byteLength;
    // Reports the running total: pieces of 3 and 5 bytes give 3, then 8.
    onProgress({ bytesWritten, contentLength });
  }
  return new Blob(chunks, { type });
};
