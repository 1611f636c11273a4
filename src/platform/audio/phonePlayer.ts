import type { AudioPlayer as ExpoPlayer, AudioStatus } from 'expo-audio';
import { isHls, LEAST_WINDOW } from '../shared/hls';
import { PlayerCore } from './playerCore';
import { readPlaylistLength, USUAL_LENGTH } from './playlistLength';
import { SILENCE } from './silence';
import type { AudioProgress, AudioTrack } from './types';

/** Without `currentStatus`: to read it stops an iPhone's app for as long as the media load. */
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
>;

/** Further from where it should be than buffering explains: somebody moved the position. */
const MOVED_SECONDS = 4;

/** What the buttons of lock screen and notification jump; see `patches/`. */
const JUMP_SECONDS = 15;

/** Where the last report before the end may lie. */
const END_SECONDS = 0.3;

/** An iPhone's player stands still before it tells that a stream has ended. */
const END_REPORT_MS = 200;

const clamp = (value: number, limit: number): number =>
  Math.min(Math.max(Number.isFinite(value) ? value : 0, 0), limit);

/**
 * The player of phones. The system's player obeys lock screen and headset by itself, and doesn't
 * tell the app. A change that no command of ours has caused must therefore be such a press: it is
 * reported, and the app decides.
 *
 * Reports are queued and may be older than the last command; the player's own properties never are.
 */
export class PhonePlayer extends PlayerCore {
  /** The system's player has been told to play. */
  private isStarted = false;
  /** Until the app answers, further reports say the same. */
  private hasAskedToPause = false;
  private seeks = 0;
  private lastSeek: Promise<void> = Promise.resolve();
  private last = { position: 0, at: 0, isMoving: false };
  /** An iPhone's live stream has no duration and counts from any number: only these two tell. */
  private liveLength = 0;
  private behindLive = 0;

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

  override seekTo(seconds: number): Promise<void> {
    // Or the beginning would be heard before the place.
    if (!this.isLoaded() && this.isStarted) this.halt();
    return super.seekTo(seconds);
  }

  protected load(track: AudioTrack): void {
    this.player.replace({ uri: track.url });
    if (this.isIos && track.isEndless) void this.measureLive(track);
  }

  /** The library can't be emptied; a live stream left in it would go on using data. */
  protected unload(): void {
    this.halt();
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
    this.seeks += 1;
    // Without the zeros an iPhone looks for a convenient place nearby.
    this.lastSeek = this.player
      .seekTo(target, 0, 0)
      .catch(() => undefined)
      .then(() => {
        this.seeks -= 1;
        this.remember(this.player.playing);
      });
    await this.lastSeek;
  }

  protected readProgress(): AudioProgress {
    const { currentTime, duration } = this.player;
    if (this.isLiveOnIos()) {
      const length = this.liveLength;
      return { position: clamp(length - this.behindLive, length), duration: length, buffered: 0 };
    }
    const length = clamp(duration, Infinity);
    if (this.getTrack()?.isEndless && length < LEAST_WINDOW) {
      return { position: 0, duration: 0, buffered: 0 };
    }
    return { position: clamp(currentTime, length), duration: length, buffered: 0 };
  }

  private isLiveOnIos = (): boolean => this.isIos && this.getTrack()?.isEndless === true;

  private async measureLive({ url, type }: AudioTrack): Promise<void> {
    this.behindLive = 0;
    this.liveLength = isHls(url, type) ? USUAL_LENGTH : 0;
    if (this.liveLength === 0) return;
    const length = await readPlaylistLength(url);
    if (this.getTrack()?.url === url) this.liveLength = length < LEAST_WINDOW ? 0 : length;
  }

  /** Media that ended stay at their end until they are told to begin anew. */
  private async startInPlace(): Promise<void> {
    const { position, duration } = this.getProgress();
    if (!this.getTrack()?.isEndless && duration > 0 && position >= duration) void this.seekTo(0);
    let awaited;
    do {
      awaited = this.lastSeek;
      await awaited;
    } while (awaited !== this.lastSeek);
    if (this.isWanted() && this.isLoaded()) this.startNow();
  }

  private startNow(): void {
    if (this.isStarted) return;
    try {
      this.player.play();
      this.isStarted = true;
    } catch (error) {
      // An iPhone refuses during a call.
      this.refuse(error);
    }
  }

  private remember(isMoving: boolean): void {
    this.last = { position: this.getProgress().position, at: Date.now(), isMoving };
  }

  private follow({ error, didJustFinish, currentOffsetFromLive }: AudioStatus): void {
    this.behindLive = currentOffsetFromLive ?? this.behindLive;
    this.events.emit('awake', undefined);
    if (!this.isAttached()) {
      // Only silence is loaded: this is a press on the lock screen.
      if (this.player.playing) {
        this.askToPlay();
        void this.player.seekTo(0);
      }
    } else if (error) {
      this.breakOff(error);
    } else if (this.hasEnded(didJustFinish)) {
      // Android would play on as soon as somebody goes back from the end.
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

  /** An iPhone forgets the place of media that failed. */
  private breakOff(message: string): void {
    const { position } = this.isLoaded() ? this.last : this.getProgress();
    this.fail({ code: 'media', message });
    if (!this.getTrack()?.isEndless) void this.seekTo(position);
  }

  private followLoaded(): void {
    const { playing } = this.player;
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

  /** Android calls a player that waits for data paused as well, an iPhone one without data waiting. */
  private isPaused = (): boolean => (this.isIos ? this.player.paused : !this.player.isBuffering);

  private hasEnded(isReported: boolean): boolean {
    if (!this.isStarted || !this.isLoaded() || this.seeks > 0 || this.player.playing) return false;
    const { currentTime, duration } = this.player;
    // A live stream is always near its end.
    const isAtEnd =
      !this.getTrack()?.isEndless && duration > 0 && currentTime >= duration - END_SECONDS;
    return isReported || isAtEnd;
  }

  /** Whether it may play is the app's decision; until then nothing sounds. */
  private askToPlay(): void {
    this.player.pause();
    this.events.emit('remotePlay', undefined);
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

  /** The window of a live stream moves all the time. */
  private reportMove(): void {
    if (this.seeks > 0 || this.getTrack()?.isEndless) return;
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
      this.events.emit(name, { interval: JUMP_SECONDS, isDone: true });
    }
  }
}
