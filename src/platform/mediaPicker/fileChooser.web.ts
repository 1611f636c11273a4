import type { MediaSource, MediaType } from './types';

const accepted: Record<MediaType, string> = { photo: 'image/*', video: 'video/*' };

/** Nothing when the listener closes the chooser without a choice. */
export const chooseFile = (type: MediaType, from: MediaSource): Promise<File | undefined> =>
  new Promise((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = accepted[type];
    // Telephones open their camera; computers, which ignore it, their files.
    if (from === 'camera') input.setAttribute('capture', 'environment');
    input.hidden = true;
    const settle = (): void => {
      resolve(input.files?.[0]);
      input.remove();
    };
    input.addEventListener('change', settle);
    input.addEventListener('cancel', settle);
    // Some browsers forget a chooser whose input isn't part of the page.
    document.body.append(input);
    input.click();
  });
