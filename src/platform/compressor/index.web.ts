import { files } from '../files';
import { putBlob } from '../files/database';
import type { CompressFile } from './types';

const QUALITY = 0.5;
/** The same limit as on phones, in pixels. */
const LONGEST_SIDE = 1280;

const draw = (picture: ImageBitmap): HTMLCanvasElement => {
  const scale = Math.min(1, LONGEST_SIDE / Math.max(picture.width, picture.height));
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(picture.width * scale);
  canvas.height = Math.round(picture.height * scale);
  const context = canvas.getContext('2d');
  if (context) {
    // Transparent areas would become black.
    context.fillStyle = 'white';
    context.fillRect(0, 0, canvas.width, canvas.height);
    context.drawImage(picture, 0, 0, canvas.width, canvas.height);
  }
  return canvas;
};

const shrink = async (blob: Blob): Promise<Blob | null> => {
  // Browsers can't read every kind of picture that phones take.
  const picture = await createImageBitmap(blob).catch(() => null);
  if (!picture) return null;
  const canvas = draw(picture);
  picture.close();
  return new Promise((resolve) => canvas.toBlob(resolve, 'image/jpeg', QUALITY));
};

/** Browsers can't compress videos or recordings. */
export const compressFile: CompressFile = async (fileType, path) => {
  if (fileType !== 'Image') return path;
  const blob = await (await fetch(await files.resolve(path))).blob();
  const smaller = await shrink(blob);
  if (!smaller || smaller.size >= blob.size) return path;
  const copy = `${files.temporaryPath}small-${performance.now()}-${Math.random()}.jpg`;
  await putBlob(copy, smaller);
  return copy;
};
