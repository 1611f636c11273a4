/*
 * Turns any thrown value into a `CustomError` and decides what becomes of it. `handleError` ends
 * the path: nothing happens while reporting is closed, an ignored error leaves a breadcrumb, and
 * others are reported, shown as an alert, or both. `bubbleError` instead passes the error up to
 * the next layer. The ignore lists, the address and the generic texts come from the shared
 * `reporting` state, which is read anew for each error.
 */
import {
  type ErrorLevel,
  holdReport,
  type ReportScope,
  withCrashReportClient,
} from './crashReport';
import { CustomError, type ErrorOptions } from './customError';
import { isRecord } from './merge';
import { type PlainData, toPlainData } from './plainData';
import { reporting, sentryHelper } from './sentryHelper';

type AlertFunction = (title: string, message: string) => void;

let showAlert: AlertFunction | undefined;

/** Sets the function that shows a system alert. */
export const setAlert = (next: AlertFunction | undefined): void => {
  showAlert = next;
};

/** Records the error and throws it again with the details that this layer adds. */
export const bubbleError = (error: unknown, options?: ErrorOptions): never => {
  sentryHelper.addBreadcrumbError(error);
  throw new CustomError(error, options);
};

/**
 * Matches parts of the text, case-sensitively: the entry "player:" catches the topic
 * "player:load".
 */
const isIgnored = ({ message, topic }: CustomError): boolean =>
  reporting.ignoredEventMessages.some((entry) => message.includes(entry)) ||
  (Boolean(topic) && reporting.ignoredEventTopics.some((entry) => topic?.includes(entry)));

const describe = (error: CustomError): Record<string, PlainData> => {
  const { message, tags, extra, topic, skip } = error;
  const info: Record<string, unknown> = {
    message,
    tags,
    extra: extra ?? 'No extra data',
    topic: topic ?? 'No topic data',
    skip: {
      alert: skip?.alert ?? false,
      capture: skip?.capture,
      snackBar: skip?.snackBar ?? false,
    },
    sentryConfig: {
      ignoredEventMessages: reporting.ignoredEventMessages.length,
      ignoredEventTopics: reporting.ignoredEventTopics.length,
    },
  };
  // Each value is converted separately, because `extra` may hold cycles or throwing getters.
  return Object.fromEntries(
    Object.entries(info)
      .filter(([, value]) => value !== undefined)
      .map(([key, value]) => [key, toPlainData(value)]),
  );
};

const report = (error: CustomError): void => {
  // The level is missing if the cause was neither text nor error; other errors default to "info".
  const level: ErrorLevel = error.level ?? 'error';
  const tags = { ...error.tags, ...(reporting.debug ? { devEnvironment: 'local' } : {}) };
  const scope: ReportScope = { level, tags, contexts: { Info: describe(error) } };
  const send = (): void => withCrashReportClient((client) => client.captureException(error, scope));
  // Without an address yet, the report waits. Its scope is already built, so it describes the
  // moment of the error.
  if (reporting.notedDSN === null) holdReport(send);
  else send();
};

/**
 * An explicit false is needed, in the options or in `extra.skip`; undefined doesn't count.
 */
const asksForAlert = ({ extra, skip }: CustomError): boolean => {
  const skipInExtra = extra?.skip;
  return skip?.alert === false || (isRecord(skipInExtra) && skipInExtra.alert === false);
};

const alert = ({ userMessage }: CustomError): void => {
  try {
    showAlert?.(
      userMessage?.title || reporting.genericEnduserTitle,
      userMessage?.message || reporting.genericEnduserMessage,
    );
  } catch {
    // The original error is already reported.
  }
};

/** Reports an error, and shows an alert only if the options request it. Never throws. */
export const handleError = (error: unknown, options?: ErrorOptions): void => {
  const wrapped = new CustomError(error, options);
  if (reporting.closed) return;
  if (isIgnored(wrapped)) {
    sentryHelper.addBreadcrumbError(wrapped);
    return;
  }
  if (wrapped.skip?.capture !== true) report(wrapped);
  if (asksForAlert(wrapped)) alert(wrapped);
};
