import type { FileType } from '@radio/messenger/state';

/** Resolves with the path of a compressed copy, or with the given path if there is none. */
export type CompressFile = (fileType: FileType, path: string) => Promise<string>;
