/*
 * Runs the app's push registration against the push service's own functions in memory. The
 * replaced fetch logs each request, waits, and then passes it on, so listDevices shows what the
 * service knows afterwards. The tests press switches with switchPush, wait with settle until no
 * request is open, and compare the registered categories with those that the switches in the store
 * call for. The store, the service's state and the variables below are shared, so beforeEach sets
 * them back.
 */
import { setQuasslUserData } from '@radio/messenger/state';
import { dialogs } from '@/platform/dialogs';
import { push } from '@/platform/push';
import { type PermissionStatus } from '@/platform/push/types';
import { RESET } from '@/store/rootReducer';
import { addSendungToFavorites } from '@/store/slices/favoritesSlice';
import { updateQuasslRegisteredViaMail } from '@/store/slices/messengerProfileSlice';
import { selectSubscriptions } from '@/store/slices/subscriptionsSlice';
import { store } from '@/store/store';
import config from '../../app.config';
import { listDevices, register, unregister } from '../../services/push/devices';
import { type ServiceRequest } from '../../services/http';
import { resetState } from '../../services/state';
import { registerPushCategory } from './categories';
import { retryPushSubscriptions, savePushSettings, updatePushSubscriptions } from './registration';
import { type PushSwitch, switchPush } from './switches';

const alert = jest.spyOn(dialogs, 'alert').mockImplementation(() => undefined);
const ask = jest.spyOn(push, 'requestPermission');
/**
 * The space in the token shows whether it is encoded: requests must contain "a%20token".
 */
const getToken = jest
  .spyOn(push, 'getToken')
  .mockResolvedValue({ os: 'android', token: 'a token' });

/**
 * One entry per request, as "system/resource?query", in the order in which they were sent.
 */
let requests: string[] = [];
/** How long the service takes for its next answers. */
let delays: number[] = [];
/**
 * Requests without an answer so far; settle waits for this to stay at zero.
 */
let running = 0;
let refuses: (resource: string) => boolean = () => false;

/** Calls the push service's real code directly, without a network. */
globalThis.fetch = jest.fn(async (input: RequestInfo | URL) => {
  const { pathname, search, searchParams } = new URL(String(input));
  // The last two parts of the path, whatever stands before them: ".../android/register" gives
  // "android" and "register".
  const [system = '', resource = ''] = pathname.split('/').slice(-2);
  // Logged before the wait and the refusal, so refused requests count as well.
  requests.push(`${system}/${resource}${search}`);
  running += 1;
  // The service changes only after this wait, so a slow request can take effect after a later,
  // faster one. With no delays left, the timer fires without an extra wait.
  await new Promise((resolve) => setTimeout(resolve, delays.shift()));
  // Counted down before the service's code runs. If that threw while the count was still up,
  // settle would never end.
  running -= 1;
  // A refused request leaves the service's state as it was.
  if (refuses(resource)) return { ok: false, status: 500 } as Response;
  const request = { params: { system }, query: searchParams } as unknown as ServiceRequest;
  if (resource === 'register') register(request);
  else unregister(request);
  return { ok: true, status: 204 } as Response;
});

/**
 * The system's question gets the same answer as the check. A test that needs two different answers
 * has to set the one for the question afterwards.
 */
const setPermission = (status: PermissionStatus): void => {
  jest.spyOn(push, 'getPermission').mockResolvedValue(status);
  ask.mockResolvedValue(status);
};

/**
 * Ends after two turns in a row without an open request. A turn that finds one sets the count back
 * to 0, so calm may run 0, 0, 1, 2.
 */
const settle = async (): Promise<void> => {
  // An answer may cause another request, at the latest in the next turn.
  for (let calm = 0; calm < 2; calm = running > 0 ? 0 : calm + 1)
    await new Promise((resolve) => setTimeout(resolve));
};

const getSwitches = () => {
  const { pushForMultiActive, pushForMessengerActive, pushForAbosActive } = selectSubscriptions(
    store.getState(),
  );
  return {
    PUSHMULTI: pushForMultiActive,
    PUSH: pushForMessengerActive,
    PUSHABO: pushForAbosActive,
  };
};

/** The categories that should be registered for the current switches. */
const getExpected = (): string[] => {
  const { PUSHMULTI, PUSH, PUSHABO } = getSwitches();
  // Without the general switch nothing may be registered, even if the other two are on.
  if (!PUSHMULTI) return [];
  // In alphabetical order, because getRegistered sorts and the lists are compared item by item.
  return [...(PUSHABO ? ['p1', 'p2'] : []), ...(PUSH ? ['quassl', 'ugcchat'] : [])];
};

/**
 * Covers all devices, so a second registration of the same phone under another entry would show up
 * as duplicate categories.
 */
const getRegistered = (): string[] =>
  listDevices()
    .flatMap(({ categories }) => categories)
    .sort();

