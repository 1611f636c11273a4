export interface VoicePlayer {
  /** Rejects when nothing can be played. */
  play(): Promise<void>;
  pause(): void;
  /** Milliseconds. */
  getPosition(): number;
  /** Milliseconds; nothing as long as it isn't known. */
  getDuration(): number | undefined;
  /** The player is of no use after that. */
  release(): void;
}

export interface VoicePlayerEvents {
  /** The end is reached; playing again begins anew. */
  onEnded: () => void;
  /** While it gets ready: there is no such recording, or none that can be played. */
  onFailure: (error: Error) => void;
}

/** Plays a recording, from a file or an address, beside the app's own player. */
export type CreateVoicePlayer = (source: string, events: VoicePlayerEvents) => VoicePlayer;
