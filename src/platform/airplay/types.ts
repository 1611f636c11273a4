import type { Subscription } from '../shared/emitter';

export interface AirPlay {
  /** The audio plays on an AirPlay device. */
  isConnected(): boolean;
  /** The system has found AirPlay devices. */
  isAvailable(): boolean;
  /** Searches for devices until it is removed. This uses power, so only search when necessary. */
  watch(): Subscription;
  onChange(listener: (state: { connected: boolean; available: boolean }) => void): Subscription;
  showPicker(): Promise<void>;
}
