/*
 * Runs both chat hooks on the submissions client with a fake device below it: storage is a map,
 * and each request is answered with an empty list. Fake timers then show how many polls a span of
 * time causes. The client is initialised once, before the first test installs those timers.
 */
import { _conversations, connectDevice, getClientId, initMessenger } from '@radio/submissions';
import { act, renderHook } from '@testing-library/react';
import { setConnection } from '@/platform/shared/simulation';
import { getMessengerParams } from './getMessengerParams';
import { useMessenger, useMessengerPreInit } from './useSubmissions';

const entries = new Map<string, string>();
const requests = jest.fn(async () => ({ status: 200, text: async () => '[]' }) as Response);

connectDevice({
  storage: {
    getItem: async (key) => entries.get(key) ?? null,
    setItem: async (key, text) => void entries.set(key, text),
    removeItem: async (key) => void entries.delete(key),
  },
  fetch: requests,
  files: { documentsPath: '', exists: async () => false },
  upload: async () => ({ status: 200, body: '' }),
  createRandomId: () => '00000000-0000-4000-8000-000000000000',
  getKnownId: () => undefined,
});

/**
 * Moves the clock inside `act`, so that state set by timers and promises is rendered before the
 * next check.
 */
const pass = (ms: number): Promise<void> => act(() => jest.advanceTimersByTimeAsync(ms));

beforeAll(() => initMessenger(getMessengerParams()));
beforeEach(() => {
  jest.useFakeTimers();
  requests.mockClear();
});
afterEach(() => jest.useRealTimers());

test.each([
  ['polls for messages', false, 2],
  ['doesn’t poll if it gets notifications', true, 0],
])('a chat with its own parameters %s', async (_name, push, polls) => {
  const params = { ...getMessengerParams(), push };
  const { result, unmount } = renderHook(() => useMessenger(params));
  await pass(100);
  expect(result.current).toMatchObject({
    clientid: getClientId(),
    messages: [{ text: expect.stringMatching(/\w/) }],
  });
  // Drops the requests made while opening, so that only polls count: 10,000 ms at one per 5000 ms
  // make 2.
  requests.mockClear();
  await pass(10_000);
  expect(requests).toHaveBeenCalledTimes(polls);
  unmount();
  await pass(10_000);
  expect([requests.mock.calls.length, _conversations.observed]).toEqual([polls, false]);
});

test('a chat that is closed while it opens leaves nothing running', async () => {
  const params = getMessengerParams();
  // Unmounts before the hook can go on after `initMessenger`, so neither timer nor subscription
  // may start later.
  renderHook(() => useMessenger(params)).unmount();
  await pass(100);
  requests.mockClear();
  await pass(10_000);
  expect([requests.mock.calls.length, _conversations.observed]).toEqual([0, false]);
});

test('polling pauses while there is no connection', async () => {
  const { unmount } = renderHook(() => useMessengerPreInit(false));
  act(() => setConnection('none'));
  await pass(20_000);
  expect(requests).not.toHaveBeenCalled();
  act(() => setConnection('wifi'));
  // The interval begins anew with the connection: its first poll comes after 5000 ms, the second
  // not before 10,000.
  await pass(5_100);
  expect(requests).toHaveBeenCalledTimes(1);
  unmount();
});
