/** Constant while the app runs, except `isTablet` and the memory in browsers. */
export interface DeviceFacts {
  readonly os: 'ios' | 'android';
  /** Whether the app really runs in a browser. In that case, `os` is the simulated system. */
  readonly isBrowser: boolean;
  readonly appVersion: string;
  readonly buildNumber: string;
  readonly bundleId: string;
  readonly appName: string;
  readonly systemName: string;
  readonly systemVersion: string;
  /** The version of React Native. */
  readonly frameworkVersion: string;
  readonly manufacturer: string;
  readonly model: string;
  isTablet(): boolean;
  getUserAgent(): Promise<string>;
  /** Bytes; null if the device doesn't report it. */
  getTotalMemory(): Promise<number | null>;
  getUsedMemory(): Promise<number | null>;
  isEmulator(): boolean;
}
