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
      // The library records every request automatically, with its full address.
      beforeBreadcrumb: ({ data, ...breadcrumb }) => ({
        ...breadcrumb,
        data: data && withoutQueries(data),
      }),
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
