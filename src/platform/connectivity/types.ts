import type { Subscription } from '../shared/emitter';

export type ConnectionType =
  'wifi' | 'cellular' | 'ethernet' | 'bluetooth' | 'vpn' | 'other' | 'none' | 'unknown';

export interface ConnectionState {
  type: ConnectionType;
  /** Null until it is known. */
  isConnected: boolean | null;
  isInternetReachable: boolean | null;
}

/** How the device finds out whether the internet is reachable. The names are the phones' library's. */
export interface ConnectivityOptions {
  reachabilityUrl: string;
  reachabilityTest: (response: Response) => Promise<boolean>;
  /** Milliseconds: delay after a success, delay after a failure, and timeout of a probe. */
  reachabilityLongTimeout: number;
  reachabilityShortTimeout: number;
  reachabilityRequestTimeout: number;
}

export interface Connectivity {
  configure(options: ConnectivityOptions): void;
  fetch(): Promise<ConnectionState>;
  /** Reports the current state soon after the call, then every change. */
  subscribe(listener: (state: ConnectionState) => void): Subscription;
}
