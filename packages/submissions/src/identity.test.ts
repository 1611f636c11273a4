/** @jest-environment node */
import { createTimeBasedId } from './clientId';
import { createParams, createPhone } from './testing/phone';

/** No service answers at this address. */
const params = createParams('http://localhost:1');

/**
 * The whole store lies under one key as JSON; a phone that has stored nothing yet reads as an
 * empty object.
 */
const readStored = (phone: ReturnType<typeof createPhone>) =>
  JSON.parse(phone.entries.get('messenger-root') ?? '{}');

test('a new client greets without a request, and is the same one after each start', async () => {
  const phone = createPhone();
  const first = await phone.start();
  // Loading the client doesn't create an id yet; initMessenger does.
  expect(first.getClientId()).toBeUndefined();
  const { clientId, messages } = await first.initMessenger(params);
  // The fixed 1 in the third group is the UUID version, and 8, 9, a or b at the start of the
  // fourth marks the standard variant.
  expect(clientId).toMatch(/^[\da-f]{8}-[\da-f]{4}-1[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/);
  expect(messages).toMatchObject([{ text: 'Willkommen!', user: { _id: 'adminId' } }]);
  expect([first._update.value, phone.requests]).toEqual([true, []]);

  // Unlike the first start, this one asks the service. No status ever arrives, so the topic ends
  // right after the slashes.
  const second = await phone.start();
  // The stored data is available even if the service is down.
  await expect(second.initMessenger(params)).rejects.toMatchObject({ topic: 'Fetch failed // ' });
  expect(second.getClientId()).toBe(clientId);
  expect(second._conversations.value).toMatchObject([{ id: '0000' }]);
});

test('whoever asks while the store is still being read gets the stored client, not a second one', async () => {
  const phone = createPhone();
  const { clientId } = await (await phone.start()).initMessenger(params);
  const { getItem } = phone.device.storage;
  // Each read now takes 20 ms, so initClientId is called while initMessenger still waits for the
  // storage.
  phone.device.storage.getItem = async (key) => {
    await new Promise((resolve) => setTimeout(resolve, 20));
    return getItem(key);
  };
  const client = await phone.start();
  // Caught at once, because this start fails without a service and only its id matters here.
  const starting = client.initMessenger(params).catch(() => undefined);
  expect(await client.initClientId()).toBe(clientId);
  await starting;
  expect(client.getClientId()).toBe(clientId);
});

test('a store that can’t be read for once costs nobody their conversations', async () => {
  const phone = createPhone();
  const { clientId } = await (await phone.start()).initMessenger(params);
  const stored = readStored(phone);
  // Only the next read fails; the ones after it reach the storage again.
  const read = jest.spyOn(phone.device.storage, 'getItem').mockRejectedValueOnce(new Error('busy'));
  const client = await phone.start();
  await expect(client.initMessenger(params)).rejects.toThrow('Migration Error');
  // A failed read must not pass for an empty store: a new id would then replace the stored one,
  // and the old conversations would be out of reach.
  expect([client.getClientId(), readStored(phone)]).toEqual([undefined, stored]);
  read.mockRestore();
  expect(await client.initClientId()).toBe(clientId);
});

test('several that begin at once make one client', async () => {
  const phone = createPhone();
  const client = await phone.start();
  // The calls begin together without waiting. The last one may find a client that already exists
  // and fail for want of a service, so its id is then read from the client instead.
  const [first, second, third] = await Promise.all([
    client.initClientId(),
    client.initMessenger(params).then(({ clientId }) => clientId),
    client.initMessenger(params).then(
      ({ clientId }) => clientId,
      () => client.getClientId(),
    ),
  ]);
  expect([second, third]).toEqual([first, first]);
});

test('entries of earlier versions move into the store', async () => {
  const phone = createPhone();
  const entry = { clientId: 'old', conversations: [], nickname: 'Ada' };
  phone.entries.set('qrx-messenger', JSON.stringify(entry));
  phone.entries.set('qrx-messenger-pending', '{"pendingMiniProfilChange":true}');
  const client = await phone.start();
  expect(await client.initClientId()).toBe('old');
  // The main entry moves under clientStorage with its old key, while the pending flag moves to the
  // top level.
  expect(readStored(phone)).toEqual({
    clientStorage: { 'qrx-messenger': entry },
    pendingMiniProfilChange: true,
  });
  // The old entries are gone after the move, so a later start can't take them up again.
  expect([...phone.entries.keys()]).toEqual(['messenger-root']);
});

test.each(['qrx-messenger', 'qrx-messenger-pending', 'messenger-root'])(
  'an unreadable "%s" is reported without its content and stops nobody',
  async (key) => {
    const phone = createPhone();
    phone.entries.set(key, 'Geheimes von Ada {');
    const client = await phone.start();
    const toolkit = await import('@radio/toolkit');
    const captured: unknown[] = [];
    const report = (error: unknown, scope: unknown) => captured.push([String(error), scope]);
    // Collects exceptions and breadcrumbs alike, since the damaged text could slip out through
    // either.
    toolkit.setCrashReportClient({
      init: () => undefined,
      setTag: () => undefined,
      captureException: report,
      addBreadcrumb: (breadcrumb) => captured.push(breadcrumb),
      close: () => undefined,
    });
    toolkit.sentryHelper.initSentry('dsn', 'test');
    const { clientId } = await client.initMessenger(params);
    expect(clientId).toBeTruthy();
    expect(captured).toHaveLength(1);
    expect(JSON.stringify(captured)).not.toMatch(/Geheim|Ada/);
    // The unreadable entry has been removed or replaced, so the next start doesn't stumble over it
    // again.
    expect([...phone.entries.keys()]).toEqual(['messenger-root']);
  },
);

test('a store with damaged conversations still gives the device an id', async () => {
  const phone = createPhone();
  // This is valid JSON, so parsing succeeds and the null turns up only when the client's entry is
  // looked for.
  phone.entries.set('messenger-root', '{"clientStorage":null}');
  expect(await (await phone.start()).initClientId()).toBeTruthy();
});

test('a device that the push service knows keeps its id, unless the client has one', async () => {
  const phone = createPhone();
  // findClientId prefers this id to a new time-based one and stores it.
  phone.device.getKnownId = () => 'known';
  expect(await (await phone.start()).initClientId()).toBe('known');
  // The second start finds the stored id first, so the changed answer has no effect.
  phone.device.getKnownId = () => 'another';
  expect(await (await phone.start()).initClientId()).toBe('known');
});

test('an id says when it was made', () => {
  // The example of the UUID standard, 183 µs earlier.
  const id = createTimeBasedId(886_630_433_151, '00000000-0000-4000-b6f0-00805f9b34fb');
  // b6f0 is taken from the random id unchanged. Its last group begins with 00, and setting the
  // lowest bit of that byte gives 01; the leading 1 of 11d1 is the version.
  expect(id).toBe('6ba7b0f0-9dad-11d1-b6f0-01805f9b34fb');
});
