export interface LaunchScreen {
  /** Keeps the system's launch picture until `hide`. */
  keep(): void;
  hide(): Promise<void>;
}
