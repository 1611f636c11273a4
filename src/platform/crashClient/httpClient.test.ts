/*
 * Tests the crash-report client against a mocked `fetch`, reading back the JSON bodies it posted.
 * They cover the collector's address, tags and breadcrumbs, the queue of undelivered reports,
 * closing, and the suppression of repeats.
 */
import type { ReportScope } from '@radio/toolkit';
import { createHttpClient, getCollectorUrl } from './httpClient';

const DSN = 'https://abc@reports.test/crash/7';

const scope = (tags: Record<string, string>): ReportScope => ({
  level: 'error',
  tags,
  contexts: {},
});

/**
 * Each test gets a fresh client, so tags, queue and last error don't carry over. The collector
 * answers 204 unless a test queues another result first.
 */
const create = () => {
  const post = jest.fn().mockResolvedValue({ status: 204 });
  globalThis.fetch = post;
  const client = createHttpClient({ release: 'app@1', userAgent: 'test' });
  const sent = () =>
    post.mock.calls.map(([, { body }]) => JSON.parse(body as string) as Record<string, unknown>);
  return { client, post, sent };
};

test('the key leaves the address, the way to the collector stays', () => {
  expect(getCollectorUrl(DSN)).toBe(
    'https://reports.test/crash/api/7/store/?sentry_version=7&sentry_key=abc',
  );
  // Without a user name in the address there is no key, so it is refused.
  expect(() => getCollectorUrl('https://reports.test/7')).toThrow();
});

test('each report has its own tags, and a breadcrumb that holds itself does not stop it', () => {
  const { client, sent } = create();
  const data: Record<string, unknown> = {};
  // `JSON.stringify` throws on such a cycle, so the client has to replace it when the breadcrumb
  // is added.
  data.self = data;
  client.init({ dsn: DSN, environment: 'stage', tracesSampleRate: 1 });
  client.setTag('environment', 'stage');
  client.addBreadcrumb({ timestamp: 5000, message: 'before', data });
  client.captureException(new Error('first'), scope({ part: 'player' }));
  // Has no tags of its own: `part` from the first report must not appear here, while `environment`
  // applies to both.
  client.captureException(new Error('second'), scope({}));
  expect(sent()).toEqual([
    expect.objectContaining({
      tags: { environment: 'stage', part: 'player' },
      breadcrumbs: [{ timestamp: 5, message: 'before', data: { self: '[Circular]' } }],
    }),
    expect.objectContaining({ tags: { environment: 'stage' } }),
  ]);
});

test('nothing is sent before the start, and what found no connection follows the next report', async () => {
  const { client, post, sent } = create();
  client.captureException(new Error('too early'), scope({}));
  expect(post).not.toHaveBeenCalled();
  client.init({ dsn: DSN, environment: 'stage', tracesSampleRate: 1 });
  const capture = async (message: string): Promise<void> => {
    client.captureException(new Error(message), scope({}));
    // Lets the answer be handled before the next report, so that a failed one is already in the
    // queue.
    await new Promise((resolve) => setTimeout(resolve, 0));
  };
  post.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  await capture('offline');
  post.mockResolvedValueOnce({ status: 503 });
  await capture('collector down');
  await capture('online');
  const messages = sent().map(
    ({ exception }) => (exception as { values: { value: string }[] }).values[0]?.value,
  );
  // The first two fail, one by a rejection and one by status 503, and wait. When "online" arrives,
  // "offline" follows, and its success brings "collector down": five requests for three reports.
  expect(messages).toEqual(['offline', 'collector down', 'online', 'offline', 'collector down']);
});

test('a report that fails after the listener has refused is not sent later', async () => {
  const { client, post, sent } = create();
  let fail = (_error: Error): void => undefined;
  // Keeps the request open until the test calls `fail`, which is after `close`.
  post.mockReturnValueOnce(new Promise((_, reject) => (fail = reject)));
  client.init({ dsn: DSN, environment: 'stage', tracesSampleRate: 1 });
  client.captureException(new Error('before'), scope({}));
  client.close();
  fail(new TypeError('Failed to fetch'));
  // The failure must be handled while the client is closed; after the next `init` there would be
  // an address again, and the report would be queued.
  await new Promise((resolve) => setTimeout(resolve, 0));
  client.init({ dsn: DSN, environment: 'stage', tracesSampleRate: 1 });
  client.captureException(new Error('after'), scope({}));
  expect(sent()).toHaveLength(2);
});

test('an error that repeats is reported once', () => {
  const { client, sent } = create();
  client.init({ dsn: DSN, environment: 'stage', tracesSampleRate: 1 });
  // All errors are created at this one place, so equal messages also have equal stacks, and both
  // count in the comparison.
  const ask = (message: string): void => client.captureException(new Error(message), scope({}));
  ['busy', 'busy', 'busy', 'gone', 'busy'].forEach(ask);
  // Only the previous error is compared: "busy", "gone" and the last "busy" are sent, the two
  // direct repeats are not.
  expect(sent()).toHaveLength(3);
});
