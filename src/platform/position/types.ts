export interface DevicePosition {
  coords: { latitude: number; longitude: number };
}

export interface PositionOptions {
  /** Milliseconds until the search for a position fails. */
  timeout: number;
  /** So old a known position may be, in milliseconds. */
  maximumAge: number;
}

export interface Position {
  /** Asks the listener, unless they have answered before. A refusal shows in `get`. */
  requestPermission(): Promise<void>;
  /** One rough position; rejects when it is refused, or not found in time. */
  get(options: PositionOptions): Promise<DevicePosition>;
}
