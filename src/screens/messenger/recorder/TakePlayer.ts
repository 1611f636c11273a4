import { createVoicePlayer } from '@/platform/voicePlayer';
import { type VoicePlayer } from '@/platform/voicePlayer/types';

export type PlaybackState = 'finished' | 'paused' | 'playing';

export type Playback = {
  playbackState: PlaybackState;
  /** In whole seconds. */
  playbackDuration: number;
};

type Surroundings = {
  /** Called before playing; false if something else has started meanwhile. */
  beginVoice: () => Promise<boolean>;
  show: (changes: Partial<Playback>) => void;
  report: (error: unknown) => void;
};

const TICK_MS = 250;

/** Plays a finished recording, so that the listener can check it before it is sent. */
export class TakePlayer {
  private player?: VoicePlayer;
  private tick?: ReturnType<typeof setInterval>;

  constructor(private readonly surroundings: Surroundings) {}

  async play(path: string): Promise<void> {
    const { beginVoice, show, report } = this.surroundings;
    this.player ??= createVoicePlayer(path, {
      onPlaying: (isPlaying) => this.follow(isPlaying),
      onEnded: () => {
        clearInterval(this.tick);
        show({ playbackState: 'finished', playbackDuration: 0 });
      },
      onFailure: report,
    });
    const { player } = this;
    // The recording may be deleted at any time while the player starts.
    if (!(await beginVoice()) || player !== this.player) return;
    await player.play();
    if (player === this.player) this.follow(true);
  }

  pause(): void {
    this.player?.pause();
    this.follow(false);
  }

  release(): void {
    this.player?.release();
    this.player = undefined;
    clearInterval(this.tick);
  }

  private follow(isPlaying: boolean): void {
    const { show } = this.surroundings;
    clearInterval(this.tick);
    show({ playbackState: isPlaying ? 'playing' : 'paused' });
    if (!isPlaying) return;
    this.tick = setInterval(() => {
      const position = this.player?.getPosition() ?? 0;
      show({ playbackDuration: Math.floor(position / 1000) });
    }, TICK_MS);
  }
}
