import { files } from '../files';
import type { AudioCapability, AudioPlayer, AudioState, AudioTrack } from './types';

type Remote = (name: AudioCapability, seconds?: number) => void;

const ACTIONS: Record<AudioCapability, MediaSessionAction> = {
  play: 'play',
  pause: 'pause',
  stop: 'stop',
  jumpForward: 'seekforward',
  jumpBackward: 'seekbackward',
  seekTo: 'seekto',
};

/** Browsers throw an error for actions that they don't support. */
const setHandler = (
  action: MediaSessionAction,
  handler: MediaSessionActionHandler | null,
): void => {
  try {
    navigator.mediaSession.setActionHandler(action, handler);
  } catch {
    // The browser doesn't support this control.
  }
};

const isSupported = (): boolean => 'mediaSession' in navigator;

type Controls = readonly [capabilities: readonly AudioCapability[], remote: Remote];

const setControls = ([capabilities, remote]: Controls): void => {
  if (!isSupported()) return;
  (Object.keys(ACTIONS) as AudioCapability[]).forEach((name) =>
    setHandler(
      ACTIONS[name],
      capabilities.includes(name) ? ({ seekTime }) => remote(name, seekTime ?? undefined) : null,
    ),
  );
};

let own: Controls = [[], () => undefined];
let isLent = false;

export const showControls = (...controls: Controls): void => {
  own = controls;
  if (!isLent) setControls(own);
};

/** Gives the media keys to a video; the returned function takes them back. */
export const lendControls = (remote: Remote): (() => void) => {
  isLent = true;
  setControls([['play', 'pause'], remote]);
  return () => {
    isLent = false;
    setControls(own);
  };
};

const describe = ({ title, artist, album }: AudioTrack, artwork?: string): MediaMetadata =>
  new MediaMetadata({
    title: title ?? '',
    artist: artist ?? '',
    album: album ?? '',
    artwork: artwork ? [{ src: artwork }] : [],
  });

let shown: AudioTrack | null = null;

export const showMetadata = (track: AudioTrack | null): void => {
  if (!isSupported() || typeof MediaMetadata === 'undefined') return;
  shown = track;
  navigator.mediaSession.metadata = track && describe(track);
  if (!track?.artwork) return;
  // The browser can't load a downloaded picture directly; it needs a temporary address.
  files.resolve(track.artwork).then(
    (artwork) => {
      if (shown === track) navigator.mediaSession.metadata = describe(track, artwork);
    },
    () => undefined,
  );
};

const showPosition = (position: number, duration: number): void => {
  try {
    navigator.mediaSession.setPositionState(
      duration > 0 ? { position: Math.min(position, duration), duration } : undefined,
    );
  } catch {
    // Not every browser supports this; the lock screen then shows no progress bar.
  }
};

const toPlaybackState = (state: AudioState): MediaSessionPlaybackState => {
  if (state === 'playing' || state === 'buffering') return 'playing';
  return state === 'none' ? 'none' : 'paused';
};

/** Keeps lock screen, notification and media keys in sync with the player. */
export const followPlayer = (player: Pick<AudioPlayer, 'on'>): void => {
  if (!isSupported()) return;
  player.on('activeTrack', ({ track }) => showMetadata(track));
  player.on('progress', ({ position, duration }) => showPosition(position, duration));
  player.on('state', ({ state }) => {
    navigator.mediaSession.playbackState = toPlaybackState(state);
  });
};
