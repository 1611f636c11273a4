import type { AudioPlayer as ExpoPlayer, AudioStatus } from 'expo-audio';
import { PlayerCore } from './playerCore';
import { SILENCE } from './silence';
import type { AudioProgress, AudioTrack } from './types';

export type PhonePlayerSource = Pick<
  ExpoPlayer,
  'play' | 'pause' | 'replace' | 'seekTo' | 'addListener' | 'currentStatus' | 'loop'
>;

/** Further from where it should be than buffering explains: somebody moved the position. */
const JUMP_SECONDS = 4;

/** Where the last report before the end may lie. */
const END_SECONDS = 0.3;

const toSeconds = (value: number): number => (Number.isFinite(value) ? Math.max(value, 0) : 0);

/**
 * The phone's half. The system's player obeys lock screen and headset by itself and tells nobody.
 * What changes without a command of ours is therefore such a command: it is reported, and the app
 * decides.
 */
export class PhonePlayer extends PlayerCore {
  /** Until the app answers, further reports say the same. */
  private askedToPause = false;
  private seeking = false;
  private last = { position: 0, at: 0 };

  constructor(
    private readonly player: PhonePlayerSource,
    endState: 'paused' | 'stopped',
  ) {
    super(endState);
    player.addListener('playbackStatusUpdate', (status) => this.follow(status));
  }

  setLoop(on: boolean): void {
    this.player.loop = on;
  }

  protected load(track: AudioTrack): void {
    this.player.replace({ uri: track.url });
  }

  /** The library can't be emptied; a live stream left in it would go on using data. */
  protected unload(): void {
    this.player.pause();
    this.player.replace({ uri: SILENCE });
  }

  protected start(): void {
    this.askedToPause = false;
    // Media that ended stay at their end until they are told to begin anew.
    const { position, duration } = this.getProgress();
    if (duration > 0 && position >= duration) void this.seekTo(0);
    this.player.play();
  }

  protected halt(): void {
    this.askedToPause = false;
    this.player.pause();
  }

  protected async moveTo(seconds: number): Promise<void> {
    this.seeking = true;
    try {
      await this.player.seekTo(seconds);
    } finally {
      this.seeking = false;
      this.remember();
    }
  }

  protected readProgress(): AudioProgress {
    const { currentTime, duration } = this.player.currentStatus;
    const length = toSeconds(duration);
    return { position: Math.min(toSeconds(currentTime), length), duration: length, buffered: 0 };
  }

  private remember(): void {
    this.last = { position: this.getProgress().position, at: Date.now() };
  }

  /** Reports are queued and may be older than the last command; the player itself never is. */
  private follow({ error, didJustFinish }: AudioStatus): void {
    const status = this.player.currentStatus;
    const waits = status.isBuffering || status.timeControlStatus.startsWith('waiting');
    const sounds = status.playing && !waits;
    if (!this.isAttached()) {
      // Only silence is loaded: this is a press on the lock screen.
      if (sounds && this.getTrack()) {
        this.askToPlay();
        void this.player.seekTo(0);
      }
    } else if (error) {
      this.fail({ code: 'media', message: error });
    } else if (this.hasEnded(status, didJustFinish, sounds)) {
      this.finish();
    } else if (this.isLoaded() || status.isLoaded) {
      this.becomeReady();
      this.followLoaded(sounds, waits);
    }
  }

  private followLoaded(sounds: boolean, waits: boolean): void {
    if (!this.isWanted()) {
      if (sounds) this.askToPlay();
      return;
    }
    const wasPlaying = this.getState() === 'playing';
    if (wasPlaying && !sounds && !waits) {
      this.askToPause();
      return;
    }
    if (!sounds) this.becomeWaiting();
    else if (!wasPlaying) this.becomePlaying();
    else if (!this.seeking) this.reportJump();
    this.remember();
    if (sounds) this.reportWhenDue();
  }

  private hasEnded(status: AudioStatus, finished: boolean, sounds: boolean): boolean {
    if (!this.isWanted() || this.seeking) return false;
    const { playbackState, currentTime, duration } = status;
    // A live stream is always near its end.
    const isAtEnd =
      !this.getTrack()?.isEndless && duration > 0 && currentTime >= duration - END_SECONDS;
    const isPlaying = this.getState() === 'playing';
    return (finished && isPlaying) || (!sounds && (playbackState === 'ended' || isAtEnd));
  }

  /** Whether it may play is the app's decision; until then nothing sounds. */
  private askToPlay(): void {
    this.player.pause();
    this.events.emit('remotePlay', undefined);
  }

  private askToPause(): void {
    if (!this.askedToPause) {
      this.askedToPause = true;
      this.events.emit('remotePause', undefined);
    }
  }

  private reportJump(): void {
    const { position, duration } = this.getProgress();
    const expected = this.last.position + (Date.now() - this.last.at) / 1000;
    if (
      duration > 0 &&
      !this.getTrack()?.isEndless &&
      Math.abs(position - expected) > JUMP_SECONDS
    ) {
      this.events.emit('remoteSeek', { position });
    }
  }
}
