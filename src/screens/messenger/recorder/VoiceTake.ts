import { inTurn, voidPromise } from '@radio/toolkit';
import { BehaviorSubject } from 'rxjs';
import { files } from '@/platform/files';
import { haptics } from '@/platform/haptics';
import { recorder } from '@/platform/recorder';
import { type Take } from '@/platform/recorder/types';
import { deepCompareProps } from '@/signals/deepCompareProps';
import { type Playback, TakePlayer } from './TakePlayer';
import { sendPause } from './sendPause';
import { forgetUnsentTake, keepUnsentTake, onUnsentTakeGone, readUnsentTake } from './unsentTake';

export type UsageState = 'IDLE' | 'RECORD' | 'PLAYBACK';

export type VoiceTakeState = Playback & {
  usageState: UsageState;
  /** In whole seconds. */
  recordingDuration: number;
};

type Surroundings = {
  /** Whether the microphone may be used; if not, the listener is told, however short the press. */
  isAllowed: () => Promise<boolean>;
  /**
   * Call this before recording or playing. `end` is called when something else starts; false if
   * that has already happened.
   */
  beginVoice: (end: () => void) => Promise<boolean>;
  /** Seconds. */
  getMaxLength: () => number;
  report: (error: unknown, step: string) => void;
};

const idle: VoiceTakeState = {
  usageState: 'IDLE',
  playbackState: 'finished',
  recordingDuration: 0,
  playbackDuration: 0,
};

const TICK_MS = 500;
/** A busy device may count this late; a longer gap means that it slept and recorded nothing. */
const ASLEEP_MS = 10_000;
/** People often release the button while they are still speaking. */
const LAST_WORD_MS = 250;
/** A shorter press counts as a tap: no recording is shorter than a second. */
const TAP_MS = 1000 - LAST_WORD_MS;
const LIMIT_HUM_MS = 400;

/** The phone has only one microphone, so requests run one after the other. */
const withMicrophone = (act: () => Promise<void>): Promise<void> => inTurn('microphone', act);

let lastName = 0;

/** Seconds since the epoch; two recordings in the same second must not share a file. */
const makeFileName = (): string => {
  lastName = Math.max(Math.floor(Date.now() / 1000), lastName + 1);
  return `${lastName}.m4a`;
};

/** Handles one recording at a time: it is made, played back, and then sent or deleted. */
export class VoiceTake {
  readonly state$ = new BehaviorSubject(idle);
  fileName = makeFileName();

  private take?: Take;
  private startedAt = 0;
  private countedAt = 0;
  private tick?: ReturnType<typeof setInterval>;
  private lastWord?: ReturnType<typeof setTimeout>;
  /** The press that waits for the microphone; undefined once the button is released. */
  private press?: symbol;

  private readonly end = (): void => voidPromise(this.finish());
  private readonly player = new TakePlayer({
    beginVoice: () => this.surroundings.beginVoice(this.end),
    show: (changes) => this.update(changes),
    report: (error) => this.surroundings.report(error, 'playPause'),
  });

  constructor(private readonly surroundings: Surroundings) {
    // After another browser tab has sent it, it could be sent a second time here.
    onUnsentTakeGone((fileName) => {
      if (fileName === this.fileName) this.clear();
    });
  }

  get path(): string {
    return `${files.documentsPath}${this.fileName}`;
  }

  /** Shows a recording that an earlier run of the app or another browser tab has left unsent. */
  restore(): void {
    const unsent = readUnsentTake();
    if (!unsent || this.state$.value.usageState !== 'IDLE') return;
    this.fileName = unsent.fileName;
    this.update({ usageState: 'PLAYBACK', recordingDuration: unsent.seconds });
  }

  async start(): Promise<void> {
    // A second press during a recording deletes it.
    if (this.take) return this.reset();
    if (this.state$.value.usageState !== 'IDLE' || sendPause.isOn()) return;
    const press = Symbol('press');
    this.press = press;
    await withMicrophone(() => this.begin(press));
  }