beforeEach(() => {
  store.dispatch({ type: RESET });
  resetState();
  requests = [];
  delays = [];
  refuses = () => false;
  setPermission('granted');
  alert.mockClear();
  ask.mockClear();
  // The two subscribed programmes, whose ids serve as push categories.
  store.dispatch(addSendungToFavorites('p1'));
  store.dispatch(addSendungToFavorites('p2'));
});

const SWITCHES: PushSwitch[] = ['PUSHMULTI', 'PUSH', 'PUSHABO'];

/**
 * Every sequence of presses of the given length, including repeated presses of one switch: length
 * 1 gives 3 orders, length 3 gives 27.
 */
const getOrders = (length: number): PushSwitch[][] =>
  length === 0
    ? [[]]
    : getOrders(length - 1).flatMap((order) => SWITCHES.map((name) => [...order, name]));

test.each(['granted', 'denied'] as const)(
  'the push service matches the switches, whatever their order, with permission %s',
  async (permission) => {
    for (const order of getOrders(3)) {
      // beforeEach runs once per test, not per order, so each order needs its own fresh start.
      store.dispatch({ type: RESET });
      resetState();
      setPermission(permission);
      store.dispatch(addSendungToFavorites('p1'));
      store.dispatch(addSendungToFavorites('p2'));
      await updatePushSubscriptions();
      await settle();
      for (const name of order) {
        switchPush(name, !getSwitches()[name]);
        await settle();
        // The order and the switch are part of the compared value so that a failure names the
        // presses that led to it.
        const seen = { order, name, registered: getRegistered() };
        expect(seen).toEqual({ order, name, registered: getExpected() });
      }
      // The next app start corrects any request that failed.
      await updatePushSubscriptions();
      await settle();
      expect([order, getRegistered()]).toEqual([order, getExpected()]);
    }
  },
);

test('each kind of messages needs the general switch, which goes off with the last one', async () => {
  // Each step is the switch to press and the switches that are on afterwards, beginning with all
  // three on. Turning off the general switch leaves the others as they are. Turning on a kind of
  // message brings the general switch back, as in the third step, and turning off the last kind
  // takes it along, as in the eighth.
  const steps: [PushSwitch, string][] = [
    ['PUSHMULTI', 'PUSH PUSHABO'],
    ['PUSHABO', 'PUSH'],
    ['PUSHABO', 'PUSHMULTI PUSH PUSHABO'],
    ['PUSHMULTI', 'PUSH PUSHABO'],
    ['PUSH', 'PUSHABO'],
    ['PUSH', 'PUSHMULTI PUSH PUSHABO'],
    ['PUSHABO', 'PUSHMULTI PUSH'],
    ['PUSH', ''],
    ['PUSHABO', 'PUSHMULTI PUSHABO'],
    ['PUSHABO', ''],
  ];
  for (const [name, on] of steps) {
    switchPush(name, !getSwitches()[name]);
    // There is no wait before this check: the switches must change at once, not after the
    // service's answer.
    expect([name, SWITCHES.filter((one) => getSwitches()[one]).join(' ')]).toEqual([name, on]);
  }
  await settle();
  expect(alert).not.toHaveBeenCalled();
});

test('slow answers can’t undo a later press', async () => {
  await updatePushSubscriptions();
  await settle();
  // The first answers alternate between slow and fast. Requests sent side by side would take
  // effect out of order and could leave an older choice in place.
  delays = [30, 1, 20, 1, 10, 1, 5];
  for (const isOn of [false, true, false, true, false]) switchPush('PUSH', isOn);
  switchPush('PUSHMULTI', false);
  switchPush('PUSHMULTI', true);
  await settle();
  expect(getRegistered()).toEqual(['p1', 'p2']);
  const count = requests.length;
  // Nine presses from off to off again, beginning with the general switch on, so each one is a
  // real change. Fewer than nine requests means that states in between were skipped.
  for (let press = 0; press < 9; press += 1) switchPush('PUSHMULTI', press % 2 === 1);
  await settle();
  expect(listDevices()).toEqual([]);
  expect(requests.length - count).toBeLessThan(9);
});

test('requests have the format of the push service', async () => {
  await updatePushSubscriptions();
  await settle();
  const all =
    /^android\/register\?app=orbela&token=a%20token&kategorien=ugcchat,quassl,p1,p2&deviceId=[\da-f-]{36}$/;
  // A list with a single entry: the first update must register all categories in one request.
  expect(requests).toEqual([expect.stringMatching(all)]);
  switchPush('PUSHMULTI', false);
  await settle();
  expect(requests.slice(1)).toEqual(['android/unregister?app=orbela&token=a%20token']);
  // The stored token is emptied once the service has accepted the removal.
  expect(selectSubscriptions(store.getState()).pushToken).toEqual({ os: '', token: '' });
});

