import type { AudioState } from './types';

/**
 * Most faults in the middle of an audio are short, or over once it is loaded again: a restarted
 * encoder, an expired address, a closed connection. The listener is told after this time of silence.
 */
const PATIENCE = 30000;

/** Sound that breaks off again sooner than this hasn't ended the fault. */
const STEADY = 10000;

/** Knows how long a fault is kept from the listener. */
export class Patience {
  /** 0 during a start, whose failure is told at once. */
  private endsAt = 0;
  private silentAt = 0;

  noteState(state: AudioState, isLoaded: boolean): void {
    if (state !== 'playing') this.silentAt = Date.now();
    // A pause can outlast an address, which shows only when the sound goes on.
    if (state === 'paused' && isLoaded) this.endsAt = Infinity;
    else if (state !== 'playing' && state !== 'buffering') this.endsAt = 0;
  }

  noteSound(): void {
    if (Date.now() - this.silentAt > STEADY) this.endsAt = Date.now() + PATIENCE;
  }

  /** Call this at each fault: the first one after a pause begins the time. */
  outlasts(): boolean {
    this.endsAt = Math.min(this.endsAt, Date.now() + PATIENCE);
    return Date.now() <= this.endsAt;
  }

  /** The audio isn't at its start: it has been heard, or paused. */
  isUnderWay = (): boolean => this.endsAt > 0;
}
