import type { AudioPlayer as ExpoPlayer, AudioStatus } from 'expo-audio';
import { Emitter } from '../shared/emitter';
import { createAttempt } from './attempt';
import { SILENCE } from './silence';
import type { AudioEvents, AudioProgress, AudioState, AudioTrack } from './types';

export type PhonePlayerSource = Pick<
  ExpoPlayer,
  'play' | 'pause' | 'replace' | 'seekTo' | 'addListener' | 'currentStatus' | 'loop'
>;

/** Further from where it should be than buffering explains: somebody moved the position. */
const JUMP_SECONDS = 4;

/** Where the last report before the end may lie. */
const END_SECONDS = 0.3;

/**
 * The system's player obeys lock screen and headset by itself and tells nobody. What changes
 * without a command of ours is therefore such a command: it is reported, and the app decides.
 */
export class PhonePlayer {
  readonly events = new Emitter<AudioEvents>();
  private readonly attempt = createAttempt();
  private track: AudioTrack | null = null;
  private state: AudioState = 'none';
  private hasMedia = false;
  private wanted = false;
  /** Until the app answers, further reports say the same. */
  private askedToPause = false;
  private pendingSeek: number | null = null;
  private seeking = false;
  private progressSeconds = 2;
  private reportedAt = 0;
  private last = { position: 0, at: 0 };

  constructor(
    private readonly player: PhonePlayerSource,
    /** iOS says "paused" at the end of a track where Android says "stopped". */
    private readonly endState: 'paused' | 'stopped',
  ) {
    player.addListener('playbackStatusUpdate', (status) => this.follow(status));
  }

  getTrack = (): AudioTrack | null => this.track;
  getState = (): AudioState => this.state;

  setProgressInterval(seconds: number): void {
    this.progressSeconds = seconds;
  }

  setLoop(on: boolean): void {
    this.player.loop = on;
  }

  replaceTrack(track: AudioTrack): void {
    this.track = track;
  }

  getProgress(): AudioProgress {
    if (!this.hasMedia) {
      return { position: this.pendingSeek ?? 0, duration: 0, buffered: 0 };
    }
    const { currentTime, duration } = this.player.currentStatus;
    const length = Number.isFinite(duration) ? Math.max(duration, 0) : 0;
    const position = Number.isFinite(currentTime) ? Math.max(currentTime, 0) : 0;
    return { position: length ? Math.min(position, length) : 0, duration: length, buffered: 0 };
  }

  add(track: AudioTrack): void {
    this.unload();
    this.wanted = false;
    this.pendingSeek = null;
    this.track = track;
    this.attempt.settle();
    this.events.emit('activeTrack', { index: 0, track });
    this.setState('loading');
    if (track.isLiveStream) {
      // Loading begins with `play`: a stream loaded now would be old by then, and cost data.
      this.setState('ready');
    } else {
      this.load(track);
    }
  }

  reset(): void {
    const before = this.track;
    this.unload();
    this.wanted = false;
    this.pendingSeek = null;
    this.track = null;
    this.attempt.settle();
    this.setState('none');
    if (before) {
      this.events.emit('activeTrack', { index: null, track: null });
    }
  }

  play(): Promise<void> {
    if (!this.track || (this.wanted && this.state === 'playing')) {
      return Promise.resolve();
    }
    this.wanted = true;
    this.askedToPause = false;
    const result = this.attempt.start();
    if (!this.hasMedia) {
      this.load(this.track);
    }
    if (this.pendingSeek !== null) {
      // Halted while it loaded, or broken off: it begins at that place once the media are there.
      this.setState('loading');
    } else if (this.state !== 'loading') {
      this.setState('buffering');
    }
    // Media that ended stays at its end until it is told to begin anew.
    const { position, duration } = this.getProgress();
    if (duration > 0 && position >= duration) {
      void this.seekTo(0);
    }
    this.player.play();
    return result;
  }

  pause(): void {
    this.halt('paused');
  }

  stop(): void {
    this.halt('stopped');
    if (this.track?.isLiveStream) {
      this.unload();
    }
    this.reportProgress();
  }

