export type System = 'android' | 'ios';

export interface PhoneState {
  os: System;
  appState: string;
  width: number;
  height: number;
  fontScale: number;
  network: 'wifi' | 'cellular' | 'none';
  assetRoot: string;
  /** The link that opened the app's window, and the latest one, until the app takes it away. */
  intent: string | null;
  link: string | null;
  emit: (event: string, ...args: unknown[]) => void;
}

export const setAppState = (state: PhoneState, appState: string): void => {
  state.appState = appState;
  state.emit('appStateDidChange', { app_state: appState });
};

export const log = {
  errors: [] as string[],
  /** What the app asked for in vain: modules and their functions, views, global names. */
  missing: new Set<string>(),
  views: new Set<string>(),
  globals: new Set<string>(),
  shared: [] as unknown[],
  announcements: [] as string[],
  opened: [] as string[],
  statusBar: { style: 'default', isHidden: false },
  /** Of the current window; 0 lets it turn. */
  orientationLock: 0,
  reports: [] as { isSent: boolean; items: unknown[] }[],
  requests: [] as { url: string; at: Date }[],
};

/** The phone at its start, as the page's address describes it. */
export const createState = (os: System, emit: PhoneState['emit']): PhoneState => {
  const query = new URLSearchParams(location.search);
  return {
    os,
    appState: 'active',
    width: innerWidth,
    height: innerHeight,
    fontScale: 1,
    network: (query.get('network') ?? 'wifi') as PhoneState['network'],
    assetRoot: `${location.origin}/${os}/index.bundle?platform=${os}`,
    intent: query.get('link'),
    link: query.get('link'),
    emit,
  };
};
