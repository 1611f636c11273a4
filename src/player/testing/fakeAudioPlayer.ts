import { PlayerCore } from '@/platform/audio/playerCore';
import { toAudioPlayer } from '@/platform/audio/toAudioPlayer';
import type { AudioProgress, AudioTrack } from '@/platform/audio/types';

interface FakeMedia {
  /** Seconds. */
  duration?: number;
  loadMs?: number;
  /** Time from the start until the audio plays. */
  bufferMs?: number;
  fails?: boolean;
}

type Timer = ReturnType<typeof setTimeout>;

/** A player without sound that follows the test's clock. */
class SilentPlayer extends PlayerCore {
  readonly media = new Map<string, FakeMedia>();
  private current: FakeMedia = {};
  private position = 0;
  private playingSince: number | null = null;
  private loading: Timer | undefined;
  private playing: Timer | undefined;

  setLoop(): void {}

  /** Simulates that the audio reaches its end. */
  readonly runOut = (): void => {
    this.halt();
    this.finish();
  };

  protected load({ url }: AudioTrack): void {
    this.current = this.media.get(url) ?? {};
    this.position = 0;
    this.loading = setTimeout(() => {
      if (this.current.fails) {
        this.fail({ code: 'media', message: 'The media failed' });
        return;
      }
      this.becomeReady();
      if (this.isWanted()) this.start();
    }, this.current.loadMs ?? 50);
  }

  protected unload(): void {
    clearTimeout(this.loading);
    this.halt();
  }

  protected start(): void {
    if (!this.isLoaded()) return;
    clearTimeout(this.playing);
    this.playing = setTimeout(() => {
      audioPlayer.heard.push(this.getTrack()?.id);
      this.run();
      this.becomePlaying();
    }, this.current.bufferMs ?? 20);
  }

  protected halt(): void {
    clearTimeout(this.playing);
    this.position = this.readProgress().position;
    this.playingSince = null;
  }

  protected async moveTo(seconds: number): Promise<void> {
    this.position = seconds;
    if (this.playingSince !== null) this.run();
  }

  protected readProgress(): AudioProgress {
    const duration = this.getTrack()?.isEndless ? 0 : (this.current.duration ?? 600);
    const played = this.playingSince === null ? 0 : (Date.now() - this.playingSince) / 1000;
    return { position: Math.min(this.position + played, duration), duration, buffered: 0 };
  }

  private run(): void {
    this.playingSince = Date.now();
    clearTimeout(this.playing);
    const { position, duration } = this.readProgress();
    if (duration > 0) this.playing = setTimeout(this.runOut, (duration - position) * 1000);
  }
}

const core = new SilentPlayer();

/** Tests use this module instead of the real one. */
export const audioPlayer = {
  ...toAudioPlayer(core),
  events: core.events,
  /** By address; any other audio lasts ten minutes. */
  media: core.media,
  /** The ids of all tracks that started to play, in order. */
  heard: [] as (string | undefined)[],
  runOut: core.runOut,
};
