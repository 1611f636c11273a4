/** What the system lets the app do, for who looks into the app. Asking is the capabilities' own. */
export interface Permissions {
  /** The system's own names. */
  readonly names: readonly string[];
  /** The state in the system's word. */
  check(name: string): Promise<string>;
}
