import type { Subscription } from '../shared/emitter';

export type CastState = 'noDevicesAvailable' | 'notConnected' | 'connecting' | 'connected';

export type CastPlayerState = 'idle' | 'loading' | 'buffering' | 'playing' | 'paused';

export interface CastMediaInfo {
  contentId?: string;
  contentType?: string;
  contentUrl: string;
  streamType?: 'live';
  /** Seconds. */
  streamDuration?: number;
  /** Comes back unchanged in the media status. */
  customData?: unknown;
  metadata?: {
    type: 'musicTrack';
    title?: string;
    artist?: string;
    images?: { url: string }[];
  };
}

export interface CastLoadRequest {
  autoplay?: boolean;
  queueType?: 'radioStation' | 'album';
  mediaInfo: CastMediaInfo;
  /** Seconds. Without it, playback starts at the beginning, or at the live position. */
  startTime?: number;
}

export interface CastMediaStatus {
  playerState: CastPlayerState;
  idleReason?: 'finished' | 'cancelled' | 'interrupted' | 'error';
  streamPosition: number;
  mediaInfo: CastMediaInfo | null;
}

export interface CastClient {
  /** Resolves when the cast device has answered; rejects if it can't load the audio. */
  loadMedia(request: CastLoadRequest): Promise<void>;
  pause(): Promise<void>;
  stop(): Promise<void>;
  seek(seconds: number): Promise<void>;
  getStreamPosition(): Promise<number | null>;
  getMediaStatus(): Promise<CastMediaStatus | null>;
  /** Lets the device report its status, also if nothing has changed. */
  requestStatus(): Promise<void>;
  onMediaStatusUpdated(listener: (status: CastMediaStatus | null) => void): Subscription;
  onMediaProgressUpdated(listener: (position: number, duration: number) => void): Subscription;
}

export interface CastSession {
  client: CastClient;
  getCastDevice(): Promise<{ friendlyName?: string } | null>;
}

export interface CastEvents {
  castState: CastState;
  sessionStarting: undefined;
  sessionStarted: CastSession;
  sessionStartFailed: undefined;
  /** The connection is back after it was lost; the loss itself only changes `castState`. */
  sessionResumed: CastSession;
  sessionEnding: undefined;
  sessionEnded: undefined;
}

export interface Cast {
  /** False on phones without the cast framework; every query then answers "none". */
  readonly supported: boolean;
  getCastState(): Promise<CastState>;
  getCurrentSession(): Promise<CastSession | null>;
  startDiscovery(): Promise<void>;
  /** Opens the system's own sheet to choose a device or to disconnect. */
  showCastDialog(): Promise<void>;
  on<Name extends keyof CastEvents>(
    name: Name,
    listener: (event: CastEvents[Name]) => void,
  ): Subscription;
}
