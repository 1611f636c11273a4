/** The app's permissions, only for the developers' page. Each feature requests its own. */
export interface Permissions {
  /** The system's own names. */
  readonly names: readonly string[];
  /** Returns the system's own name of the state. */
  check(name: string): Promise<string>;
}

/**
 * `denied`: not decided yet, or the system would ask again; `blocked`: can only be changed in the
 * system's settings; `limited`: only for the items that the listener has chosen.
 */
export type PermissionState = 'unavailable' | 'denied' | 'granted' | 'limited' | 'blocked';
