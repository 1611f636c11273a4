import type { AudioStatus } from 'expo-audio';
import type { NativeControls } from '../lockScreen';
import type { NativePlayer } from '../phonePlayer';
import { SILENCE } from '../silence';

export interface PhoneMedia {
  /** Seconds. */
  duration?: number;
  isLive?: boolean;
  loadMs?: number;
  /** Time from `play` until the audio starts. */
  bufferMs?: number;
  fails?: boolean;
}

type Phase = 'empty' | 'loading' | 'ready' | 'ended' | 'failed';

const INTERVAL_MS = 1000;

/** Status events are queued, so the app receives them with a delay. */
const QUEUE_MS = 1;

/** The delay of a live stream, in seconds. */
const LIVE_LAG = 20;

/**
 * Simulates the system's player with the test's timers. It follows the library's native code on
 * each system, not its types, because these promise more than the native code does.
 */
export class FakePhone implements NativePlayer, NativeControls {
  readonly media = new Map<string, PhoneMedia>();
  readonly loads: string[] = [];
  readonly seeks: number[] = [];
  /** The position at each start of the audio. */
  readonly heard: { uri: string; from: number }[] = [];
  readonly lockScreen: (string | undefined)[] = [];
  controlsBuilt = 0;
  refusal: Error | null = null;
  loop = false;
  private uri = '';
  private phase: Phase = 'empty';
  private isPlayWanted = false;
  private playedAt = 0;
  private isStalled = false;
  /** Buffering: `play` was called, but the audio hasn't started yet. */
  private isFilling = false;
  private place = 0;
  private loadedAt = 0;
  private soundingSince: number | null = null;
  private timers: ReturnType<typeof setTimeout>[] = [];
  private sleepsAt = 0;
  private sleepTimer: ReturnType<typeof setTimeout> | undefined;
  private interruptedAt: number | null = null;
  private listener: (status: AudioStatus) => void = () => undefined;

  constructor(private readonly isIos: boolean) {}

  addListener = ((_name: string, listener: (status: AudioStatus) => void) => {
    this.listener = listener;
    return { remove: () => undefined };
  }) as NativePlayer['addListener'];

  get playing(): boolean {
    return this.soundingSince !== null;
  }

  get requestedAt(): number | undefined {
    return this.isIos ? this.playedAt : undefined;
  }

  get paused(): boolean {
    return this.isIos ? !this.isPlayWanted : !this.playing;
  }

  get isLoaded(): boolean {
    return this.phase === 'ready' && (this.isIos || !this.isBuffering);
  }

  get isBuffering(): boolean {
    const isWaiting = this.phase === 'loading' || this.isStalled || this.isFilling;
    return this.isIos ? !this.playing && (this.isPlayWanted || isWaiting) : isWaiting;
  }

  get duration(): number {
    const { duration = 600, isLive } = this.current();
    if (!['ready', 'ended'].includes(this.phase)) return 0;
    return isLive && this.isIos ? 0 : duration;
  }

  get currentTime(): number {
    const played = this.soundingSince === null ? 0 : (Date.now() - this.soundingSince) / 1000;
    return this.place + played;
  }

  /** On iOS, reading this blocks the main thread until the audio has loaded. */
  get currentStatus(): never {
    throw new Error('The app would freeze');
  }

  play(): void {
    if (this.refusal) throw this.refusal;
    this.interruptedAt = null;
    this.isPlayWanted = true;
    this.playedAt = Date.now();
    this.sound();
  }

  pause(): void {
    // Android's way to stay silent after a phone call that came while it waited for data.
    if (!this.isIos && this.isBuffering) this.interruptedAt = null;
    this.isPlayWanted = false;
    this.silence();
    this.report();
  }

  replace(source: unknown): void {
    const { uri } = source as { uri: string };
    // If a track is replaced while it plays, both systems also play the new one.
    this.silence();
    this.clearTimers();
    this.uri = uri;
    this.place = this.current().isLive ? this.liveEdge() : 0;
    this.loadedAt = Date.now();
    this.phase = 'loading';
    this.isStalled = false;
    this.isFilling = false;
    if (uri !== SILENCE) this.loads.push(uri);
    const { loadMs = 50, fails } = this.current();
    this.later(loadMs, () => {
      this.phase = fails ? 'failed' : 'ready';
      this.report(fails ? { error: 'not found' } : {});
      if (!fails) this.sound();
    });
  }

  seekTo(seconds: number): Promise<void> {
    this.seeks.push(seconds);
    return new Promise((resolve) => {
      const arrive = (): void => {
        this.move(seconds);
        resolve();
      };
      // iOS seeks asynchronously, Android immediately.
      if (this.isIos) void Promise.resolve().then(arrive);
      else arrive();
    });
  }

  setActiveForLockScreen = ((
    _active: boolean,
    metadata?: { title?: string; artworkUrl?: string },
  ): void => {
    // Android reads the address, and throws if it isn't complete.
    if (!this.isIos && metadata?.artworkUrl) new URL(metadata.artworkUrl);
    this.controlsBuilt += 1;
    this.lockScreen.push(metadata?.title);
  }) as NativeControls['setActiveForLockScreen'];

