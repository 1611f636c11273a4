import { type CrashReportClient, voidPromise } from '@radio/toolkit';
import {
  addBreadcrumb,
  type Breadcrumb,
  captureException,
  close,
  getClient,
  init,
  setTag,
} from '@sentry/react-native';
import { withoutQueries } from './withoutQueries';

/** The library records every request automatically, with its full address. */
const cleanBreadcrumb = ({ data, ...breadcrumb }: Breadcrumb): Breadcrumb => ({
  ...breadcrumb,
  data: data && withoutQueries(data),
});

/** iPhones record the requests as well, and add them to each report at the end. */
const cleanReport = <Report extends { breadcrumbs?: Breadcrumb[] }>(report: Report): Report => ({
  ...report,
  breadcrumbs: report.breadcrumbs?.map(cleanBreadcrumb),
});

export const crashClient: CrashReportClient = {
  init: (options) =>
    init({
      ...options,
      sendDefaultPii: false,
      beforeBreadcrumb: cleanBreadcrumb,
      beforeSend: cleanReport,
      beforeSendTransaction: cleanReport,
      beforeSendSpan: (span) => ({ ...span, data: withoutQueries(span.data) }),
    }),
  close: () => {
    // The library catches crashes automatically until it is closed.
    if (getClient()) voidPromise(close());
  },
  setTag: (name, value) => setTag(name, value),
  // Tags and contexts are passed with the event, so that they don't apply to later ones.
  captureException: (error, scope) => void captureException(error, scope),
  addBreadcrumb: ({ timestamp, ...breadcrumb }) =>
    // The service expects seconds.
    addBreadcrumb({ ...breadcrumb, timestamp: timestamp / 1000 }),
};
