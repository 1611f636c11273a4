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

/** What belongs to one event alone. Nothing of it may reach a later report. */
export type ReportScope = {
  level: ErrorLevel;
  tags: Record<string, string>;
  /** Named records; all of it has a JSON form. */
  contexts: Record<string, Record<string, PlainData>>;
};

/** The service that collects crash reports; the platform layer implements it. */
export interface CrashReportClient {
  /** Starts the client, or starts it anew with another address. */
  init(options: { dsn: string; tracesSampleRate: number }): void;
  /** A tag of every later report. */
  setTag(name: string, value: string): void;
  captureException(error: Error, scope: ReportScope): void;
  addBreadcrumb(breadcrumb: Breadcrumb): void;
  /** Ends everything that the client sends, its own automatic reports included, until `init`. */
  close(): void;
}

let client: CrashReportClient | undefined;

export const setCrashReportClient = (next: CrashReportClient | undefined): void => {
  client = next;
};

/** A reporting client that fails must not turn one failure into two. */
export const withCrashReportClient = (action: (current: CrashReportClient) => void): void => {
  if (!client) return;
  try {
    action(client);
  } catch {
    // Nobody is left to tell.
  }
};

const HELD_LIMIT = 20;

let held: (() => void)[] = [];

/** A failure of the first steps, a broken stored state for one, happens before reporting opens. */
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
