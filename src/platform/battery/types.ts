export interface Battery {
  readonly supported: boolean;
  /** Whether Android may stop the app in the background to save power. Always false elsewhere. */
  isOptimizationEnabled(): Promise<boolean>;
  /** Opens the system's dialog that exempts the app. */
  openOptimizationDialog(): Promise<void>;
}
