/** @jest-environment node */
import { type Services, startServices } from '../../../services/server';
import {
  deleteAccount,
  readPinFromPushAndSendItToQuassl,
  sendQuasslEMailRegister,
  sendQuasslRegister,
  sendQuasslUpdatePushRegister,
  sendRegistrationCodeToQuassl,
} from '.';
import { startApp } from './testing/phone';

let services: Services;
let app: ReturnType<typeof startApp>;
let paths: Record<'register' | 'check' | 'update', string>;

beforeAll(async () => {
  services = await startServices({ port: 0 });
  const { url } = services;
  paths = {
    register: `${url}/api/user/register`,
    check: `${url}/api/user/check`,
    update: `${url}/api/device/update`,
  };
});
afterAll(() => services.close());
beforeEach(async () => {
  await fetch(`${services.url}/__scenario`, { method: 'DELETE' });
  app = startApp();
});

const read = async <T>(path: string) => (await (await fetch(`${services.url}${path}`)).json()) as T;

type Received = { path: string; query: object; headers: Record<string, string> };
const listRequests = () => read<Received[]>('/__requests?path=/api');

/**
 * Without `times`, `JSON.stringify` leaves the field out. The tests pass 1 where a later request
 * to the same path must get the usual answer.
 */
const arrange = (path: string, reply: object, times?: number) =>
  fetch(`${services.url}/__scenario`, {
    method: 'POST',
    body: JSON.stringify({ match: { path }, reply, times }),
  });

/**
 * The plus and ampersand in the email, and the space in the device id, get through the query only
 * if `getWithQuery` encodes them.
 */
const registerByMail = async () => {
  await sendQuasslEMailRegister(paths.register, 'orbela', 'ada+funk&co@post.example', 'd 1');
  const [mail] = await read<{ to: string; code: string }[]>('/__mails');
  return mail!;
};

test('a code that comes by mail opens the account; from then on nothing is asked any more', async () => {
  const { to, code } = await registerByMail();
  expect(to).toBe('ada+funk&co@post.example');
  expect(app.getState().salt).toBe('d 1');
  await sendRegistrationCodeToQuassl(paths.check, 'orbela', code);
  const { quasslUserData } = app.getState();
  expect(quasslUserData).toMatchObject({ user_name: expect.stringMatching(/^User-\d+$/) });

  // With an account, a new registration and a PIN both return before any request. Only the push
  // update is sent, because it requires an account; hence three paths, not five.
  await sendQuasslRegister(paths.register, 'orbela', 'other');
  await readPinFromPushAndSendItToQuassl(paths.check, 'orbela', { data: { pin: code } });
  await sendQuasslUpdatePushRegister(paths.update, quasslUserData?.user_id ?? '', 'token');
  const requests = await listRequests();
  expect(requests.map(({ path }) => path)).toEqual([
    '/api/user/register',
    '/api/user/check',
    '/api/device/update',
  ]);
  // HTTP header names arrive in lower case, so `ContentType` is expected as `contenttype`.
  expect(requests[0]?.headers).toMatchObject({
    contenttype: 'text/html;charset=UTF-8',
    'acceppt-encoding': 'gzip, deflate, br',
  });
  // The update goes through `reportDevice`, too, so the new push token replaces `d 1` as the salt.
  expect(app.getState().salt).toBe('token');
  deleteAccount();
  expect(app.getState()).toEqual({ messagesLastUpdate: 0, messages: [] });
});

test.each([
  ['without a request before it', undefined, 'ABC'],
  ['without a PIN', 'd1', undefined],
  ['with an empty PIN', 'd1', ''],
])('a notification %s asks nothing', async (_name, deviceId, pin) => {
  if (deviceId) await sendQuasslRegister(paths.register, 'orbela', deviceId);
  // Counted after the registration, so that only a request caused by the notification would change
  // the number.
  const { length } = await listRequests();
  await readPinFromPushAndSendItToQuassl(paths.check, 'orbela', { data: { pin } });
  expect(await listRequests()).toHaveLength(length);
});

