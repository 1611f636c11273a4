export interface Battery {
  readonly supported: boolean;
  /** The system may stop the app in the background to save power. Android only; else false. */
  isOptimizationEnabled(): Promise<boolean>;
  /** The system's dialog that exempts the app. */
  openOptimizationDialog(): Promise<void>;
}
