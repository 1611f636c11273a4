import type { Subscription } from '../shared/emitter';

export type ConnectionType =
  'wifi' | 'cellular' | 'ethernet' | 'bluetooth' | 'vpn' | 'other' | 'none' | 'unknown';

export interface ConnectionState {
  type: ConnectionType;
  /** Null while not known. */
  isConnected: boolean | null;
  isInternetReachable: boolean | null;
}

export interface ConnectivityOptions {
  reachabilityUrl: string;
  reachabilityMethod?: 'HEAD' | 'GET';
  reachabilityTest?: (response: Response) => Promise<boolean>;
  reachabilityHeaders?: Record<string, string>;
  /** Milliseconds: after a success, after a failure, and until a probe counts as failed. */
  reachabilityLongTimeout?: number;
  reachabilityShortTimeout?: number;
  reachabilityRequestTimeout?: number;
  reachabilityShouldRun?: () => boolean;
  /** Prefer the system's own test where it has one; the settings above don't apply then. */
  useNativeReachability?: boolean;
}

export interface Connectivity {
  configure(options: ConnectivityOptions): void;
  fetch(): Promise<ConnectionState>;
  /** Reports the present state soon after, then every change. */
  subscribe(listener: (state: ConnectionState) => void): Subscription;
}
