export interface DevicePosition {
  coords: { latitude: number; longitude: number };
}

export interface PositionOptions {
  /** Milliseconds until the search for a position fails. */
  timeout: number;
  /** The maximum age of a cached position, in milliseconds. */
  maximumAge: number;
}

export interface Position {
  /** Asks the listener, unless they have answered before. If they refuse, `get` rejects. */
  requestPermission(): Promise<void>;
  /** Returns an approximate position. Rejects without permission, or after the timeout. */
  get(options: PositionOptions): Promise<DevicePosition>;
}
