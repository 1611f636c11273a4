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
  (Object.keys(ACTIONS) as AudioCapability[]).forEach((name) => {
    // Left to the browser, "stop" would only pause a live stream, which would go on loading.
    const isHandled = name === 'stop' || capabilities.includes(name);
    setHandler(
      ACTIONS[name],
      isHandled ? ({ seekTime }) => remote(name, seekTime ?? undefined) : null,
    );
  });
};

type Description = Pick<AudioTrack, 'title' | 'artist' | 'album' | 'artwork'>;

const describe = ({ title, artist, album }: Description, artwork?: string): MediaMetadata =>
  new MediaMetadata({
    title: title ?? '',
    artist: artist ?? '',
    album: album ?? '',
    artwork: artwork ? [{ src: artwork }] : [],
  });

let shown: Description | null = null;

const setMetadata = (media: Description | null): void => {
  if (!isSupported() || typeof MediaMetadata === 'undefined') return;
  shown = media;
  navigator.mediaSession.metadata = media && describe(media);
  if (!media?.artwork) return;
  // The browser can't load a downloaded picture directly; it needs a temporary address.
  files.resolve(media.artwork).then(
    (artwork) => {
      if (shown === media) navigator.mediaSession.metadata = describe(media, artwork);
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
    // Some refuse only an endless duration, and would go on showing the audio before.
    if (duration === Infinity) showPosition(0, 0);
  }
};

let ownControls: Controls = [[], () => undefined];
let ownTrack: AudioTrack | null = null;
/** Belongs to the video or message that has the controls. */
let borrower: Remote | undefined;

export const showControls = (...controls: Controls): void => {
  ownControls = controls;
  if (!borrower) setControls(ownControls);
};

export const showMetadata = (track: AudioTrack | null): void => {
  ownTrack = track;
  if (!borrower) setMetadata(ownTrack);
};

/**
 * Gives lock screen and media keys to a video or a message; the returned function takes them back.
 * Without a description, the browser shows the page's title.
 */
export const lendControls = (media: Description | null, remote: Remote): (() => void) => {
  borrower = remote;
  setControls([['play', 'pause'], remote]);
  setMetadata(media);
  // The browser knows the position itself.
  showPosition(0, 0);
  return () => {
    if (borrower !== remote) return;
    borrower = undefined;
    setControls(ownControls);
    setMetadata(ownTrack);
  };
};

const toPlaybackState = (state: AudioState): MediaSessionPlaybackState => {
  if (state === 'playing' || state === 'buffering') return 'playing';
  return state === 'none' ? 'none' : 'paused';
};

/** Keeps lock screen, notification and media keys in sync with the player. */
export const followPlayer = (player: Pick<AudioPlayer, 'on'>): void => {
  if (!isSupported()) return;
  player.on('activeTrack', ({ track }) => showMetadata(track));
  player.on('progress', ({ position, duration }) => {
    // A place in the time-shift window isn't the element's own time, at which browsers would seek.
    if (!borrower) showPosition(position, ownTrack?.isEndless ? Infinity : duration);
  });
  player.on('state', ({ state }) => {
    navigator.mediaSession.playbackState = toPlaybackState(state);
  });
};
