export interface AnalyticsRecord {
  name: string;
  data: Record<string, unknown>;
}

export interface Collection {
  url: string;
  site: number;
  collectDomain: string;
  /** Asked before each delivery: what waits is forgotten once the listener has said no. */
  isWanted: () => boolean;
}

export interface AnalyticsClient {
  /** Records sent before this wait for the address. */
  start(collection: Collection): void;
  /** Fire and forget: kept for a while without a connection, the oldest dropped first. */
  send(records: AnalyticsRecord[]): void;
}
