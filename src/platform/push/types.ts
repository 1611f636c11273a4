import type { Subscription } from '../shared/emitter';

export interface PushNotificationRecord {
  id: string;
  title?: string;
  message?: string;
  data: Record<string, unknown>;
  /** The app was open when the notification arrived. */
  foreground: boolean;
  /** The listener tapped it. */
  userInteraction: boolean;
}

export type PermissionStatus = 'granted' | 'denied' | 'blocked' | 'undetermined';

export interface PushChannel {
  id: string;
  name: string;
  description?: string;
  sound?: string;
  vibrate?: boolean;
}

export interface Push {
  getToken(): Promise<{ os: 'ios' | 'android'; token: string }>;
  getPermission(): Promise<PermissionStatus>;
  requestPermission(): Promise<PermissionStatus>;
  createChannel(channel: PushChannel): Promise<void>;
  /** Notifications that arrive or are tapped while the app runs. */
  subscribe(listener: (notification: PushNotificationRecord) => void): Subscription;
  /** Notifications that the system still shows. */
  getDelivered(): Promise<PushNotificationRecord[]>;
  /** Removes a notification from the system's list. */
  dismiss(id: string): Promise<void>;
  /** The notification whose tap started the app; null from the second call on. */
  takeLaunchNotification(): Promise<PushNotificationRecord | null>;
}
