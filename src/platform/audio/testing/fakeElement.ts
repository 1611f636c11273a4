/** A minimal `<audio>` element for tests, which trigger its events themselves. */
export class FakeElement extends EventTarget {
  preload = '';
  loop = false;
  paused = true;
  ended = false;
  readyState = 0;
  networkState = 2;
  currentTime = 0;
  duration = NaN;
  error: { code: number; message: string } | null = null;
  src = '';
  seekable = ranges(0, 0);
  buffered = ranges(0, 0);
  loads: string[] = [];
  refusal: Error | null = null;

  /**
   * Puts the playback fields back to their start values but leaves `src`, `loop`, `refusal` and
   * the ranges alone. An empty `src` adds nothing to `loads`, so that list holds only real
   * addresses.
   */
  load(): void {
    this.paused = true;
    this.ended = false;
    this.readyState = 0;
    this.currentTime = 0;
    this.duration = NaN;
    this.error = null;
    if (this.src) {
      this.loads.push(this.src);
    }
  }

  removeAttribute(name: 'src'): void {
    this[name] = '';
  }

  /**
   * Rejects with `refusal` if a test has set it, and `paused` then stays as it was. Success sends
   * no event: the test calls `sound` for that.
   */
  async play(): Promise<void> {
    if (this.refusal) {
      throw this.refusal;
    }
    this.paused = false;
  }

  pause(): void {
    this.paused = true;
  }

  /**
   * The fields change before the event goes out, so a listener already reads the new values.
   */
  happen(name: string, changes: Partial<FakeElement> = {}): void {
    Object.assign(this, changes);
    this.dispatchEvent(new Event(name));
  }

  /** The metadata has loaded, so the duration is known. */
  arrive(duration = 100): void {
    this.happen('loadedmetadata', { readyState: 1, duration });
  }

  /** The audio starts. */
  sound(): void {
    this.happen('playing', { readyState: 4 });
  }
}

/**
 * Holds one range at most: `ranges(0, 30)` has length 1, `ranges(0, 0)` has length 0.
 */
export const ranges = (start: number, end: number): TimeRanges => ({
  length: end > start ? 1 : 0,
  start: () => start,
  end: () => end,
});