  updateLockScreenMetadata = (metadata: { title?: string }): void => {
    this.lockScreen.push(metadata.title);
  };

  clearLockScreenControls = (): void => void this.lockScreen.push('nothing');

  /** The library's function for the whole phone; see `patches/`. */
  setSleepTime = (time: number): void => {
    this.sleepsAt = time;
    clearTimeout(this.sleepTimer);
    // An iPhone doesn't need it: the app's timers run as long as something plays.
    if (this.isIos || time <= Date.now()) return;
    this.sleepTimer = setTimeout(() => this.report(), time - Date.now());
  };

  /** Sends the status event that is due in a second in which the phone has paused the app's timers. */
  reportAsleep = (): void => {
    const late = Date.now() - this.sleepsAt;
    if (this.playing || (late >= 0 && late < 1000)) this.listener(this.readStatus());
  };

  /**
   * A phone call begins, or ends, after which the phone plays what it has interrupted, even if that
   * was still waiting for data; see `patches/`.
   */
  call = (isOn: boolean): void => {
    if (isOn && this.isPlayWanted && (this.playing || this.isBuffering)) {
      this.pause();
      this.interruptedAt = Date.now();
    } else if (!isOn && this.interruptedAt !== null) {
      const fellAsleep = this.interruptedAt <= this.sleepsAt && this.sleepsAt <= Date.now();
      this.interruptedAt = null;
      if (!fellAsleep) this.play();
    }
  };

  /** Presses play/pause on the headset or lock screen. */
  press = (): void => {
    if (this.playing) this.pause();
    else this.play();
  };

  /** Uses the jump buttons or the slider on the lock screen. */
  jump = (seconds: number): void => this.move(this.currentTime + seconds);

  /** Interrupts or resumes the data. */
  stall(isStalled: boolean): void {
    this.isStalled = isStalled;
    if (isStalled) this.silence();
    else this.sound();
    this.report();
  }

  runOut = (): void => {
    this.silence();
    this.place = this.current().duration ?? 600;
    this.phase = 'ended';
    if (this.isIos) {
      this.isPlayWanted = false;
      // The player first reports that it has stopped, and then the end.
      this.report();
    }
    this.report({ didJustFinish: true });
  };

  /** The data of what is loaded fails. */
  breakOff = (): void => {
    this.silence();
    this.phase = 'failed';
    this.report({ error: 'lost' });
  };

  private current = (): PhoneMedia =>
    this.uri === SILENCE ? { duration: 1, loadMs: 1 } : (this.media.get(this.uri) ?? {});

  /** The live position. On Android it is relative to the window; on iOS it can be any number. */
  private liveEdge = (): number =>
    this.isIos ? 50_000 : (this.current().duration ?? 600) - LIVE_LAG;

  private move(seconds: number): void {
    const wasPlaying = this.playing;
    this.silence();
    this.place = Math.max(seconds, 0);
    // Android resumes playback automatically after a seek back from the end.
    if (this.phase === 'ended') this.phase = 'ready';
    if (wasPlaying || this.isPlayWanted) this.sound(0);
    this.report();
  }

  private sound(bufferMs = this.current().bufferMs ?? 20): void {
    if (this.phase !== 'ready' || !this.isPlayWanted || this.playing || this.isStalled) return;
    this.isFilling = true;
    this.later(bufferMs, () => {
      this.isFilling = false;
      if (!this.isPlayWanted || this.playing || this.phase !== 'ready') return;
      if (this.uri !== SILENCE) this.heard.push({ uri: this.uri, from: this.place });
      this.soundingSince = Date.now();
      this.keepReporting(this.soundingSince);
      const { duration = 600, isLive } = this.current();
      if (!isLive) this.later((duration - this.place) * 1000, () => this.endAt(duration));
      this.report();
    });
  }

  private keepReporting(since: number): void {
    this.later(INTERVAL_MS, () => {
      if (this.soundingSince !== since) return;
      this.report();
      this.keepReporting(since);
    });
  }

  private endAt(duration: number): void {
    if (this.playing && this.currentTime >= duration - 0.01) this.runOut();
  }

  private silence(): void {
    this.place = this.currentTime;
    this.soundingSince = null;
  }

  private report(changes: Partial<AudioStatus> = {}): void {
    const status = { ...this.readStatus(), ...changes };
    setTimeout(() => this.listener(status), QUEUE_MS);
  }

  private readStatus(): AudioStatus {
    const { playing, isLoaded, isBuffering, currentTime, duration } = this;
    const edge = this.liveEdge() + (Date.now() - this.loadedAt) / 1000;
    const currentOffsetFromLive = this.current().isLive ? LIVE_LAG + edge - currentTime : null;
    const status = { playing, isLoaded, isBuffering, currentTime, duration, currentOffsetFromLive };
    return status as AudioStatus;
  }

  private later(milliseconds: number, step: () => void): void {
    if (milliseconds <= 0) step();
    else this.timers.push(setTimeout(step, milliseconds));
  }

  private clearTimers(): void {
    this.timers.forEach(clearTimeout);
    this.timers = [];
  }
}
