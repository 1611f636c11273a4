/*
 * Drives the messenger's push handling and token hand-over against the real store, with fetch
 * replaced by canned answers. A test sets up the account and status, lets a notification or token
 * arrive, and then compares the requests in `asked` with the store, the badge in `_update` and the
 * alerts.
 */
import {
  isQuasslUserRegistered,
  setQuasslSalt,
  setQuasslUserData,
  sliceMessages,
  sliceSalt,
} from '@radio/messenger/state';
import { _update } from '@radio/submissions/update';
import { dialogs } from '@/platform/dialogs';
import { RouteObservable } from '@/signals/navigation';
import { RESET } from '@/store/rootReducer';
import {
  selectIsQuasslRegisteredViaMail,
  updatePrivacyChecked,
  updateQuasslRegisteredViaMail,
} from '@/store/slices/messengerProfileSlice';
import { store } from '@/store/store';
import { giveTokenToMessenger } from './messengerToken';
import { catchUp, handlePushNotification } from './notifications';

const alert = jest.spyOn(dialogs, 'alert').mockImplementation(() => undefined);
const account = { user_id: 'u1', user_name: 'User-1' };
/**
 * Built once, so repeated fetches return the same message with the same time; `posted` is in
 * seconds, not milliseconds.
 */
const item = { id: 1, posted: Date.now() / 1000, text: 'Gern!', avatarName: 'Studio' };

let asked: string[];
let status: number;

const answers: Record<string, object> = {
  '/api/user/check': account,
  '/api/messenger': { history: { data: [item] } },
  '/api/device/update': {},
};

// Notes path and query before answering, so refused requests are recorded too.
globalThis.fetch = jest.fn(async (input: RequestInfo | URL) => {
  const { pathname, search } = new URL(String(input));
  asked.push(`${pathname}${search}`);
  return {
    ok: status === 200,
    status,
    text: async () => JSON.stringify(answers[pathname]),
  } as Response;
});

/**
 * The handler starts its requests without returning their promise, so there is nothing to await
 * but a short pause.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve, 20));

beforeEach(() => {
  store.dispatch({ type: RESET });
  // The badge and the current route live outside the store, so RESET doesn't reach them.
  _update.next(false);
  RouteObservable.next(null);
  alert.mockClear();
  asked = [];
  status = 200;
});

const arrive = async (data: object) => {
  const notification = { id: 'n', foreground: true, userInteraction: false };
  await handlePushNotification({ ...notification, data: { kategorie: 'quassl', ...data } });
  await settle();
};

// The greeting is added without waiting for the PIN's answer, so even a 403 leaves one message.
test.each([
  [200, true],
  [403, false],
])('a PIN that is answered with %i: registered %p, and greeted', async (answer, isRegistered) => {
  status = answer;
  store.dispatch(setQuasslSalt('token'));
  await arrive({ pin: 'ABC' });
  expect(asked).toEqual(['/api/user/check?deviceId=token&appKey=orbela&pin=ABC']);
  expect(isQuasslUserRegistered(store.getState())).toBe(isRegistered);
  expect(sliceMessages(store.getState())).toHaveLength(1);
});

test('an answer of the studio is fetched, and marks the messenger once', async () => {
  store.dispatch(setQuasslUserData(account));
  await arrive({});
  expect(sliceMessages(store.getState())).toMatchObject([{ text: 'Gern!' }]);
  expect(_update.value).toBe(true);
  // Cleared by hand: the second notification brings the same item, the time of the last update
  // stays the same, and no new badge may appear.
  _update.next(false);
  await arrive({});
  expect(_update.value).toBe(false);
});

test('the messenger isn’t marked while the listener reads the chat', async () => {
  store.dispatch(setQuasslUserData(account));
  RouteObservable.next({ key: 'chat', name: 'QuasslMessenger' });
  await arrive({});
  expect([sliceMessages(store.getState()).length, _update.value]).toEqual([1, false]);
});

test('who has withdrawn the consent isn’t called to answers behind the question for it', async () => {
  store.dispatch(setQuasslUserData(account));
  // `asked` isn't emptied between the rounds: 0 and then 1 shows that only the round with consent
  // sent a request.
  for (const hasAgreed of [false, true]) {
    store.dispatch(updatePrivacyChecked(hasAgreed));
    await catchUp();
    expect([asked.length, _update.value]).toEqual(hasAgreed ? [1, true] : [0, false]);
  }
});

test.each([
  ['taken', 200, 'new', false, 0],
  ['refused', 500, undefined, true, 1],
])('a token for an account made by mail, %s', async (_name, answer, salt, isByMail, alerts) => {
  // Neither of the first two calls may send anything: at first there is no user id, then the
  // account isn't marked as registered by mail.
  await giveTokenToMessenger('new');
  store.dispatch(setQuasslUserData(account));
  await giveTokenToMessenger('new');
  expect(asked).toEqual([]);
  status = answer;
  store.dispatch(updateQuasslRegisteredViaMail(true));
  await giveTokenToMessenger('new');
  expect(asked).toEqual(['/api/device/update?deviceId=new&userIdString=u1']);
  expect(sliceSalt(store.getState())).toBe(salt);
  expect(selectIsQuasslRegisteredViaMail(store.getState())).toBe(isByMail);
  expect(alert).toHaveBeenCalledTimes(alerts);
});
