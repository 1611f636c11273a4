import { Emitter, type Subscription } from '../shared/emitter';
import { createAttempt } from './attempt';
import type { AudioError, AudioEvents, AudioProgress, AudioState, AudioTrack } from './types';

/** Reports don't arrive exactly on time, so one that is this much early still counts as due. */
const SLACK_MS = 250;

/** Seconds. A listener who is further behind live has gone back on purpose. */
const NEAR_LIVE = 60;

/**
 * The behaviour that all players share. A subclass plays the audio: it implements the abstract
 * methods, and reports changes through the protected ones.
 */
export abstract class PlayerCore {
  readonly events = new Emitter<AudioEvents>();
  private readonly attempt = createAttempt();
  private track: AudioTrack | null = null;
  private state: AudioState = 'none';
  /** The last command was `play`, even if no audio is heard yet. */
  private wanted = false;
  /** The audio is loading or loaded. */
  private attached = false;
  /** The audio's duration is known. */
  private loaded = false;
  private pendingSeek: number | null = null;
  private progressMs = 2000;
  private progressTimer: ReturnType<typeof setInterval> | undefined;
  private reportedAt = 0;

  /** At the end of a track, iOS reports "paused", other systems "stopped". */
  constructor(private readonly endState: 'paused' | 'stopped' = 'stopped') {}

  protected abstract load(track: AudioTrack): void;
  /**
   * After this, the subclass must not report events of the unloaded track. If it was only stopped,
   * the listener may start it again from the lock screen.
   */
  protected abstract unload(isStopped: boolean): void;
  /** If the audio is still loading, it must start as soon as it can. */
  protected abstract start(): void;
  protected abstract halt(): void;
  /** Resolves when the position is reached. */
  protected abstract moveTo(seconds: number): Promise<void>;
  protected abstract readProgress(): AudioProgress;
  abstract setLoop(on: boolean): void;

  on<Name extends keyof AudioEvents>(
    name: Name,
    listener: (event: AudioEvents[Name]) => void,
  ): Subscription {
    return this.events.on(name, listener);
  }

  getTrack = (): AudioTrack | null => this.track;
  getState = (): AudioState => this.state;

  getProgress(): AudioProgress {
    return this.loaded
      ? this.readProgress()
      : { position: this.pendingSeek ?? 0, duration: 0, buffered: 0 };
  }

  setProgressInterval(seconds: number): void {
    this.progressMs = seconds * 1000;
    this.runProgressTimer();
  }

  replaceTrack(track: AudioTrack): void {
    this.track = track;
  }

  add(track: AudioTrack): void {
    this.clear();
    this.track = track;
    this.events.emit('activeTrack', { track });
    this.setState('loading');
    // A stream loads on `play`. Loading it now would use data, and it would be behind live later.
    if (track.isEndless) this.setState('ready');
    else this.attach(track);
  }

  reset(): void {
    const before = this.track;
    this.clear();
    this.track = null;
    this.setState('none');
    if (before) this.events.emit('activeTrack', { track: null });
  }

  play(): Promise<void> {
    const { track } = this;
    if (!track || (this.wanted && this.state === 'playing')) return Promise.resolve();
    this.wanted = true;
    const result = this.attempt.start();
    if (!this.attached) this.attach(track);
    if (this.isWanted()) {
      this.setState('buffering');
      // Must be synchronous: browsers only allow playback directly after a tap.
      this.start();
    }
    return result;
  }

  pause(): void {
    this.end('paused');
  }

  stop(): void {
    this.end('stopped');
    // A paused player would continue to download the stream.
    if (this.track?.isEndless) this.detach(true);
    this.reportProgress();
  }

  async seekTo(seconds: number): Promise<void> {
    if (!this.loaded) {
      this.pendingSeek = Math.max(seconds, 0);
      return;
    }
    const { duration } = this.getProgress();
    if (duration === 0) return;
    await this.moveTo(Math.min(Math.max(seconds, 0), duration));
    this.reportProgress();
  }

