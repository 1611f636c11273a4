import type { Subscription } from '../shared/emitter';

export interface InAppBrowserOptions {
  toolbarColor?: string;
  controlsColor?: string;
  secondaryToolbarColor?: string;
  showTitle?: boolean;
  /** Text of the close button. */
  dismissText?: string;
  readerMode?: boolean;
  /** The bar makes room while the page is scrolled. */
  enableBarCollapsing?: boolean;
}

export interface Links {
  /** False where nothing can open it for certain. */
  canOpen(url: string): Promise<boolean>;
  /** Hands an address to the system: browser, mail, phone. Rejects when nothing opens it. */
  open(url: string): Promise<void>;
  isInAppBrowserAvailable(): Promise<boolean>;
  /** Settles when the listener has closed the page. */
  openInApp(url: string, options?: InAppBrowserOptions): Promise<{ type: 'cancel' | 'dismiss' }>;
  closeInApp(): void;
  /** The app's page in the system settings. Settles when it is open. */
  openSettings(): Promise<void>;
  /** The link that started the app; null where there is none, and from the second call on. */
  takeLaunchLink(): Promise<string | null>;
  /** Links that open the running app. */
  subscribe(listener: (url: string) => void): Subscription;
}
