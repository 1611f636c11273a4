export interface AnalyticsRecord {
  name: string;
  data: Record<string, unknown>;
}

export interface Collection {
  url: string;
  site: number;
  collectDomain: string;
  /** Checked before each delivery. If the listener has refused, waiting records are deleted. */
  isWanted: () => boolean;
}

export interface AnalyticsClient {
  /** Records that are sent earlier wait until this is called. */
  start(collection: Collection): void;
  /** Never fails. Without a connection, the records are kept, and the oldest are dropped first. */
  send(records: AnalyticsRecord[]): void;
}
