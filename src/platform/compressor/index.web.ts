import { files } from '../files';
import { putBlob } from '../files/database';
import { toJpeg } from '../shared/toJpeg';
import type { CompressFile } from './types';

const QUALITY = 0.5;
/** The same limit as on phones, in pixels. */
const LONGEST_SIDE = 1280;

const shrink = async (blob: Blob): Promise<Blob | null> => {
  // Browsers can't read every kind of picture that phones take.
  const picture = await createImageBitmap(blob).catch(() => null);
  if (!picture) return null;
  const { width, height } = picture;
  const scale = Math.min(1, LONGEST_SIDE / Math.max(width, height));
  const size = { width: Math.round(width * scale), height: Math.round(height * scale) };
  return toJpeg(picture, { left: 0, top: 0, width, height }, size, QUALITY);
};

/**
 * Browsers can't compress videos or recordings. Of a photo the copy is used even if it is larger,
 * because the original may tell where it was taken.
 */
export const compressFile: CompressFile = async (fileType, path) => {
  if (fileType !== 'Image') return path;
  const blob = await (await fetch(await files.resolve(path))).blob();
  const compressed = await shrink(blob);
  if (!compressed) return path;
  const copy = `${files.temporaryPath}compressed-${performance.now()}-${Math.random()}.jpg`;
  await putBlob(copy, compressed);
  return copy;
};
