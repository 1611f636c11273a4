import type { ReactNode, Ref } from 'react';

/** Content of the `pc` text. */
export interface VideoPlayerConfig {
  generic: {
    isAutoplay?: boolean;
    isDvrEnabled?: boolean;
    vodStartSeconds?: number;
    isEmbedded?: boolean;
  };
  web?: { baseUrl?: string; allowBackButtonInFullscreen?: boolean };
  pluginData?: Record<string, unknown>;
}

/** Content of the `mc` text. */
export interface VideoMediaCollection {
  meta: { title?: string; images?: { kind: string; url: string }[] };
  pluginData?: Record<string, unknown>;
  subtitles?: {
    kind: string;
    languageCode: string;
    sources: { kind: string; url: string }[];
  }[];
  streams: {
    kind: string;
    isAudioOnly?: boolean;
    media: {
      url?: string;
      mimeType?: string;
      audios?: { kind: string; languageCode: string }[];
    }[];
  }[];
  live?: { dvrWindowSeconds: number };
}

export interface VideoPlayerState {
  isPlaying: boolean;
  isBuffering: boolean;
  isAtEnd: boolean;
  isLive: boolean;
  isAudio: boolean;
  isFullscreen: boolean;
  currentTime: number;
  duration: number;
  isRemotePlayback: boolean;
  libVersionNumber: string;
}

export type VideoEventType =
  | 'Player.SETUP_VIEW_COMPLETE'
  | 'Player.TOGGLE_FULLSCREEN'
  | 'Player.POSTER_FRAME_PRESSED'
  | 'Player.EVENT_INIT'
  | 'Player.EVENT_PLAY_STREAM'
  | 'Player.EVENT_PAUSE_STREAM'
  | 'Player.EVENT_END_STREAM'
  | 'Player.EVENT_ERROR';

/** `payload` is JSON text: `{fullscreen}` for TOGGLE_FULLSCREEN, `{isCritical, message}` for ERROR. */
export interface PlayerViewEvent {
  type: VideoEventType;
  payload: string;
}

export interface VideoPlayerHandle {
  play(): void;
  stop(): void;
  setFullscreen(on: boolean): void;
}

export type IOSScreenOrientation = 'landscape' | 'portrait';

/** Properties of `ZnvPlayerView`, the component that this capability exports. It fills its parent. */
export interface VideoPlayerViewProps {
  ref?: Ref<VideoPlayerHandle>;
  pc: string;
  mc: string;
  onPlayerEvent?: (event: PlayerViewEvent) => void;
  onStateChanged?: (state: VideoPlayerState) => void;
  fullscreenOrientationIOS?: IOSScreenOrientation[];
  /** A browser draws the video above everything else, except for these. */
  children?: ReactNode;
}
