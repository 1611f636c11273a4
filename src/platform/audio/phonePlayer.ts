import type { AudioPlayer as ExpoPlayer, AudioStatus } from 'expo-audio';
import { LEAST_WINDOW } from '../shared/hls';
import { passPressOn } from './headset';
import { clamp, IosLive } from './iosLive';
import { PlayerCore } from './playerCore';
import { SILENCE } from './silence';
import type { AudioProgress, AudioTrack } from './types';

/** Without `currentStatus`: on iOS, reading it blocks the app while the audio loads. */
export type NativePlayer = Pick<
  ExpoPlayer,
  | 'play'
  | 'pause'
  | 'replace'
  | 'seekTo'
  | 'addListener'
  | 'currentTime'
  | 'duration'
  | 'playing'
  | 'paused'
  | 'isLoaded'
  | 'isBuffering'
  | 'loop'
> & {
  /** When playback was requested last, also by the phone itself; only on iOS, see `patches/`. */
  readonly requestedAt?: number;
};

/** A larger difference from the expected position means a seek, not buffering. */
const MOVED_SECONDS = 4;

/** The jump of the buttons on lock screen and notification; see `patches/`. */
const JUMP_SECONDS = 15;

/** The last reported position can be this far before the end. */
const END_SECONDS = 0.3;

/** When a stream ends, the iOS player first reports a pause, and the end only after that. */
const END_REPORT_MS = 200;

/**
 * The player for phones. Lock screen and headset control the system's player directly, and the app
 * gets no event. So a change without a command from the app is treated as a press on these
 * controls: it is reported as a `remote…` event, and the app decides what to do.
 *
 * Status events can be older than the last command; the player's properties are always up to date.
 */
export class PhonePlayer extends PlayerCore {
  /** The system's player has been told to play. */
  private isStarted = false;
  /** Prevents a second `remotePause` event before the app has reacted to the first. */
  private hasAskedToPause = false;
  /** The newest seek, until it ends: meanwhile an iPhone's player reports the position before. */
  private aim: { seconds: number; arrival: Promise<void> } | null = null;
  private last = { position: 0, at: 0, isMoving: false };
  private readonly iosLive = new IosLive();
  /** When the sleep timer ends, or has ended. */
  private sleepsAt = 0;

  constructor(
    private readonly player: NativePlayer,
    private readonly isIos: boolean,
  ) {
    super(isIos ? 'paused' : 'stopped');
    player.addListener('playbackStatusUpdate', (status) => this.follow(status));
  }

  setLoop(on: boolean): void {
    this.player.loop = on;
  }

  sleepAt(time: number): void {
    this.sleepsAt = time;
  }

  override seekTo(seconds: number): Promise<void> {
    // Otherwise the beginning would be heard before the player reaches the position.
    if (!this.isLoaded() && this.isStarted) this.halt();
    return super.seekTo(seconds);
  }

  protected load(track: AudioTrack): void {
    this.player.replace({ uri: track.url });
    if (this.isLiveOnIos()) void this.iosLive.measure(track);
  }

  /** The player can't be emptied, and a live stream would continue to use data. */
  protected unload(): void {
    this.halt();
    // The next audio must not wait for a seek in this one.
    this.aim = null;
    this.player.replace({ uri: SILENCE });
  }

  protected start(): void {
    this.hasAskedToPause = false;
    if (this.isLoaded()) void this.startInPlace();
    else if (!this.hasPlace()) this.startNow();
  }

  protected halt(): void {
    this.isStarted = false;
    this.hasAskedToPause = false;
    this.player.pause();
    this.remember(false);
  }

  protected async moveTo(seconds: number): Promise<void> {
    const { currentTime } = this.player;
    const target = this.isLiveOnIos()
      ? currentTime + seconds - this.readProgress().position
      : seconds;
    const aim: PhonePlayer['aim'] = {
      seconds,
      // The zeros are the tolerance: without them, iOS seeks to a position nearby.
      arrival: this.player
        .seekTo(target, 0, 0)
        .catch(() => undefined)
        .then(() => {
          if (this.aim === aim) this.aim = null;
          this.remember(this.player.playing);
        }),
    };
    this.aim = aim;
    // Loading can take a while, so the listener sees the new position immediately.
    this.reportProgress();
    await aim.arrival;
  }

  protected readProgress(): AudioProgress {
    if (this.isLiveOnIos()) return this.iosLive.getProgress();
    const { currentTime, duration } = this.player;
    const length = clamp(duration, Infinity);
    if (this.getTrack()?.isEndless && length < LEAST_WINDOW) {
      return { position: 0, duration: 0, buffered: 0 };
    }
    return {
      position: clamp(this.aim?.seconds ?? currentTime, length),
      duration: length,
      buffered: 0,
    };
  }

  private isLiveOnIos = (): boolean => this.isIos && this.getTrack()?.isEndless === true;

