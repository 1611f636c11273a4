import type { Subscription } from '../shared/emitter';

export type ConnectionType =
  'wifi' | 'cellular' | 'ethernet' | 'bluetooth' | 'vpn' | 'other' | 'none' | 'unknown';

export interface ConnectionState {
  type: ConnectionType;
  /** Null until it is known. */
  isConnected: boolean | null;
  isInternetReachable: boolean | null;
}

export interface ConnectivityOptions {
  reachabilityUrl: string;
  reachabilityMethod?: 'HEAD' | 'GET';
  reachabilityTest?: (response: Response) => Promise<boolean>;
  reachabilityHeaders?: Record<string, string>;
  /** Milliseconds: delay after a success, delay after a failure, and timeout of a probe. */
  reachabilityLongTimeout?: number;
  reachabilityShortTimeout?: number;
  reachabilityRequestTimeout?: number;
  reachabilityShouldRun?: () => boolean;
  /** Use the system's own test if it has one; the settings above are then ignored. */
  useNativeReachability?: boolean;
}

export interface Connectivity {
  configure(options: ConnectivityOptions): void;
  fetch(): Promise<ConnectionState>;
  /** Reports the current state soon after the call, then every change. */
  subscribe(listener: (state: ConnectionState) => void): Subscription;
}
