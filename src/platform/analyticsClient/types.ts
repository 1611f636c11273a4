export interface AnalyticsRecord {
  name: string;
  data: Record<string, unknown>;
}

export interface AnalyticsClient {
  /** Records sent before this wait for the address. */
  start(options: { url: string; site: number; collectDomain: string }): void;
  /** Fire and forget: kept for a while without a connection, the oldest dropped first. */
  send(records: AnalyticsRecord[]): void;
  /** Forgets what still waits: the listener no longer wants to be counted. */
  discard(): void;
}
