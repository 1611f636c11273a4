/*
 * Connects a `<video>` element to the app: it attaches the source, offers `play` and `stop`, and
 * turns the element's events into reports. Loading takes time, so `wantsPlay` keeps an early
 * `play` until `media` is set, and `stop` withdraws it. The caller must put `events` on the
 * element that `ref` points to. Volume and muting live in a module variable and so carry over to
 * the next video.
 */
import { type RefObject, useCallback, useEffect, useRef } from 'react';
import { onSilenced, silenceTabs } from '../audio/silenceTabs';
import { files } from '../files';
import { measure } from '../shared/liveWindow';
import { type AttachedMedia, prepareMedia } from '../shared/mediaSource';
import { type VideoSource } from './parse';
import type { VideoPlayerState } from './types';
import { type Handlers, usePlayerReports } from './usePlayerReports';

/** Who has muted a video, or turned it down, doesn't want the next one at full volume. */
let sound = { volume: 1, muted: false };

/** Loads the source into a `<video>` and reports its events. */
export const useVideoElement = (
  ref: RefObject<HTMLVideoElement | null>,
  source: VideoSource,
  handlers: Handlers,
) => {
  const media = useRef<AttachedMedia | null>(null);
  const wantsPlay = useRef(false);
  const { url, isLive, startSeconds } = source;

  const readState = (): Partial<VideoPlayerState> | undefined => {
    const element = ref.current;
    if (!element) return undefined;
    const { position, duration } = measure(element, media.current?.live());
    // Without data for the next moment, a video that isn't paused counts as buffering, not as
    // playing. A paused one is neither.
    const waiting = element.readyState < HTMLMediaElement.HAVE_FUTURE_DATA;
    return {
      isPlaying: !element.paused && !waiting,
      isBuffering: !element.paused && waiting,
      isAtEnd: element.ended,
      isLive,
      currentTime: position,
      duration,
    };
  };
  const { send, report, setFullscreen } = usePlayerReports(handlers, readState);

  const fail = useCallback(
    (message: string): void => send('Player.EVENT_ERROR', { isCritical: true, message }),
    [send],
  );

  const play = useCallback((): void => {
    wantsPlay.current = true;
    if (media.current) {
      ref.current?.play().catch((error: unknown) => {
        // The browser requires a tap first, so the listener starts the video with its controls.
        if (error instanceof Error && error.name === 'NotAllowedError') {
          // A refused start brings no `playing` event, so this report tells the parent that the
          // video still stands.
          report();
        }
      });
    }
  }, [ref, report]);

  useEffect(() => {
    const element = ref.current;
    if (element) Object.assign(element, sound);
    let current = true;
    const load = async (): Promise<void> => {
      if (!url) {
        throw new Error('The video has no address');
      }
      const attach = await prepareMedia(await files.resolve(url));
      // The player may have been closed, or given another address, during the two waits. Attaching
      // then would leave media that no cleanup detaches.
      if (current && element) {
        media.current = attach(element, ({ message }) => fail(message));
        if (wantsPlay.current) {
          play();
        }
      }
    };
    load().catch((error: unknown) => {
      // A failure of an address that is no longer wanted isn't reported.
      if (current) {
        fail(error instanceof Error ? error.message : '');
      }
    });
    return () => {
      current = false;
      media.current?.detach();
      media.current = null;
    };
  }, [ref, url, play, fail]);

  useEffect(() => onSilenced(() => ref.current?.pause()), [ref]);

  const events = {
    onLoadedMetadata: () => {
      if (ref.current && !isLive && startSeconds > 0) {
        // The position can be set reliably only once the metadata is there. A live video keeps its
        // own starting position.
        ref.current.currentTime = startSeconds;
      }
      send('Player.EVENT_INIT');
      report();
    },
    // Not when it goes on after a stall: the listener may have gone to another tab.
    onPlay: () => silenceTabs('playing'),
    onPlaying: () => {
      send('Player.EVENT_PLAY_STREAM');
      report();
    },
    onVolumeChange: () => {
      if (ref.current) sound = { volume: ref.current.volume, muted: ref.current.muted };
    },
    onWaiting: report,
    onTimeUpdate: report,
    onPause: () => {
      // Browsers also fire `pause` just before `ended`, when `ended` is already true; that one
      // isn't sent as a pause. Neither is one that comes while no source is attached.
      if (media.current && !ref.current?.ended) {
        send('Player.EVENT_PAUSE_STREAM');
      }
      report();
    },
    onEnded: () => {
      send('Player.EVENT_END_STREAM');
      report();
    },
  };

  const stop = useCallback((): void => {
    wantsPlay.current = false;
    ref.current?.pause();
  }, [ref]);

  return { events, play, stop, setFullscreen, send };
};
