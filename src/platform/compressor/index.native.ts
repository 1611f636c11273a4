import { Platform } from 'react-native';
import { Audio, Image, Video } from 'react-native-compressor';
import type { CompressFile } from './types';

/**
 * On Android the library reads only MP3 and WAV. Other formats, such as voice recordings, become an
 * empty file or noise. They are small enough without compression.
 */
const isAudioReadable = (path: string): boolean =>
  Platform.OS === 'ios' || /\.(mp3|wav)$/i.test(path);

const compress: CompressFile = async (fileType, path) => {
  if (fileType === 'Image') {
    return Image.compress(path, { compressionMethod: 'manual', quality: 0.5 });
  }
  if (fileType === 'Video') return Video.compress(path, { compressionMethod: 'auto' });
  return isAudioReadable(path) ? Audio.compress(path, { quality: 'medium' }) : path;
};

/**
 * The library returns paths with or without "file:", and an empty text if it fails, for example
 * because the storage is full. The original isn't sent then: it may tell where it was taken.
 */
export const compressFile: CompressFile = async (fileType, path) => {
  const copy = await compress(fileType, path);
  if (!copy) throw new Error('The file could not be compressed');
  return copy.replace(/^(file:)?\/*/, 'file:///');
};
