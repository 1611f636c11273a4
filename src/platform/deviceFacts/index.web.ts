/*
 * Gives the app's device facts in a browser, from the Expo config, the user agent and the window.
 * Texts missing from the config become empty, and names and versions are read once, on import.
 */
import Constants from 'expo-constants';
import type { DeviceFacts } from './types';

const config = Constants.expoConfig;
const build = (config?.extra ?? {}) as {
  identifier?: string;
  buildNumber?: string;
  frameworkVersion?: string;
};

/** If the shorter side has at least this many points, the device counts as a tablet. */
const TABLET_SIDE = 600;

interface Memory {
  jsHeapSizeLimit: number;
  usedJSHeapSize: number;
}

/**
 * Undefined in browsers without this non-standard property, which the getters below turn into
 * null.
 */
const memory = (): Memory | undefined => (performance as { memory?: Memory }).memory;

const browserName = (): string => {
  const agent = navigator.userAgent;
  // Safari gives its version as Version/17.4, which becomes "Safari 17.4"; without a match, the
  // result is plain "Browser".
  const known = /(Firefox|Edg|Chrome|Version)\/([\d.]+)/.exec(agent);
  return known ? `${known[1] === 'Version' ? 'Safari' : known[1]} ${known[2]}` : 'Browser';
};

export const deviceFacts: DeviceFacts = {
  os: 'android',
  isBrowser: true,
  appVersion: config?.version ?? '',
  buildNumber: build.buildNumber ?? '',
  bundleId: build.identifier ?? '',
  appName: config?.name ?? '',
  systemName: 'Browser',
  systemVersion: browserName(),
  frameworkVersion: build.frameworkVersion ?? '',
  manufacturer: '',
  model: browserName(),
  // Measured at each call, so resizing the window can change it: 1024 by 500 gives 500, no tablet.
  isTablet: () => Math.min(globalThis.innerWidth, globalThis.innerHeight) >= TABLET_SIDE,
  getUserAgent: async () => navigator.userAgent,
  getTotalMemory: async () => memory()?.jsHeapSizeLimit ?? null,
  getUsedMemory: async () => memory()?.usedJSHeapSize ?? null,
  isEmulator: () => false,
};
