import Hls from 'hls.js';
import type { AttachMedia } from './mediaSource';

type Report = Parameters<AttachMedia>[1];

const RECOVERIES = 2;

const watchErrors = (player: Hls, onFailure: Report): void => {
  let recoveries = 0;
  player.on(Hls.Events.ERROR, (_event, data) => {
    if (!data.fatal) {
      return;
    }
    if (data.type === Hls.ErrorTypes.MEDIA_ERROR && recoveries < RECOVERIES) {
      recoveries += 1;
      // The error has ended the loading, which a recovery only continues.
      player.startLoad();
      player.recoverMediaError();
      return;
    }
    const missing = data.response?.code !== undefined && data.response.code >= 400;
    const network = data.type === Hls.ErrorTypes.NETWORK_ERROR && !missing;
    onFailure({ code: network ? 'network' : 'media', message: data.details });
  });
};

/**
 * The loaded part of a live stream plays on for about 13 s. Longer delays between the attempts would
 * let it run out after the server is back, and a short fault would be heard.
 */
const PLAYLIST_RETRIES = { maxNumRetry: 9, retryDelayMs: 1000, maxRetryDelayMs: 3000 };

/** Only once something is loaded: a stream that can't start is reported soon. */
const outlastFaults = (player: Hls): void =>
  player.once(Hls.Events.FRAG_BUFFERED, () => {
    const { default: policy } = player.config.playlistLoadPolicy;
    player.config.playlistLoadPolicy = { default: { ...policy, errorRetry: PLAYLIST_RETRIES } };
  });

/**
 * hls.js goes on trying, but only a new start helps if the address has expired, or if the station
 * counts its segments anew.
 */
const noticeBreak = (player: Hls, onBreak: Report): void => {
  const starts = new Map<number, number>();
  player.on(Hls.Events.LEVEL_UPDATED, (_event, { level, details }) => {
    const isAnew = details.endSN < (starts.get(level) ?? 0);
    starts.set(level, details.startSN);
    if (isAnew) onBreak({ code: 'network', message: 'The stream has begun anew' });
  });
  player.on(Hls.Events.ERROR, (_event, { details, response }) => {
    const isRefused = details === Hls.ErrorDetails.LEVEL_LOAD_ERROR && response?.code === 403;
    if (isRefused && starts.size > 0) onBreak({ code: 'media', message: details });
  });
};

/** Old browsers lack what hls.js needs. */
export const isSupported = (): boolean => Hls.isSupported();

/**
 * While it is paused, a live stream would go on asking for its playlist: with a long time-shift
 * window that is about 25 MB an hour. A jump needs the loading even then.
 */
const restWhilePaused = (player: Hls, element: HTMLMediaElement): (() => void) => {
  const follow = (): void => {
    const isResting = element.paused && !element.seeking && player.latestLevelDetails?.live;
    if (isResting) player.stopLoad();
    else if (!player.loadingEnabled) player.startLoad();
  };
  const events = ['play', 'pause', 'seeking', 'seeked'];
  events.forEach((name) => element.addEventListener(name, follow));
  return () => events.forEach((name) => element.removeEventListener(name, follow));
};

export const attachHls =
  (url: string): AttachMedia =>
  (element, onFailure, onBreak) => {
    const player = new Hls({
      backBufferLength: 60,
      // Where the data ends, hls.js would jump to what else is loaded: the few seconds at live.
      frontBufferFlushThreshold: 60,
      // It would start the element again if the listener pauses before the playlist has loaded.
      interstitialsController: undefined,
    });
    watchErrors(player, onFailure);
    outlastFaults(player);
    if (onBreak) noticeBreak(player, onBreak);
    player.loadSource(url);
    player.attachMedia(element);
    const endRest = restWhilePaused(player, element);
    return {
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
        endRest();
        player.destroy();
      },
    };
  };
