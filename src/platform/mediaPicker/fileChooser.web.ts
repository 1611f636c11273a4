import type { MediaSource, MediaType } from './types';

const accepted: Record<MediaType, string> = { photo: 'image/*', video: 'video/*' };

/** Resolves with undefined if the listener closes the dialog without a choice. */
export const chooseFile = (type: MediaType, from: MediaSource): Promise<File | undefined> =>
  new Promise((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = accepted[type];
    // Phones open the camera. Computers ignore this attribute and open the file dialog.
    if (from === 'camera') input.setAttribute('capture', 'environment');
    input.hidden = true;
    const settle = (): void => {
      resolve(input.files?.[0]);
      input.remove();
    };
    input.addEventListener('change', settle);
    input.addEventListener('cancel', settle);
    // In some browsers the dialog only works if the input is part of the page.
    document.body.append(input);
    input.click();
  });
