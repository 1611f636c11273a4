import type { Subscription } from '../shared/emitter';

export interface AirPlay {
  readonly supported: boolean;
  /** Sound goes to an AirPlay device. */
  isConnected(): boolean;
  /** The system has found devices to play on. */
  isAvailable(): boolean;
  /** Looks for devices until it is removed: that takes power, so only while somebody wants one. */
  watch(): Subscription;
  onChange(listener: (state: { connected: boolean; available: boolean }) => void): Subscription;
  showPicker(options?: { prioritizesVideoDevices?: boolean }): void;
}
