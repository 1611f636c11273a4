/*
 * Keeps the reporting settings in one shared object and passes breadcrumbs to the crash report
 * client. Each breadcrumb method builds its fields, directly or through `recorder`, and hands them
 * to `add`, which drops them while reporting is closed. `initSentry` and `close` switch that flag
 * and also decide whether held reports are sent or dropped. The other setters just store values in
 * the exported `reporting`.
 */
import {
  type Breadcrumb,
  type BreadcrumbFields,
  dropHeldReports,
  type ErrorLevel,
  sendHeldReports,
  withCrashReportClient,
} from './crashReport';
import { CustomError, GENERIC_MESSAGE, GENERIC_TITLE } from './customError';

type State = {
  /**
   * Stays set after `close`, so `initSentry` has to look at `closed` as well to tell a restart
   * from a repeated call.
   */
  notedDSN: string | null;
  debug: boolean;
  closed: boolean;
  ignoredEventMessages: readonly string[];
  ignoredEventTopics: readonly string[];
  genericEnduserMessage: string;
  genericEnduserTitle: string;
};

export const reporting: State = {
  notedDSN: null,
  debug: false,
  closed: false,
  ignoredEventMessages: [],
  ignoredEventTopics: [],
  genericEnduserMessage: GENERIC_MESSAGE,
  genericEnduserTitle: GENERIC_TITLE,
};

const add = (fields: BreadcrumbFields): void => {
  // Before the first `initSentry` this is still false, so early breadcrumbs are passed on too.
  // After `close` they are lost, not kept for a restart.
  if (reporting.closed) return;
  const breadcrumb: Breadcrumb = { timestamp: Date.now(), ...fields };
  withCrashReportClient((client) => client.addBreadcrumb(breadcrumb));
};

type Recorder = (record: BreadcrumbFields) => void;

/**
 * The caller's fields override the defaults. `fixedLevel` replaces the caller's level; an empty one
 * leaves it out.
 */
const recorder =
  (defaults: BreadcrumbFields, fixedLevel?: { level?: ErrorLevel }): Recorder =>
  ({ level = 'info', ...fields }) =>
    add({ ...defaults, ...(fixedLevel ?? { level }), ...fields });

/**
 * Objects that aren't errors, null and undefined have no message. A number such as 404 becomes
 * "404".
 */
const messageOf = (error: unknown): string | undefined => {
  if (typeof error === 'string') return error;
  if (typeof error === 'number') return String(error);
  return error instanceof Error ? error.message : undefined;
};

type Navigation = { from?: string; to?: string; message?: string; level?: ErrorLevel };

/** Starts and stops crash reporting for the whole app, and records breadcrumbs. */
export const sentryHelper = {
  initSentry: (dsn: string, environment: string, tracesSampleRate = 1): void => {
    // If the listener gives consent again, reporting restarts with the same address.
    if (!dsn || (dsn === reporting.notedDSN && !reporting.closed)) return;
    // An empty address returns before this line, so it can't reopen reporting that was closed.
    reporting.closed = false;
    reporting.notedDSN = dsn;
    withCrashReportClient((client) => {
      client.init({ dsn, environment, tracesSampleRate });
      client.setTag('environment', environment);
    });
    // Comes after the client was asked to initialise, so that the held reports follow the setup
    // with the new address.
    sendHeldReports();
  },
  close: (): void => {
    // Set first, so that `add` refuses further breadcrumbs from here on.
    reporting.closed = true;
    dropHeldReports();
    withCrashReportClient((client) => client.close());
  },
  setDebug: (debug: boolean): void => {
    reporting.debug = debug;
  },
  setIgnoredEventMessages: (messages: readonly string[]): void => {
    reporting.ignoredEventMessages = messages;
  },
  setIgnoredTopis: (topics: readonly string[]): void => {
    reporting.ignoredEventTopics = topics;
  },
  setUserMessagAndTitle: (message: string, title: string): void => {
    reporting.genericEnduserMessage = message;
    reporting.genericEnduserTitle = title;
  },

  addBreadcrumbDefault: recorder({ type: 'default' }, { level: 'info' }),
  addBreadcrumbDebug: recorder({ type: 'debug' }, {}),
  addBreadcrumbError: (error: unknown): void => {
    const message = messageOf(error);
    // Without a message nothing is recorded. An empty message still counts as one.
    if (message === undefined) return;
    const data = error instanceof CustomError ? error.extra : undefined;
    add({ type: 'error', category: 'error', level: 'error', message, data });
  },
  addBreadcrumbNavigation: ({ from, to, message, level = 'info' }: Navigation): void =>
    add({ type: 'navigation', category: 'navigation', level, message, data: { from, to } }),
  addBreadcrumbHttp: recorder({ type: 'http', category: 'xhr' }),
  addBreadcrumbInfo: recorder({ type: 'info' }),
  addBreadcrumbUserHistory: recorder({ type: 'info', category: 'user history' }),
  addBreadcrumbQuery: recorder({ type: 'query' }),
  addBreadcrumbSentryTransaction: recorder({ type: 'default', category: 'sentry.transaction' }),
  addBreadcrumbSentryEvent: recorder({ type: 'default', category: 'sentry.event' }),
  addBreadcrumbUI: recorder({ type: 'default' }),
  addbreadcrumbUser: recorder({ type: 'user' }),
};