  /** Called when the button is released. */
  release(): void {
    if (!this.take) this.press = undefined;
    else if (Date.now() - this.startedAt < TAP_MS) voidPromise(this.reset());
    else this.finishSoon();
  }

  /** Ends the recording and keeps it, for example when the listener leaves. */
  async finish(): Promise<void> {
    const { take } = this;
    if (!take) {
      this.press = undefined;
      return this.pause();
    }
    const seconds = this.getSeconds();
    // The listener has left at once, or a call has taken the microphone: there is nothing to send.
    if (seconds === 0) return this.reset();
    this.stopClocks();
    this.take = undefined;
    try {
      await withMicrophone(() => take.stop());
      this.update({ usageState: 'PLAYBACK', recordingDuration: seconds });
      keepUnsentTake({ fileName: this.fileName, seconds });
    } catch (error) {
      this.surroundings.report(error, 'stopRecording');
      await this.reset();
    }
  }

  async playPause(): Promise<void> {
    if (this.state$.value.playbackState === 'playing') return this.pause();
    try {
      await this.player.play(this.path);
    } catch (error) {
      this.surroundings.report(error, 'playPause');
      // An iPhone plays nothing during a call. The recording stays, and the next press tries again.
      this.player.release();
    }
  }

  /** Resets everything. The file is deleted too, unless it is still needed elsewhere. */
  async reset({ keepFile = false } = {}): Promise<void> {
    const { take, path, fileName } = this;
    const hasFile = this.state$.value.usageState === 'PLAYBACK';
    this.clear();
    if (hasFile) forgetUnsentTake(fileName);
    try {
      if (take) await withMicrophone(() => take.discard());
      if (hasFile && !keepFile) await files.remove(path);
    } catch (error) {
      this.surroundings.report(error, 'stop');
    }
  }

  private clear(): void {
    this.take = undefined;
    this.stopClocks();
    this.player.release();
    this.fileName = makeFileName();
    this.state$.next(idle);
  }

  private async begin(press: symbol): Promise<void> {
    try {
      if (!(await this.surroundings.isAllowed()) || press !== this.press) return;
      if (!(await this.surroundings.beginVoice(this.end)) || press !== this.press) return;
      const take = await recorder.start(this.path, this.end);
      // The listener released the button or left before the microphone was ready.
      if (press !== this.press) return await take.discard();
      this.take = take;
      this.startedAt = this.countedAt = Date.now();
      this.update({ usageState: 'RECORD', recordingDuration: 0 });
      this.tick = setInterval(() => this.count(), TICK_MS);
    } catch (error) {
      this.surroundings.report(error, 'startRecording');
    }
  }

  private pause(): void {
    if (this.state$.value.playbackState !== 'finished') this.player.pause();
  }

  private finishSoon(): void {
    this.lastWord ??= setTimeout(() => voidPromise(this.finish()), LAST_WORD_MS);
  }

  private getSeconds(): number {
    const now = Date.now();
    if (now - this.countedAt > ASLEEP_MS) this.startedAt += now - this.countedAt;
    this.countedAt = now;
    const seconds = Math.floor((now - this.startedAt) / 1000);
    return Math.min(seconds, this.surroundings.getMaxLength());
  }

  private count(): void {
    const recordingDuration = this.getSeconds();
    if (recordingDuration >= this.surroundings.getMaxLength() && this.lastWord === undefined) {
      haptics.vibrate(LIMIT_HUM_MS);
      this.finishSoon();
    }
    this.update({ recordingDuration });
  }

  private stopClocks(): void {
    clearInterval(this.tick);
    clearTimeout(this.lastWord);
    this.lastWord = undefined;
  }

  /** The clocks tick several times a second, but only a real change may redraw the controls. */
  private update(changes: Partial<VoiceTakeState>): void {
    const next = { ...this.state$.value, ...changes };
    if (!deepCompareProps(next, this.state$.value)) this.state$.next(next);
  }
}