test('a device that could not be unregistered keeps its token for the next attempt', async () => {
  await updatePushSubscriptions();
  await settle();
  refuses = (resource) => resource === 'unregister';
  switchPush('PUSHMULTI', false);
  await settle();
  expect(listDevices()).toHaveLength(1);
  refuses = () => false;
  await retryPushSubscriptions();
  expect(listDevices()).toEqual([]);
  // The device is gone by now, so another attempt must send nothing.
  const count = requests.length;
  await retryPushSubscriptions();
  expect(requests).toHaveLength(count);
});

test('a device that gave no token is registered at the next attempt', async () => {
  // Fails once only; the update itself must not reject, and the retry gets the usual token.
  getToken.mockRejectedValueOnce(new Error('SERVICE_NOT_AVAILABLE'));
  await updatePushSubscriptions();
  await settle();
  expect(getRegistered()).toEqual([]);
  await retryPushSubscriptions();
  await settle();
  expect(getRegistered()).toEqual(getExpected());
});

test('Android has the messages’ channel, and so the station’s sound, before any can arrive', async () => {
  const channels: string[] = [];
  // The channel counts as created only after 10 ms. If the token were handed out earlier, known
  // would be empty and the last comparison would fail.
  jest.spyOn(push, 'createChannel').mockImplementationOnce(async ({ id }) => {
    await new Promise((resolve) => setTimeout(resolve, 10));
    channels.push(id);
  });
  let known: string[] = [];
  await updatePushSubscriptions(() => (known = [...channels]));
  await settle();
  const plugin = config.plugins?.find((one) => one[0] === 'expo-notifications');
  expect(plugin?.[1]).toMatchObject({ defaultChannel: known[0] });
});

// An iPhone never asks again, so it says "blocked".
test.each(['denied', 'blocked'] as const)(
  'refusing notifications at the first start (%s) turns all switches off; the system asks only once',
  async (refusal) => {
    setPermission('undetermined');
    ask.mockResolvedValue(refusal);
    // The question itself sends the app to the background and back.
    const start = updatePushSubscriptions();
    // Runs while the first start is still waiting for its answer. An undecided permission must not
    // turn the switches off.
    await savePushSettings();
    expect(getSwitches().PUSHMULTI).toBe(true);
    setPermission(refusal);
    await start;
    await settle();
    expect(getSwitches()).toEqual({ PUSHMULTI: false, PUSH: false, PUSHABO: false });
    // A refusal at the first start sends no request and shows no alert.
    expect([requests, alert.mock.calls]).toEqual([[], []]);

    // A press still turns the switch on and registers its categories although the system refuses.
    // The listener gets one alert, and the system's question isn't repeated.
    switchPush('PUSH', true);
    await settle();
    expect(getSwitches()).toEqual({ PUSHMULTI: true, PUSH: true, PUSHABO: false });
    expect(getRegistered()).toEqual(['quassl', 'ugcchat']);
    expect(alert).toHaveBeenCalledTimes(1);
    expect(ask).toHaveBeenCalledTimes(1);
  },
);

test('leaving the app before the system’s question keeps all switches on', async () => {
  // Android reports this until it has asked.
  setPermission('denied');
  await savePushSettings();
  expect(getSwitches()).toEqual({ PUSHMULTI: true, PUSH: true, PUSHABO: true });
  setPermission('granted');
  await updatePushSubscriptions();
  await settle();
  expect(getRegistered()).toEqual(getExpected());
});

test('the first start doesn’t change a switch that the listener has pressed', async () => {
  switchPush('PUSHABO', false);
  await settle();
  await savePushSettings();
  expect(getSwitches()).toEqual({ PUSHMULTI: true, PUSH: true, PUSHABO: false });
});

test('a new subscription isn’t registered while its notifications are off', async () => {
  await updatePushSubscriptions();
  await settle();
  switchPush('PUSHABO', false);
  await settle();
  await registerPushCategory('p3');
  // p1 and p2 are missing too, because they were removed when their switch went off.
  expect(getRegistered()).toEqual(['quassl', 'ugcchat']);
});

test('a caller gets the token once the push service has accepted it', async () => {
  const known: number[] = [];
  await updatePushSubscriptions(() => known.push(listDevices().length));
  await settle();
  // The callback notes how many devices the service knows at that moment. A 0 would mean that it
  // ran too early, a second entry that it ran twice.
  expect(known).toEqual([1]);
});

test('an account made by mail gets the token too, so that the studio’s answers arrive', async () => {
  store.dispatch(setQuasslUserData({ user_id: 'u1', user_name: 'Ada' }));
  store.dispatch(updateQuasslRegisteredViaMail(true));
  await updatePushSubscriptions();
  await settle();
  // Here deviceId carries the push token, unlike in the register request, where it is a separate
  // id of 36 characters.
  expect(requests).toContain('device/update?deviceId=a%20token&userIdString=u1');
});
