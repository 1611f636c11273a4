import { withTimeLimit } from '@radio/toolkit';
import { appState } from '../appState';
import type { AnalyticsClient, AnalyticsRecord, Collection } from './types';

/** Enough for a long journey without a connection. If there are more, the oldest are dropped. */
const QUEUE_LIMIT = 500;
const KEEPALIVE_LIMIT = 30000;
const BATCH_MS = 1000;
/** Doubles with each failure, up to eight minutes: each new try sends all that has gathered. */
const RETRY_MS = 30000;
const MOST_DOUBLINGS = 4;
/** Without a timeout, a server that never answers would block all later requests. */
const TIMEOUT_MS = 20000;

interface QueuedRecord extends AnalyticsRecord {
  at: string;
}

/** Sends records in batches. Errors are ignored, because analytics must never disturb the app. */
export const createHttpClient = (): AnalyticsClient => {
  let target: Collection | undefined;
  let queue: QueuedRecord[] = [];
  let timer: ReturnType<typeof setTimeout> | undefined;
  let sending = false;
  let failures = 0;

  const getPause = (): number =>
    failures === 0 ? BATCH_MS : RETRY_MS * 2 ** Math.min(failures - 1, MOST_DOUBLINGS);

  const plan = (delay: number): void => {
    if (target && queue.length > 0 && !sending && timer === undefined) {
      timer = setTimeout(() => void flush(), delay);
    }
  };

  const flush = async (): Promise<void> => {
    timer = undefined;
    if (!target) {
      return;
    }
    if (!target.isWanted()) {
      queue = [];
    }
    if (queue.length === 0) {
      return;
    }
    const { url, site, collectDomain } = target;
    const batch = queue;
    queue = [];
    sending = true;
    const body = JSON.stringify({ site, collectDomain, records: batch });
    const delivered = await withTimeLimit(TIMEOUT_MS, (signal) =>
      fetch(url, {
        method: 'POST',
        headers: { 'content-type': 'application/json' },
        body,
        // Sends the request even if the page is closed. Browsers only allow this for small bodies.
        keepalive: body.length < KEEPALIVE_LIMIT,
        signal,
      }),
    ).then(
      // Only server errors are worth another try; a rejected batch would be rejected again.
      ({ status }) => status < 500,
      () => false,
    );
    sending = false;
    if (!delivered) {
      queue = [...batch, ...queue].slice(-QUEUE_LIMIT);
    }
    failures = delivered ? 0 : failures + 1;
    plan(getPause());
  };

  const flushNow = (): void => {
    clearTimeout(timer);
    void flush();
  };

  // The listener may not return to the app, so waiting records are sent now.
  appState.subscribe((state) => {
    if (state === 'background') flushNow();
  });

  return {
    start: (options) => {
      target = options;
      plan(BATCH_MS);
    },
    send: (records) => {
      const at = new Date().toISOString();
      queue = [...queue, ...records.map((record) => ({ ...record, at }))].slice(-QUEUE_LIMIT);
      // In the background a phone's timers stand still, and the app may end without notice. The
      // records of one event still travel together.
      if (appState.getCurrent() === 'background') queueMicrotask(flushNow);
      else plan(BATCH_MS);
    },
  };
};
