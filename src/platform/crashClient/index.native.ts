import { type CrashReportClient, voidPromise } from '@radio/toolkit';
import {
  addBreadcrumb,
  captureException,
  close,
  getClient,
  init,
  setTag,
} from '@sentry/react-native';
import { withoutQueries } from './withoutQueries';

export const crashClient: CrashReportClient = {
  init: (options) =>
    init({
      ...options,
      sendDefaultPii: false,
      // The library notes and measures every request by itself.
      beforeBreadcrumb: ({ data, ...breadcrumb }) => ({
        ...breadcrumb,
        data: data && withoutQueries(data),
      }),
      beforeSendSpan: (span) => ({ ...span, data: withoutQueries(span.data) }),
    }),
  close: () => {
    // The library catches crashes by itself; closed, it stops doing so.
    if (getClient()) voidPromise(close());
  },
  setTag: (name, value) => setTag(name, value),
  // Given with the event, tags and contexts end with it.
  captureException: (error, scope) => void captureException(error, scope),
  addBreadcrumb: ({ timestamp, ...breadcrumb }) =>
    // The service counts in seconds.
    addBreadcrumb({ ...breadcrumb, timestamp: timestamp / 1000 }),
};