  isWanted = (): boolean => this.wanted;
  protected isAttached = (): boolean => this.attached;
  protected isLoaded = (): boolean => this.loaded;
  /** Playback has to start at a stored position, not at the beginning. */
  protected hasPlace = (): boolean => this.pendingSeek !== null;

  protected becomeReady(): void {
    if (!this.attached || this.loaded) return;
    this.loaded = true;
    const place = this.pendingSeek;
    this.pendingSeek = null;
    if (place !== null) void this.seekTo(this.isOver(place) ? 0 : place);
    if (this.state === 'loading') this.setState('ready');
    else this.handleState();
    this.reportProgress();
  }

  protected becomePlaying(): void {
    if (!this.wanted) return;
    this.setState('playing');
    this.attempt.settle();
    this.reportProgress();
  }

  protected becomeWaiting(): void {
    if (this.wanted) this.setState('buffering');
  }

  /** The system doesn't allow playback now, for example before the first tap. */
  protected refuse(error: unknown): void {
    this.wanted = false;
    this.setState('paused');
    this.attempt.settle(error);
  }

  protected finish(): void {
    if (this.track?.isEndless) {
      this.fail({ code: 'network', message: 'The stream has ended' });
      return;
    }
    this.wanted = false;
    this.attempt.settle();
    this.reportProgress();
    this.setState(this.endState);
  }

  protected fail(failure: AudioError): void {
    const { position } = this.getProgress();
    this.detach();
    this.wanted = false;
    // The next `play` resumes at the position of the failure.
    this.pendingSeek = this.track?.isEndless ? null : position;
    this.setState('error');
    this.events.emit('error', failure);
    this.attempt.settle(new Error(failure.message || 'The media failed'));
  }

  /** Loads the audio again after it has broken off, and goes on there, or at live. */
  protected reload({ position, duration } = this.getProgress()): void {
    if (!this.track) return;
    if (this.loaded) {
      const isNearLive = this.track.isEndless && duration - position < NEAR_LIVE;
      this.pendingSeek = isNearLive ? null : position;
    }
    this.detach();
    this.attach(this.track);
  }

  /**
   * Subclasses can override this to react to each new state, also if it is the same again, or if the
   * audio has loaded meanwhile.
   */
  protected handleState(): void {}

  protected reportProgress(): void {
    this.reportedAt = Date.now();
    this.events.emit('progress', this.getProgress());
  }

  /** Also called by the player's events, because phones pause timers in the background. */
  protected reportWhenDue = (): void => {
    // The clock may have been set back.
    const passed = Math.abs(Date.now() - this.reportedAt);
    if (passed >= this.progressMs - SLACK_MS) this.reportProgress();
  };

  /** A new version of an audio may end before the place that the listener had reached. */
  private isOver = (place: number): boolean =>
    !this.track?.isEndless && place >= this.getProgress().duration;

  private attach(track: AudioTrack): void {
    this.attached = true;
    if (track.url) this.load(track);
    else this.fail({ code: 'media', message: 'The track has no address' });
  }

  private detach(isStopped = false): void {
    if (!this.attached) return;
    this.attached = false;
    this.loaded = false;
    this.unload(isStopped);
  }

  private clear(): void {
    this.detach();
    this.wanted = false;
    this.pendingSeek = null;
    this.attempt.settle();
  }

  private end(state: 'paused' | 'stopped'): void {
    this.wanted = false;
    this.attempt.settle();
    this.halt();
    if (this.track && this.state !== 'error') this.setState(state);
  }

  private runProgressTimer(): void {
    clearInterval(this.progressTimer);
    if (this.state === 'playing') {
      this.progressTimer = setInterval(this.reportWhenDue, this.progressMs);
    }
  }

  private setState(state: AudioState): void {
    const hasChanged = state !== this.state;
    this.state = state;
    this.handleState();
    if (!hasChanged) return;
    this.runProgressTimer();
    this.events.emit('state', { state });
  }
}
