import { type PlainData } from './plainData';

export type ErrorLevel = 'info' | 'warning' | 'error' | 'fatal';

export type Breadcrumb = {
  /** Milliseconds since the epoch. */
  timestamp: number;
  type?: string;
  category?: string;
  message?: string;
  level?: ErrorLevel;
  data?: Record<string, unknown>;
};

export type BreadcrumbFields = Partial<Breadcrumb>;

/** Data of a single event, which must not appear in later reports. */
export type ReportScope = {
  level: ErrorLevel;
  tags: Record<string, string>;
  /** Named records that can be written as JSON. */
  contexts: Record<string, Record<string, PlainData>>;
};

/** The service that collects crash reports; the platform layer implements it. */
export interface CrashReportClient {
  /** Starts the client, or restarts it with another address. */
  init(options: { dsn: string; environment: string; tracesSampleRate: number }): void;
  /** Adds a tag to all later reports. */
  setTag(name: string, value: string): void;
  captureException(error: Error, scope: ReportScope): void;
  addBreadcrumb(breadcrumb: Breadcrumb): void;
  /** Stops all reports, including the client's automatic ones, until `init` is called again. */
  close(): void;
}

let client: CrashReportClient | undefined;

export const setCrashReportClient = (next: CrashReportClient | undefined): void => {
  client = next;
};

/** Ignores errors of the client, because reporting an error must not cause another one. */
export const withCrashReportClient = (action: (current: CrashReportClient) => void): void => {
  if (!client) return;
  try {
    action(client);
  } catch {
    // There is no other place to report this error.
  }
};

const HELD_LIMIT = 20;

let held: (() => void)[] = [];

/** Keeps errors that happen before reporting starts, such as a broken stored state. */
export const holdReport = (send: () => void): void => {
  if (held.length < HELD_LIMIT) held.push(send);
};

export const sendHeldReports = (): void => {
  const waiting = held;
  held = [];
  waiting.forEach((send) => send());
};

export const dropHeldReports = (): void => {
  held = [];
};
