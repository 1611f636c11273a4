import type { Subscription } from '../shared/emitter';

export type AudioState =
  'none' | 'loading' | 'ready' | 'playing' | 'buffering' | 'paused' | 'stopped' | 'ended' | 'error';

/** What the player reads of a track. The record itself is kept and given back as it came. */
export interface AudioTrack {
  id?: string;
  /** Address of the media; "file:///documents/…" names work too. */
  url: string;
  title?: string | null;
  artist?: string | null;
  album?: string | null;
  /** "hls" for addresses that don't end in ".m3u8". */
  type?: string;
  artwork?: string | null;
  /** Lock screen and headset stop it where they pause others. */
  isLiveStream?: boolean;
  /** A stream: loaded when it plays, afresh after each stop; its end is a failure. */
  isEndless?: boolean;
}

/** Seconds. A live stream's duration is its time-shift window, 0 without one; never infinite. */
export interface AudioProgress {
  position: number;
  duration: number;
  buffered: number;
}

/** Controls on lock screen, notification and headset. */
export type AudioCapability = 'play' | 'pause' | 'stop' | 'jumpForward' | 'jumpBackward' | 'seekTo';

export interface AudioUpdateOptions {
  forwardJumpInterval?: number;
  backwardJumpInterval?: number;
  /** Seconds between two progress events. */
  progressUpdateEventInterval?: number;
  /** The browser's controls. A phone's follow from the track, which is live or not. */
  capabilities?: AudioCapability[];
}

export interface AudioError {
  /** `media`: not found or not playable; `network`: no answer, broken off, a live stream's end. */
  code: 'media' | 'network';
  message: string;
}

/** The phone's player has moved already: what is left is to take note. */
interface RemoteMove {
  isDone?: boolean;
}

/**
 * Order that callers rely on: `add` → activeTrack, then state "ready"; `play` → "playing";
 * `reset` → "none". A track that ends does so with "stopped" (iOS: "paused"), position at its end.
 */
export interface AudioEvents {
  state: { state: AudioState };
  /** At the set interval while playing, and at once after a seek, a start and a stop. */
  progress: AudioProgress;
  /** Each second that a phone's player plays, also while the phone holds the app's timers back. */
  awake: undefined;
  activeTrack: { index: number | null; track: AudioTrack | null };
  error: AudioError;
  remotePlay: undefined;
  remotePause: undefined;
  remoteStop: undefined;
  remoteJumpForward: RemoteMove & { interval: number };
  remoteJumpBackward: RemoteMove & { interval: number };
  remoteSeek: RemoteMove & { position: number };
}

export type AudioEventName = keyof AudioEvents;

export interface AudioPlayer {
  readonly supported: boolean;
  /** Runs `service` once when the player starts; it installs the listeners. */
  registerPlaybackService(service: () => Promise<void> | void): void;
  setup(): Promise<void>;
  updateOptions(options: AudioUpdateOptions): Promise<void>;
  setRepeatMode(mode: 'off' | 'track'): Promise<void>;

  getQueue(): Promise<AudioTrack[]>;
  /** Loads the last of the given tracks; the queue holds one. */
  add(tracks: AudioTrack[]): Promise<void>;
  /** Stops and empties the queue. */
  reset(): Promise<void>;
  getActiveTrackIndex(): Promise<number | undefined>;
  getTrack(index: number): Promise<AudioTrack | undefined>;
  /** Replaces title, artist and picture on the lock screen. */
  updateMetadata(
    index: number,
    metadata: Pick<AudioTrack, 'title' | 'artist' | 'artwork'>,
  ): Promise<void>;

  /**
   * Settles when sound starts, or when a later command made it pointless. Rejects when the media
   * fails (state "error") or the browser wants a tap first (state "paused" or "ready").
   */
  play(): Promise<void>;
  pause(): Promise<void>;
  /** Playing again starts on-demand media where they stopped, a live stream at live. */
  stop(): Promise<void>;
  /** While the media load, the position is remembered: they begin there. */
  seekTo(seconds: number): Promise<void>;
  getProgress(): Promise<AudioProgress>;
  getState(): Promise<AudioState>;
  /** The listener closes the app. What plays goes on; what doesn't leaves no controls behind. */
  leave(): void;

  on<Name extends AudioEventName>(
    name: Name,
    listener: (event: AudioEvents[Name]) => void,
  ): Subscription;
}
