/*
 * Turns what a player does into the parent's two callbacks: `send` passes on one event, `report` a
 * complete state. Both read the handlers through a ref, so effects can depend on them without
 * running again for each new handler.
 */
import { useCallback, useRef } from 'react';
import { useLatestRef } from '../shared/useLatestRef';
import { initialVideoState } from './parse';
import type { VideoEventType, VideoPlayerState, VideoPlayerViewProps } from './types';

export type Handlers = Pick<VideoPlayerViewProps, 'onPlayerEvent' | 'onStateChanged'>;

/** Tells the app what the player does. `readState` returns nothing while there is no player. */
export const usePlayerReports = (
  handlers: Handlers,
  readState: () => Partial<VideoPlayerState> | undefined,
) => {
  const latest = useLatestRef({ ...handlers, readState });
  const isFullscreen = useRef(false);

  const send = useCallback(
    (type: VideoEventType, payload: object = {}): void => {
      latest.current.onPlayerEvent?.({ type, payload: JSON.stringify(payload) });
    },
    [latest],
  );

  const report = useCallback((): void => {
    const state = latest.current.readState();
    if (!state) return;
    // The later parts win: defaults fill what a platform leaves out, and fullscreen is known only
    // here.
    const complete = { ...initialVideoState, ...state, isFullscreen: isFullscreen.current };
    latest.current.onStateChanged?.(complete);
  }, [latest]);

  const setFullscreen = useCallback(
    (on: boolean): void => {
      // The flag starts as false, so `setFullscreen(false)` tells the parent something only after
      // a `setFullscreen(true)`.
      if (isFullscreen.current === on) return;
      isFullscreen.current = on;
      send('Player.TOGGLE_FULLSCREEN', { fullscreen: on });
      report();
    },
    [report, send],
  );

  return { send, report, setFullscreen };
};
