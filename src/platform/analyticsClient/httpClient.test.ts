/*
 * Runs the HTTP client against a fake `fetch` and fake timers, so that minutes of batching,
 * retries and timeouts pass at once. Each test makes its own client, gives it an address with
 * `start`, and reads from the recorded calls which records travelled together. The expected times
 * follow from the client's pauses: one second for a batch, 30 seconds after a first failure.
 */
import { createHttpClient } from './httpClient';

const START = {
  url: 'https://station.test/analytics/events',
  site: 7,
  collectDomain: 'c.test',
  isWanted: () => true,
};

const names = (call: unknown[]): string[] => {
  const { body } = call[1] as { body: string };
  return (JSON.parse(body) as { records: { name: string }[] }).records.map(({ name }) => name);
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('records wait for the address, travel together, and outlive a lost connection', async () => {
  const post = jest.fn();
  globalThis.fetch = post;
  post.mockRejectedValueOnce(new TypeError('Failed to fetch')).mockResolvedValue({ status: 204 });
  const client = createHttpClient();
  client.send([{ name: 'first', data: {} }]);
  // Without an address no timer is planned, however long the records wait.
  await jest.advanceTimersByTimeAsync(60000);
  expect(post).not.toHaveBeenCalled();

  client.start(START);
  client.send([{ name: 'second', data: {} }]);
  await jest.advanceTimersByTimeAsync(1000);
  client.send([{ name: 'third', data: {} }]);
  await jest.advanceTimersByTimeAsync(60000);
  // The first batch leaves after 1 second and fails. The retry comes 30 seconds later, and puts
  // the failed records before the one that was added meanwhile.
  expect(post.mock.calls.map(names)).toEqual([
    ['first', 'second'],
    ['first', 'second', 'third'],
  ]);
});

test('a long time without connection keeps the newest records only', async () => {
  const post = jest.fn().mockResolvedValue({ status: 204 });
  globalThis.fetch = post;
  const client = createHttpClient();
  for (let index = 0; index < 600; index += 1) {
    client.send([{ name: `${index}`, data: {} }]);
  }
  client.start(START);
  await jest.advanceTimersByTimeAsync(1000);
  const sent = names(post.mock.calls[0] as unknown[]);
  // Of the names 0 to 599, the last 500 remain, so the oldest one sent is 100.
  expect([sent.length, sent[0], sent.at(-1)]).toEqual([500, '100', '599']);
});

test('a collection that never answers holds up nothing for long', async () => {
  // Settles only when the client's own time limit aborts the request.
  const hang = (_url: string, { signal }: { signal: AbortSignal }) =>
    new Promise((_, reject) => signal.addEventListener('abort', () => reject(signal.reason)));
  const post = jest.fn().mockImplementationOnce(hang).mockResolvedValue({ status: 204 });
  globalThis.fetch = post;
  const client = createHttpClient();
  client.start(START);
  client.send([{ name: 'first', data: {} }]);
  await jest.advanceTimersByTimeAsync(2000);
  // A request is still running, so this plans nothing. The request starts at 1 second, is aborted
  // at 21, and the retry at 51 seconds takes both records.
  client.send([{ name: 'second', data: {} }]);
  await jest.advanceTimersByTimeAsync(60000);
  expect(post.mock.calls.map(names)).toEqual([['first'], ['first', 'second']]);
});

test('a collector in trouble is asked ever less often, until it has recovered', async () => {
  const post = jest.fn().mockResolvedValue({ status: 503 });
  globalThis.fetch = post;
  const client = createHttpClient();
  client.start(START);
  client.send([{ name: 'first', data: {} }]);
  await jest.advanceTimersByTimeAsync(3_600_000);
  // The pauses are 30, 60, 120 and 240 seconds, then 480 each time. That makes 11 requests in the
  // hour.
  expect(post.mock.calls.length).toBeLessThan(15);

  post.mockClear().mockResolvedValue({ status: 204 });
  // The longest pause is 480 seconds, so one retry must fall into this time. Its success also
  // brings back the short batch pause for the next record.
  await jest.advanceTimersByTimeAsync(480_000);
  client.send([{ name: 'second', data: {} }]);
  await jest.advanceTimersByTimeAsync(1000);
  expect(post.mock.calls.map(names)).toEqual([['first'], ['second']]);
});

test('what waits for a connection is not sent once the listener has said no', async () => {
  let isWanted = true;
  const failLater = () =>
    new Promise((_, reject) => setTimeout(() => reject(new TypeError('Failed to fetch')), 5000));
  const post = jest.fn().mockImplementation(failLater);
  globalThis.fetch = post;
  const client = createHttpClient();
  client.start({ ...START, isWanted: () => isWanted });
  client.send([{ name: 'first', data: {} }]);
  // The request is already running, and fails after the listener has refused.
  await jest.advanceTimersByTimeAsync(2000);
  isWanted = false;
  await jest.advanceTimersByTimeAsync(60000);
  expect(post).toHaveBeenCalledTimes(1);
});

test('in the background, where timers may stand still, records leave at once', async () => {
  const post = jest.fn().mockResolvedValue({ status: 204 });
  globalThis.fetch = post;
  const client = createHttpClient();
  client.start(START);
  const visibility = jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  // Both calls run before the first microtask. Its flush takes both records, and the second flush
  // finds an empty queue.
  client.send([{ name: 'first', data: {} }]);
  client.send([{ name: 'second', data: {} }]);
  // No time passes here, so a batch timer could not have sent them.
  await jest.advanceTimersByTimeAsync(0);
  expect(post.mock.calls.map(names)).toEqual([['first', 'second']]);
  visibility.mockRestore();
});
