import { isHls } from './hls';

interface MediaFailure {
  code: 'media' | 'network';
  message: string;
}

export interface LiveWindow {
  /** The live position in the element's own time. It increases continuously. */
  position: number;
  /** How far the listener can seek back from there. */
  length: number;
}

export interface AttachedMedia {
  /** Undefined for anything that isn't live HLS. */
  live(): LiveWindow | undefined;
  /** Ends the download. If the browser can do that, the element stays filled. */
  rest(): void;
  detach(): void;
}

const clearElement = (element: HTMLMediaElement): void => {
  element.removeAttribute('src');
  element.load();
};

type Report = (failure: MediaFailure) => void;

const NETWORK_ERROR = 2;

/**
 * How often each address has failed. Chromium remembers an empty answer for minutes; only another
 * fragment makes it ask again.
 */
const failures = new Map<string, number>();

const attachPlain = (
  element: HTMLMediaElement,
  url: string,
  live: boolean,
  onFailure: Report,
): AttachedMedia => {
  const reportError = (): void => {
    const { error } = element;
    // A late event can belong to the media before, whose error is gone.
    if (!error) return;
    const isNetwork = error.code === NETWORK_ERROR || !navigator.onLine;
    if (!isNetwork) failures.set(url, (failures.get(url) ?? 0) + 1);
    onFailure({ code: isNetwork ? 'network' : 'media', message: error.message });
  };
  element.addEventListener('error', reportError);
  const count = failures.get(url);
  element.src = count ? `${url}#${count}` : url;
  element.load();
  return {
    live: () => {
      const { seekable } = element;
      if (!live || element.duration !== Infinity || seekable.length === 0) {
        return undefined;
      }
      const position = seekable.end(seekable.length - 1);
      return { position, length: position - seekable.start(0) };
    },
    rest: () => clearElement(element),
    detach: () => {
      element.removeEventListener('error', reportError);
      clearElement(element);
    },
  };
};

/** `onBreak` is told early of a fault that only a new start mends: what is loaded still plays. */
export type AttachMedia = (
  element: HTMLMediaElement,
  onFailure: Report,
  onBreak?: Report,
) => AttachedMedia;

const isHlsWanted = (): boolean => typeof globalThis.MediaSource !== 'undefined';

export const prepareHls = async (): Promise<void> => {
  if (isHlsWanted()) await import('./hlsMedia');
};

/**
 * Loads the code that an address needs. Attaching is a separate, synchronous step, so that the
 * caller can skip it if another track was chosen in the meantime.
 *
 * If `MediaSource` exists, hls.js plays HLS, even if the browser could do it itself, because hls.js
 * knows the exact live position. Phones without `MediaSource` use their own player.
 */
export const prepareMedia = async (url: string, type?: string): Promise<AttachMedia> => {
  const plain: AttachMedia = (element, onFailure) =>
    attachPlain(element, url, isHls(url, type), onFailure);
  if (!isHls(url, type) || !isHlsWanted()) {
    return plain;
  }
  const { attachHls, isSupported } = await import('./hlsMedia');
  return isSupported() ? attachHls(url) : plain;
};
