/** What the system allows the app, for the developers' page. Each capability asks for its own. */
export interface Permissions {
  /** The system's own names. */
  readonly names: readonly string[];
  /** The state in the system's word. */
  check(name: string): Promise<string>;
}

/**
 * `denied`: nobody has decided yet, or the system would ask again; `blocked`: only its settings
 * can change the answer; `limited`: to what the listener has chosen.
 */
export type PermissionState = 'unavailable' | 'denied' | 'granted' | 'limited' | 'blocked';
