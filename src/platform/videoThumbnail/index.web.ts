/*
 * Makes a JPEG data address from a picture near the start of a video. An element that is never
 * added to the page loads the file and seeks; only after `seeked` is its frame drawn on a canvas
 * and read.
 */
import { files } from '../files';
import type { MakeThumbnail } from './types';

const WIDTH = 640;
const TIMEOUT_MS = 10_000;
/** Many videos begin with a black picture, so the thumbnail is taken a little later. */
const FIRST_SECOND = 1;

const loadFrame = async (element: HTMLVideoElement, address: string): Promise<void> => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const frame = new Promise<void>((resolve, reject) => {
    timer = setTimeout(() => reject(new Error('The film takes too long')), TIMEOUT_MS);
    element.addEventListener('seeked', () => resolve());
    element.addEventListener('error', () => reject(new Error('The film cannot be read')));
    element.addEventListener('loadedmetadata', () => {
      const { duration } = element;
      // A film of 10 seconds gives 1, one of 1.2 seconds gives 0.6, so the position stays inside
      // short films.
      element.currentTime = Number.isFinite(duration) ? Math.min(FIRST_SECOND, duration / 2) : 0.1;
    });
  });
  // Set after the listeners are in place, so that no event is missed.
  element.src = address;
  await frame.finally(() => clearTimeout(timer));
};

const drawFrame = (element: HTMLVideoElement): string => {
  const { videoWidth, videoHeight } = element;
  if (!videoWidth || !videoHeight) throw new Error('The film has no pictures');
  const canvas = document.createElement('canvas');
  canvas.width = Math.min(WIDTH, videoWidth);
  // Keeps the proportions: 1920 × 1080 becomes 640 × 360. A narrower video isn't enlarged.
  canvas.height = Math.round((canvas.width * videoHeight) / videoWidth);
  canvas.getContext('2d')?.drawImage(element, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL('image/jpeg', 0.7);
};

export const makeThumbnail: MakeThumbnail = async (source) => {
  const element = document.createElement('video');
  element.muted = true;
  element.playsInline = true;
  // A canvas can only be read if the video's host allows it.
  element.crossOrigin = 'anonymous';
  try {
    await loadFrame(element, await files.resolve(source));
    return drawFrame(element);
  } finally {
    // `load` without a source makes the browser let go of the film, also after a failure.
    element.removeAttribute('src');
    element.load();
  }
};
