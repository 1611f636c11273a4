import type Hls from 'hls.js';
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
  /** The element's own errors are already handled. */
  reportsErrors: boolean;
  /** Ends the download. If the browser can do that, the element stays filled. */
  rest(): void;
  detach(): void;
}

const clearElement = (element: HTMLMediaElement): void => {
  element.removeAttribute('src');
  element.load();
};

const attachPlain = (element: HTMLMediaElement, url: string, live: boolean): AttachedMedia => {
  element.src = url;
  element.load();
  return {
    reportsErrors: false,
    live: () => {
      const { seekable } = element;
      if (!live || element.duration !== Infinity || seekable.length === 0) {
        return undefined;
      }
      const position = seekable.end(seekable.length - 1);
      return { position, length: position - seekable.start(0) };
    },
    rest: () => clearElement(element),
    detach: () => clearElement(element),
  };
};

const RECOVERIES = 2;

const watchErrors = (
  player: Hls,
  library: typeof Hls,
  onFailure: (failure: MediaFailure) => void,
): void => {
  let recoveries = 0;
  player.on(library.Events.ERROR, (_event, data) => {
    if (!data.fatal) {
      return;
    }
    if (data.type === library.ErrorTypes.MEDIA_ERROR && recoveries < RECOVERIES) {
      recoveries += 1;
      // The error has ended the loading, which a recovery only continues.
      player.startLoad();
      player.recoverMediaError();
      return;
    }
    const missing = data.response?.code !== undefined && data.response.code >= 400;
    const network = data.type === library.ErrorTypes.NETWORK_ERROR && !missing;
    onFailure({ code: network ? 'network' : 'media', message: data.details });
  });
};

type AttachMedia = (
  element: HTMLMediaElement,
  onFailure: (failure: MediaFailure) => void,
) => AttachedMedia;

const isHlsWanted = (): boolean => typeof globalThis.MediaSource !== 'undefined';

export const prepareHls = async (): Promise<void> => {
  if (isHlsWanted()) await import('hls.js');
};

/**
 * Loads the code that an address needs. Attaching is a separate, synchronous step, so that the
 * caller can skip it if another track was chosen in the meantime.
 *
 * If `MediaSource` exists, hls.js plays HLS, even if the browser could do it itself, because hls.js
 * knows the exact live position. Phones without `MediaSource` use their own player.
 */
export const prepareMedia = async (url: string, type?: string): Promise<AttachMedia> => {
  const plain: AttachMedia = (element) => attachPlain(element, url, isHls(url, type));
  if (!isHls(url, type) || !isHlsWanted()) {
    return plain;
  }
  const { default: library } = await import('hls.js');
  return library.isSupported()
    ? (element, onFailure) => attachHls(library, element, url, onFailure)
    : plain;
};

/**
 * About as long as the loaded part of a live stream still plays: a short fault of the server isn't
 * heard then.
 */
const PLAYLIST_RETRIES = { maxNumRetry: 5, retryDelayMs: 1000, maxRetryDelayMs: 8000 };

/** Only once something is loaded: a stream that can't start is reported soon. */
const outlastFaults = (player: Hls, library: typeof Hls): void =>
  player.once(library.Events.FRAG_BUFFERED, () => {
    const { default: policy } = player.config.playlistLoadPolicy;
    player.config.playlistLoadPolicy = { default: { ...policy, errorRetry: PLAYLIST_RETRIES } };
  });

const attachHls = (
  library: typeof Hls,
  element: HTMLMediaElement,
  url: string,
  onFailure: (failure: MediaFailure) => void,
): AttachedMedia => {
  const player = new library({
    backBufferLength: 60,
    // It would start the element again if the listener pauses before the playlist has loaded.
    interstitialsController: undefined,
  });
  watchErrors(player, library, onFailure);
  outlastFaults(player, library);
  player.loadSource(url);
  player.attachMedia(element);
  return {
    reportsErrors: true,
    live: () => {
      const details = player.latestLevelDetails;
      const position = player.liveSyncPosition;
      // The playlist's start and end jump with each reload, but this position moves steadily.
      return details?.live && position !== null
        ? { position, length: details.totalduration - (player.targetLatency ?? 0) }
        : undefined;
    },
    rest: () => player.stopLoad(),
    detach: () => {
      player.destroy();
      clearElement(element);
    },
  };
};
