/*
 * Takes a thumbnail with the native library and returns its path as an address.
 */
import { createVideoThumbnail } from 'react-native-compressor';
import type { MakeThumbnail } from './types';

export const makeThumbnail: MakeThumbnail = async (source) => {
  const { path } = await createVideoThumbnail(source, { quality: 0.7 });
  return path.includes('://') ? path : `file://${path}`;
};
