import type { Subscription } from '../shared/emitter';

export type AudioState =
  'none' | 'loading' | 'ready' | 'playing' | 'buffering' | 'paused' | 'stopped' | 'ended' | 'error';

/** The fields that the player reads. It returns the same object, with any further fields. */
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
  /** Lock screen and headset stop a live stream, but pause other tracks. */
  isLiveStream?: boolean;
  /** A stream: it loads on `play`, and again after each stop. If it ends, that is an error. */
  isEndless?: boolean;
}

/** In seconds. For a live stream, `duration` is the time-shift window, or 0 without one. */
export interface AudioProgress {
  position: number;
  duration: number;
  buffered: number;
}

/** Controls on lock screen, notification and headset. */
export type AudioCapability = 'play' | 'pause' | 'stop' | 'jumpForward' | 'jumpBackward' | 'seekTo';

export interface AudioUpdateOptions {
  /** Seconds between two progress events. */
  progressUpdateEventInterval?: number;
  /** Only for browsers. On phones, the controls depend on whether the track is live. */
  capabilities?: AudioCapability[];
}

export interface AudioError {
  /** `media`: not found or not playable; `network`: no answer, connection lost, stream ended. */
  code: 'media' | 'network';
  message: string;
}

interface RemoteMove {
  /** The phone's player has already moved, so the app must not seek again. */
  isDone?: boolean;
}

/**
 * Callers rely on this: `add` → activeTrack; `play` → "buffering", also while the track still loads,
 * then "playing"; `reset` → "none". At the end of a track: "stopped" (iOS: "paused"), with the
 * position at the end.
 */
export interface AudioEvents {
  state: { state: AudioState };
  /** At the set interval while playing, and at once after a seek, a start and a stop. */
  progress: AudioProgress;
  /** At least every second while the player plays, even when the device holds back the app's timers. */
  awake: undefined;
  activeTrack: { track: AudioTrack | null };
  error: AudioError;
  /** Another browser tab of the app has started to play, or fallen asleep. */
  otherTab: { isAsleep: boolean };
  remotePlay: undefined;
  remotePause: undefined;
  remoteStop: undefined;
  remoteJumpForward: RemoteMove;
  remoteJumpBackward: RemoteMove;
  remoteSeek: RemoteMove & { position: number };
}

export interface AudioPlayer {
  /** Runs `service` once when the player starts; it installs the listeners. */
  registerPlaybackService(service: () => Promise<void> | void): void;
  setup(): Promise<void>;
  /**
   * Loads the code that the first stream needs. Call this when the app is idle: streams then start
   * sooner, also in a page that stays open while the station publishes a new version.
   */
  prepareStreams(): Promise<void>;
  updateOptions(options: AudioUpdateOptions): Promise<void>;
  setRepeatMode(mode: 'off' | 'track'): Promise<void>;

  /** Loads a track in place of the one before. */
  add(track: AudioTrack): Promise<void>;
  /** Stops and removes the track. */
  reset(): Promise<void>;
  getTrack(): Promise<AudioTrack | null>;
  /** Replaces what the lock screen says about the track. */
  updateMetadata(
    metadata: Pick<AudioTrack, 'title' | 'artist' | 'album' | 'artwork'>,
  ): Promise<void>;

  /**
   * Resolves when the audio starts, or when a later command replaces this one. Rejects if the audio
   * fails (state "error") or the browser requires a tap first (state "paused").
   */
  play(): Promise<void>;
  pause(): Promise<void>;
  /** The next `play` resumes a track at its position, and a live stream at the live position. */
  stop(): Promise<void>;
  /** While the track loads, the position is stored, and playback starts there. */
  seekTo(seconds: number): Promise<void>;
  getProgress(): Promise<AudioProgress>;
  getState(): Promise<AudioState>;
  /**
   * The time at which the sleep timer ends; 0 calls it off. A phone then reports "awake" at that
   * moment, and a phone call that ends later doesn't resume what played before.
   */
  sleepAt(time: number): void;
  /** Called when the listener closes the app. Removes the system's controls if nothing plays. */
  leave(): void;

  on<Name extends keyof AudioEvents>(
    name: Name,
    listener: (event: AudioEvents[Name]) => void,
  ): Subscription;
}
