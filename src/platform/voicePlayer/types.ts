export interface VoicePlayer {
  /** Rejects when nothing can be played. */
  play(): Promise<void>;
  pause(): void;
  /** Milliseconds. */
  getPosition(): number;
  /** Milliseconds; undefined until it is known. */
  getDuration(): number | undefined;
  /** The player can't be used afterwards. */
  release(): void;
}

interface VoicePlayerEvents {
  /** It starts or stops. The system pauses it too, for example for a call or another app. */
  onPlaying: (isPlaying: boolean) => void;
  /** The end is reached; the next `play` starts at the beginning. */
  onEnded: () => void;
  /** The recording is missing or can't be played. */
  onFailure: (error: Error) => void;
}

/** Plays a recording, from a file or an address, beside the app's own player. */
export type CreateVoicePlayer = (source: string, events: VoicePlayerEvents) => VoicePlayer;