test('a PIN that overtakes the answer to its request opens the account, too', async () => {
  const { code } = await registerByMail();
  // A fresh state has no salt, while the code was mailed for `d 1`. `checkPin` must therefore wait
  // for the delayed registration below; otherwise it would find no salt and return without asking.
  app = startApp();
  await arrange('/api/user/register', { status: 200, body: {}, delayMs: 200 });
  const request = sendQuasslRegister(paths.register, 'orbela', 'd 1');
  await readPinFromPushAndSendItToQuassl(paths.check, 'orbela', { data: { pin: code } });
  await request;
  expect(app.getState().quasslUserData).toBeDefined();
});

// If the delayed request is number 5, the one by mail is 6 and its answer sets `accepted` to 6.
// The late answer is then dropped because 5 < 6; otherwise `token` would replace `d 1` as the
// salt, and the code would be checked for the wrong device.
test('a late answer to a request before doesn’t spoil the code that came by mail', async () => {
  await arrange('/api/user/register', { status: 200, body: {}, delayMs: 200 }, 1);
  const before = sendQuasslRegister(paths.register, 'orbela', 'token');
  // Otherwise the next request could overtake it, and wait in its place.
  while ((await listRequests()).length === 0) await new Promise((resolve) => setTimeout(resolve));
  const { code } = await registerByMail();
  // `checkPin` waits only for the newest request, so the test itself has to let the older answer
  // arrive before the check.
  await before;
  await sendRegistrationCodeToQuassl(paths.check, 'orbela', code);
  expect(app.getState().quasslUserData).toBeDefined();
});

test('an account that comes after the profile has gone stays away', async () => {
  await registerByMail();
  const body = { user_name: 'User-1', user_id: '1' };
  await arrange('/api/user/check', { body, delayMs: 100 });
  const check = sendRegistrationCodeToQuassl(paths.check, 'orbela', 'ABCDEF');
  // `checkPin` reads the salt only after awaiting the last report. This pause lets it get past
  // that point; if the profile were deleted sooner, it would stop for lack of a salt, and the test
  // would pass without an answer that comes too late.
  await new Promise((resolve) => setTimeout(resolve));
  deleteAccount();
  await check;
  expect(app.getState().quasslUserData).toBeUndefined();
});

test('a request from before the profile has gone leaves nothing behind, and a new one counts', async () => {
  await arrange('/api/user/register', { status: 200, body: {}, delayMs: 100 }, 1);
  const before = sendQuasslRegister(paths.register, 'orbela', 'token');
  // If the running request is number 3, this sets `accepted` to 4. Its answer is dropped because 3
  // < 4, but the next request gets number 4 and counts.
  deleteAccount();
  await before;
  expect(app.getState().salt).toBeUndefined();
  const { code } = await registerByMail();
  await sendRegistrationCodeToQuassl(paths.check, 'orbela', code);
  expect(app.getState().quasslUserData).toBeDefined();
});

test('a wrong code is refused, and no report tells which it was', async () => {
  await registerByMail();
  const before = app.getState();
  const error: unknown = await sendRegistrationCodeToQuassl(paths.check, 'orbela', 'SECRET').catch(
    (one: unknown) => one,
  );
  expect(error).toMatchObject({
    topic: 'registerHelper:sendRegistrationCodeToQuassl',
    extra: { file: 'registerHelper' },
    message: expect.stringContaining('403'),
  });
  // `message` and `stack` aren't enumerable on an error, so `JSON.stringify(error)` would skip
  // them. `d%201` is the device id as the address contains it.
  const { message, stack, extraStack } = error as Record<string, unknown>;
  expect(JSON.stringify([message, stack, extraStack])).not.toMatch(/SECRET|d%201/);
  // The same object, not just an equal one: a refused code changes nothing in the store.
  expect(app.getState()).toBe(before);
});

// Status 204 counts as success for `fetch`, so `checkPin` just returns, as it does for anything
// but 200. A page with status 200 isn't an account and makes it reject.
test.each([
  ['nothing', { status: 204 }, undefined],
  ['a page', { status: 200, body: '<html>' }, 'registerHelper:sendRegistrationCodeToQuassl'],
])('a check answered with %s opens no account', async (_name, reply, topic) => {
  await registerByMail();
  await arrange('/api/user/check', reply);
  const check = sendRegistrationCodeToQuassl(paths.check, 'orbela', 'ABCDEF');
  await (topic ? expect(check).rejects.toMatchObject({ topic }) : check);
  expect(app.getState().quasslUserData).toBeUndefined();
});
