import type {
  AudioEvents,
  AudioPlayer,
  AudioProgress,
  AudioState,
  AudioTrack,
} from '@/platform/audio/types';
import { Emitter } from '@/platform/shared/emitter';

interface FakeMedia {
  /** Seconds; 0 for a live stream. */
  duration?: number;
  loadMs?: number;
  fails?: boolean;
}

const PROGRESS_MS = 2000;
const START_MS = 20;

/** A phone's player without sound: the same order of events, driven by the test's clock. */
export class FakeAudioPlayer implements AudioPlayer {
  readonly supported = true;
  /** By address; what isn't named lasts ten minutes. */
  readonly media = new Map<string, FakeMedia>();
  /** The ids of all tracks that began to sound, in order. */
  heard: (string | undefined)[] = [];
  readonly events = new Emitter<AudioEvents>();
  private service?: () => Promise<void> | void;
  private track: AudioTrack | null = null;
  private state: AudioState = 'none';
  private position = 0;
  private playingSince = 0;
  private wanted = false;
  private timers: ReturnType<typeof setTimeout>[] = [];
  private settle: (error?: Error) => void = () => undefined;

  registerPlaybackService(service: () => Promise<void> | void): void {
    this.service = service;
  }

  async setup(): Promise<void> {
    await this.service?.();
  }

  updateOptions = async (): Promise<void> => undefined;
  setRepeatMode = async (): Promise<void> => undefined;
  updateMetadata = async (): Promise<void> => undefined;
  getQueue = async (): Promise<AudioTrack[]> => (this.track ? [this.track] : []);
  getActiveTrackIndex = async (): Promise<number | undefined> => (this.track ? 0 : undefined);
  getTrack = async (): Promise<AudioTrack | undefined> => this.track ?? undefined;
  getState = async (): Promise<AudioState> => this.state;

  async add(tracks: AudioTrack[]): Promise<void> {
    const track = tracks.at(-1) ?? null;
    this.leave();
    this.track = track;
    this.position = 0;
    this.events.emit('activeTrack', { index: 0, track });
    this.setState('loading');
    if (track?.isLiveStream) this.setState('ready');
    else this.later(this.current().loadMs ?? 50, () => this.finishLoading());
  }

  async reset(): Promise<void> {
    this.leave();
    const had = this.track !== null;
    this.track = null;
    this.position = 0;
    this.setState('none');
    if (had) this.events.emit('activeTrack', { index: null, track: null });
  }

  play(): Promise<void> {
    if (!this.track || this.state === 'playing') return Promise.resolve();
    this.settle();
    return new Promise((resolve, reject) => {
      this.settle = (error) => (error ? reject(error) : resolve());
      this.wanted = true;
      if (this.state !== 'loading') this.start();
    });
  }

  async pause(): Promise<void> {
    this.halt('paused');
  }

  async stop(): Promise<void> {
    this.halt('stopped');
    this.report();
  }

  async seekTo(seconds: number): Promise<void> {
    // Remembered until the media are there.
    const limit = this.state === 'loading' ? Infinity : this.getTimes().duration;
    this.position = Math.min(Math.max(seconds, 0), limit);
    this.playingSince = Date.now();
    this.report();
  }

  seekBy(seconds: number): Promise<void> {
    return this.seekTo(this.getTimes().position + seconds);
  }

  getProgress = async (): Promise<AudioProgress> => this.getTimes();

  on: AudioPlayer['on'] = (name, listener) => this.events.on(name, listener);

  private current(): FakeMedia {
    return this.media.get(this.track?.url ?? '') ?? {};
  }

  private getTimes(): AudioProgress {
    const duration = this.track?.isLiveStream ? 0 : (this.current().duration ?? 600);
    const played = this.state === 'playing' ? (Date.now() - this.playingSince) / 1000 : 0;
    const isLoaded = this.track && this.state !== 'loading';
    return {
      position: Math.min(this.position + played, duration),
      duration: isLoaded ? duration : 0,
      buffered: 0,
    };
  }

  private finishLoading(): void {
    if (this.current().fails) {
      this.fail();
      return;
    }
    this.setState('ready');
    if (this.wanted) this.start();
  }

  private start(): void {
    this.setState('buffering');
    this.later(START_MS, () => this.begin());
  }

  private begin(): void {
    if (this.current().fails) {
      this.fail();
      return;
    }
    this.playingSince = Date.now();
    this.heard.push(this.track?.id);
    this.setState('playing');
    this.settle();
    this.report();
    this.tick();
  }

  private tick(): void {
    const { position, duration } = this.getTimes();
    const left = this.track?.isLiveStream ? Infinity : (duration - position) * 1000;
    if (left <= PROGRESS_MS) this.later(left, () => this.stop());
    else {
      this.later(PROGRESS_MS, () => {
        this.report();
        this.tick();
      });
    }
  }

  fail(): void {
    const { settle } = this;
    this.settle = () => undefined;
    this.leave();
    this.setState('error');
    this.events.emit('error', { code: 'media', message: 'The media failed' });
    settle(new Error('The media failed'));
  }

  private halt(state: AudioState): void {
    this.leave();
    if (this.track && this.state !== 'error') this.setState(state);
  }

  private leave(): void {
    this.position = this.getTimes().position;
    this.playingSince = Date.now();
    this.timers.forEach(clearTimeout);
    this.timers = [];
    this.wanted = false;
    this.settle();
  }

  private report(): void {
    this.events.emit('progress', this.getTimes());
  }

  private setState(state: AudioState): void {
    if (state === this.state) return;
    this.state = state;
    this.events.emit('state', { state });
  }

  private later(milliseconds: number, work: () => unknown): void {
    this.timers.push(setTimeout(work, milliseconds));
  }
}

/** Tests put this module in the place of the real one. */
export const audioPlayer = new FakeAudioPlayer();
