import type { Subscription } from '../shared/emitter';

export interface InAppBrowserOptions {
  toolbarColor?: string;
  controlsColor?: string;
  secondaryToolbarColor?: string;
  showTitle?: boolean;
  readerMode?: boolean;
  /** Hides the browser's toolbar while the listener scrolls. */
  enableBarCollapsing?: boolean;
}

export interface Links {
  /** False if certainly no app can open the address. */
  canOpen(url: string): Promise<boolean>;
  /** Opens an address with the system's browser, mail or phone app. Rejects if there is none. */
  open(url: string): Promise<void>;
  isInAppBrowserAvailable(): Promise<boolean>;
  /** Resolves when the listener has closed the page. */
  openInApp(url: string, options?: InAppBrowserOptions): Promise<{ type: 'cancel' | 'dismiss' }>;
  closeInApp(): void;
  /** Opens the app's page in the system settings. */
  openSettings(): Promise<void>;
  /** The link that started the app; null if there is none, and from the second call on. */
  takeLaunchLink(): Promise<string | null>;
  /** Links that open the running app. */
  subscribe(listener: (url: string) => void): Subscription;
}
