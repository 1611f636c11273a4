import { files } from '../files';
import { Emitter, type Subscription } from '../shared/emitter';
import { measure, type MediaTimes } from '../shared/liveWindow';
import { type AttachedMedia, type MediaFailure, prepareMedia } from '../shared/mediaSource';
import { createAttempt } from './attempt';
import type { AudioEvents, AudioProgress, AudioState, AudioTrack } from './types';

type PlayerEvents = Pick<AudioEvents, 'state' | 'progress' | 'activeTrack' | 'error'>;

/** Without a byte for this long nobody listens any more. */
const SILENCE_LIMIT = 20000;

/** A seek that never reports its end must not hold its caller. */
const SEEK_LIMIT = 5000;

const NETWORK_ERROR = 2;

/**
 * One `<audio>` element that behaves like a phone's player. Media events are queued and may tell of
 * the track before, so each handler looks at the element itself before it believes them.
 */
export class ElementPlayer {
  private readonly events = new Emitter<PlayerEvents>();
  private readonly attempt = createAttempt();
  private track: AudioTrack | null = null;
  private state: AudioState = 'none';
  private media: AttachedMedia | null = null;
  private loading = false;
  /** The listener wants to hear something. */
  private wanted = false;
  private pendingSeek: number | null = null;
  /** Changes with every load and unload; whoever waited compares. */
  private generation = 0;
  private progressSeconds = 2;
  private progressTimer: ReturnType<typeof setInterval> | undefined;
  private silenceTimer: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly element: HTMLAudioElement) {
    element.preload = 'metadata';
    element.addEventListener('loadedmetadata', this.onMetadata);
    element.addEventListener('playing', this.onPlaying);
    element.addEventListener('waiting', this.onWaiting);
    element.addEventListener('pause', this.onPause);
    element.addEventListener('ended', this.onEnded);
    element.addEventListener('error', this.onError);
    element.addEventListener('seeked', this.reportProgress);
    element.addEventListener('progress', this.watchSilence);
  }

  on<Name extends keyof PlayerEvents>(
    name: Name,
    listener: (event: PlayerEvents[Name]) => void,
  ): Subscription {
    return this.events.on(name, listener);
  }

  getTrack = (): AudioTrack | null => this.track;
  getState = (): AudioState => this.state;

  getProgress(): AudioProgress {
    const { position, duration, buffered } = this.times();
    return { position, duration, buffered };
  }

  setProgressInterval(seconds: number): void {
    this.progressSeconds = seconds;
    this.runProgressTimer();
  }

  setLoop(on: boolean): void {
    this.element.loop = on;
  }

  replaceTrack(track: AudioTrack): void {
    this.track = track;
  }

  async add(track: AudioTrack): Promise<void> {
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
      void this.load(track);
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
    const { track } = this;
    if (!track || (this.wanted && this.state === 'playing')) {
      return Promise.resolve();
    }
    this.wanted = true;
    const result = this.attempt.start();
    if (this.media) {
      // At once: browsers tie the permission to play to the tap.
      this.startElement();
    } else if (!this.loading) {
      void this.load(track);
    }
    if (this.state !== 'loading' && this.element.readyState < HTMLMediaElement.HAVE_FUTURE_DATA) {
      this.setState('buffering');
    }
    return result;
  }

  pause(): void {
    this.halt('paused');
  }

  stop(): void {
    this.halt('stopped');
    if (this.track?.isLiveStream) {
      // A paused element would go on receiving the stream.
      this.unload();
    }
    this.reportProgress();
  }

  async seekTo(seconds: number): Promise<void> {
    if (!this.media || this.element.readyState < HTMLMediaElement.HAVE_METADATA) {
      this.pendingSeek = Math.max(seconds, 0);
      return;
    }
    const { duration, offset } = this.times();
    if (duration === 0) {
      return;
    }
    this.element.currentTime = offset + Math.min(Math.max(seconds, 0), duration);
    await this.seekEnd();
  }

  async seekBy(seconds: number): Promise<void> {
    await this.seekTo((this.pendingSeek ?? this.getProgress().position) + seconds);
  }

  private times(): MediaTimes {
    return this.media
      ? measure(this.element, this.media.live())
      : { position: this.pendingSeek ?? 0, duration: 0, buffered: 0, offset: 0 };
  }

  private seekEnd(): Promise<void> {
    return new Promise((resolve) => {
      const end = (): void => {
        clearTimeout(limit);
        this.element.removeEventListener('seeked', end);
        this.element.removeEventListener('emptied', end);
        resolve();
      };
      const limit = setTimeout(end, SEEK_LIMIT);
      this.element.addEventListener('seeked', end);
      this.element.addEventListener('emptied', end);
    });
  }

  private async load(track: AudioTrack): Promise<void> {
    this.generation += 1;
    const { generation } = this;
    const isCurrent = (): boolean => generation === this.generation;
    this.loading = true;
    this.watchSilence();
    try {
      if (!track.url) {
        throw new Error('The track has no address');
      }
      const attach = await prepareMedia(await files.resolve(track.url), track.type);
      if (!isCurrent()) {
        return;
      }
      this.loading = false;
      this.media = attach(this.element, (failure) => {
        if (isCurrent()) {
          this.fail(failure);
        }
      });
      if (this.wanted) {
        this.startElement();
      }
    } catch (error) {
      if (isCurrent()) {
        this.fail({ code: 'media', message: error instanceof Error ? error.message : '' });
      }
    }
  }

  private startElement(): void {
    const { generation } = this;
    this.element.play().catch((error: unknown) => {
      // Anything else comes as a media error, or was overtaken by the next command.
      const refused = error instanceof Error && error.name === 'NotAllowedError';
      if (refused && generation === this.generation && this.wanted) {
        this.wanted = false;
        // Media that still load get ready by themselves.
        if (this.state !== 'loading') {
          this.setState('paused');
        }
        this.attempt.settle(error);
      }
    });
  }

  private halt(state: 'paused' | 'stopped'): void {
    this.wanted = false;
    this.attempt.settle();
    this.element.pause();
    if (this.track && this.state !== 'error') {
      this.setState(state);
    }
  }

  private unload(): void {
    this.generation += 1;
    this.loading = false;
    this.media?.detach();
    this.media = null;
  }

  private fail(failure: MediaFailure): void {
    const { position } = this.getProgress();
    this.unload();
    this.wanted = false;
    // The next `play` goes on where the sound broke off.
    this.pendingSeek = this.track?.isLiveStream ? null : position;
    this.setState('error');
    this.events.emit('error', failure);
    this.attempt.settle(new Error(failure.message || 'The media failed'));
  }

  private setState(state: AudioState): void {
    const changed = state !== this.state;
    this.state = state;
    this.runProgressTimer();
    this.watchSilence();
    if (changed) {
      this.events.emit('state', { state });
    }
  }

  private runProgressTimer(): void {
    clearInterval(this.progressTimer);
    if (this.state === 'playing') {
      this.progressTimer = setInterval(this.reportProgress, this.progressSeconds * 1000);
    }
  }

  private readonly reportProgress = (): void => {
    this.events.emit('progress', this.getProgress());
  };

  /** Starts anew with each byte that arrives. */
  private readonly watchSilence = (): void => {
    clearTimeout(this.silenceTimer);
    if (this.state === 'loading' || this.state === 'buffering') {
      this.silenceTimer = setTimeout(
        () => this.fail({ code: 'network', message: 'No data arrives' }),
        SILENCE_LIMIT,
      );
    }
  };

  private readonly onMetadata = (): void => {
    if (!this.media || this.element.readyState < HTMLMediaElement.HAVE_METADATA) {
      return;
    }
    if (this.pendingSeek !== null) {
      const { duration, offset } = this.times();
      this.element.currentTime = offset + Math.min(this.pendingSeek, duration);
      this.pendingSeek = null;
    }
    if (this.state === 'loading') {
      this.setState('ready');
      if (this.wanted) {
        this.setState('buffering');
      }
    }
    this.reportProgress();
  };

  private readonly onPlaying = (): void => {
    if (this.media && this.wanted && !this.element.paused) {
      this.setState('playing');
      this.attempt.settle();
      this.reportProgress();
    }
  };

  private readonly onWaiting = (): void => {
    const { paused, readyState } = this.element;
    if (this.wanted && !paused && readyState < HTMLMediaElement.HAVE_FUTURE_DATA) {
      this.setState(this.state === 'loading' ? 'loading' : 'buffering');
    }
  };

  /** Only the system pauses unasked: another app, a pulled plug. */
  private readonly onPause = (): void => {
    if (this.wanted && this.media && this.element.paused && !this.element.ended) {
      this.halt('paused');
    }
  };

  private readonly onEnded = (): void => {
    if (!this.media || !this.element.ended) {
      return;
    }
    if (this.track?.isLiveStream) {
      this.fail({ code: 'network', message: 'The live stream has ended' });
      return;
    }
    this.wanted = false;
    this.attempt.settle();
    this.reportProgress();
    this.setState('stopped');
  };

  private readonly onError = (): void => {
    const { error } = this.element;
    if (error && this.media && !this.media.reportsErrors) {
      const network = error.code === NETWORK_ERROR || !navigator.onLine;
      this.fail({ code: network ? 'network' : 'media', message: error.message });
    }
  };
}