  async seekTo(seconds: number): Promise<void> {
    const { duration } = this.getProgress();
    if (!this.hasMedia || this.state === 'loading') {
      this.pendingSeek = Math.max(seconds, 0);
      return;
    }
    if (duration === 0) {
      return;
    }
    this.seeking = true;
    try {
      await this.player.seekTo(Math.min(Math.max(seconds, 0), duration));
    } finally {
      this.seeking = false;
      this.remember();
    }
    this.reportProgress();
  }

  async seekBy(seconds: number): Promise<void> {
    await this.seekTo((this.pendingSeek ?? this.getProgress().position) + seconds);
  }

  private load(track: AudioTrack): void {
    if (!track.url) {
      this.fail('The track has no address');
      return;
    }
    this.hasMedia = true;
    this.player.replace({ uri: track.url });
  }

  /** The library can't be emptied; a live stream left in it would go on using data. */
  private unload(): void {
    if (this.hasMedia) {
      this.hasMedia = false;
      this.player.pause();
      this.player.replace({ uri: SILENCE });
    }
  }

  private halt(state: 'paused' | 'stopped'): void {
    this.wanted = false;
    this.askedToPause = false;
    this.attempt.settle();
    this.player.pause();
    if (this.track && this.state !== 'error') {
      this.setState(state);
    }
  }

  private fail(message: string): void {
    const { position } = this.getProgress();
    this.unload();
    this.wanted = false;
    this.pendingSeek = this.track?.isLiveStream ? null : position;
    this.setState('error');
    this.events.emit('error', { code: 'media', message });
    this.attempt.settle(new Error(message));
  }

  private setState(state: AudioState): void {
    if (state !== this.state) {
      this.state = state;
      this.events.emit('state', { state });
    }
  }

  private remember(): void {
    this.last = { position: this.getProgress().position, at: Date.now() };
  }

  private reportProgress(): void {
    this.reportedAt = Date.now();
    this.events.emit('progress', this.getProgress());
  }

  /** Reports are queued and may be older than the last command; the player itself never is. */
  private follow({ error, didJustFinish }: AudioStatus): void {
    const status = this.player.currentStatus;
    const waits = status.isBuffering || status.timeControlStatus.startsWith('waiting');
    const sounds = status.playing && !waits;
    if (!this.hasMedia) {
      // Only silence is loaded: this is a press on the lock screen.
      if (sounds && this.track) {
        this.askToPlay();
        void this.player.seekTo(0);
      }
    } else if (error) {
      this.fail(error);
    } else if (this.hasEnded(status, didJustFinish, sounds)) {
      this.finish();
    } else if (this.state === 'loading') {
      if (status.isLoaded) {
        this.becomeReady();
      }
    } else if (!this.wanted) {
      if (sounds) {
        this.askToPlay();
      }
    } else if (this.state === 'playing' && !sounds && !waits) {
      this.askToPause();
    } else {
      this.followPlaying(sounds);
    }
  }

  private hasEnded(status: AudioStatus, finished: boolean, sounds: boolean): boolean {
    if (!this.wanted || this.seeking) {
      return false;
    }
    const { playbackState, currentTime, duration } = status;
    // A live stream is always near its end.
    const isAtEnd =
      !this.track?.isLiveStream && duration > 0 && currentTime >= duration - END_SECONDS;
    return (
      (finished && this.state === 'playing') || (!sounds && (playbackState === 'ended' || isAtEnd))
    );
  }

  private becomeReady(): void {
    this.setState('ready');
    this.remember();
    if (this.pendingSeek !== null) {
      const target = this.pendingSeek;
      this.pendingSeek = null;
      void this.seekTo(target);
    }
  }

  private followPlaying(playing: boolean): void {
    const starts = playing && this.state !== 'playing';
    this.setState(playing ? 'playing' : 'buffering');
    if (starts) {
      this.attempt.settle();
    } else if (playing && !this.seeking) {
      this.reportJump();
    }
    this.remember();
    if (starts || Date.now() - this.reportedAt >= this.progressSeconds * 1000 - 250) {
      this.reportProgress();
    }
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
    if (duration > 0 && !this.track?.isLiveStream && Math.abs(position - expected) > JUMP_SECONDS) {
      this.events.emit('remoteSeek', { position });
    }
  }

  private finish(): void {
    if (this.track?.isLiveStream) {
      this.fail('The live stream has ended');
      return;
    }
    this.wanted = false;
    this.attempt.settle();
    this.reportProgress();
    this.setState(this.endState);
  }
}