  /** After the end of a track, the player stays there, so it has to seek to the beginning first. */
  private async startInPlace(): Promise<void> {
    const { position, duration } = this.getProgress();
    if (!this.getTrack()?.isEndless && duration > 0 && position >= duration) void this.seekTo(0);
    // Waits in any case: the status that made the audio ready is no answer to this start.
    do {
      await this.aim?.arrival;
    } while (this.aim);
    if (this.isWanted() && this.isLoaded()) this.startNow();
  }

  private startNow(): void {
    if (this.isStarted) return;
    try {
      this.player.play();
      this.isStarted = true;
    } catch (error) {
      // iOS doesn't allow playback during a phone call.
      this.refuse(error);
    }
  }

  private remember(isMoving: boolean): void {
    this.last = { position: this.getProgress().position, at: Date.now(), isMoving };
  }

  private follow({ error, didJustFinish, currentOffsetFromLive }: AudioStatus): void {
    this.iosLive.noteDelay(currentOffsetFromLive);
    this.events.emit('awake', undefined);
    if (!this.isAttached()) {
      // Only the silence is loaded, so the listener has pressed play on the lock screen.
      if (this.player.playing) {
        this.askToPlay();
        void this.player.seekTo(0);
      }
    } else if (error) {
      this.breakOff(error);
    } else if (this.hasEnded(didJustFinish)) {
      // Otherwise Android would resume playback as soon as the listener seeks back from the end.
      this.halt();
      this.finish();
    } else if (this.isLoaded()) {
      this.followLoaded();
    } else if (this.player.isLoaded) {
      this.becomeReady();
      this.remember(false);
      if (this.isWanted()) this.start();
      this.followLoaded();
    }
  }

  /** After an error, the iOS player has lost the position, so the last known one is used. */
  private breakOff(message: string): void {
    const { position } = this.isLoaded() ? this.last : this.getProgress();
    const place = this.aim?.seconds ?? position;
    this.fail({ code: 'media', message });
    if (!this.getTrack()?.isEndless) void this.seekTo(place);
  }

  private followLoaded(): void {
    const { playing, duration } = this.player;
    // The player has failed, and its message follows: the last known position must stay until then.
    if (duration === 0 && this.last.position > 0 && !this.getTrack()?.isEndless) return;
    if (!this.isStarted) {
      if (playing && !this.isWanted()) this.askToPlay();
      else this.reportMove();
    } else if (playing) {
      this.hasAskedToPause = false;
      if (this.getState() === 'playing') this.reportMove();
      else this.becomePlaying();
      this.remember(true);
      this.reportWhenDue();
    } else if (this.isPaused()) {
      this.askToPause();
    } else {
      this.becomeWaiting();
      this.remember(false);
    }
  }

  /** Android also reports "paused" while buffering, so `isBuffering` is used there. */
  private isPaused = (): boolean => (this.isIos ? this.player.paused : !this.player.isBuffering);

  private hasEnded(isReported: boolean): boolean {
    if (!this.isStarted || !this.isLoaded() || this.aim || this.player.playing) return false;
    const { currentTime, duration } = this.player;
    // A live stream is always near its end.
    const isAtEnd =
      !this.getTrack()?.isEndless && duration > 0 && currentTime >= duration - END_SECONDS;
    return isReported || isAtEnd;
  }

  /** Pauses first, because the app decides whether playback may start. */
  private askToPlay(): void {
    this.player.pause();
    // An iPhone stops the app while the player waits for data, so that the sleep timer can end
    // unnoticed.
    const { requestedAt = Infinity } = this.player;
    const hasFallenAsleep = requestedAt <= this.sleepsAt && this.sleepsAt <= Date.now();
    if (!hasFallenAsleep && !passPressOn()) this.events.emit('remotePlay', undefined);
  }

  private askToPause(): void {
    if (this.hasAskedToPause) return;
    this.hasAskedToPause = true;
    const ask = (): void => {
      if (this.hasAskedToPause) this.events.emit('remotePause', undefined);
    };
    if (this.isLiveOnIos()) setTimeout(ask, END_REPORT_MS);
    else ask();
  }

  /** Ignores live streams, because their time-shift window moves all the time. */
  private reportMove(): void {
    if (this.aim || this.getTrack()?.isEndless) return;
    const { position, at, isMoving } = this.last;
    const moved =
      this.getProgress().position - position - (isMoving ? (Date.now() - at) / 1000 : 0);
    if (Math.abs(moved) < MOVED_SECONDS) return;
    this.remember(this.player.playing);
    this.reportProgress();
    if (Math.abs(Math.abs(moved) - JUMP_SECONDS) >= MOVED_SECONDS / 2) {
      this.events.emit('remoteSeek', { position: this.last.position, isDone: true });
    } else {
      const name = moved > 0 ? 'remoteJumpForward' : 'remoteJumpBackward';
      this.events.emit(name, { isDone: true });
    }
  }
}
