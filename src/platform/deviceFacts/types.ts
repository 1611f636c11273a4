/** What doesn't change while the app runs, but `isTablet` and the memory in the browser. */
export interface DeviceFacts {
  readonly os: 'ios' | 'android';
  /** Where the app really runs; behaviour follows `os`. */
  readonly isBrowser: boolean;
  readonly appVersion: string;
  readonly buildNumber: string;
  readonly bundleId: string;
  readonly appName: string;
  readonly systemName: string;
  readonly systemVersion: string;
  /** Of React Native, which draws the app. */
  readonly frameworkVersion: string;
  readonly manufacturer: string;
  readonly model: string;
  isTablet(): boolean;
  getUserAgent(): Promise<string>;
  /** Bytes; null where the device doesn't tell. */
  getTotalMemory(): Promise<number | null>;
  getUsedMemory(): Promise<number | null>;
  isEmulator(): boolean;
}
