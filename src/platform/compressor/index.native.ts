import { Platform } from 'react-native';
import { Audio, Image, Video } from 'react-native-compressor';
import type { CompressFile } from './types';

/**
 * Android's half reads MP3 and WAV only: of a voice recording, which is neither, it makes an empty
 * file or noise. Recordings are small there as they are.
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

/** The library names files with one slash, three or no scheme at all, and failures with nothing. */
export const compressFile: CompressFile = async (fileType, path) => {
  const copy = await compress(fileType, path);
  return copy ? copy.replace(/^(file:)?\/*/, 'file:///') : path;
};
