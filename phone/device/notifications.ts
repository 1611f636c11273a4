/*
 * Simulates push notifications: the permission question, Android's channels, the device token, and
 * messages that arrive or are tapped. `modules` is the side the app calls; `push`, `channels` and
 * `tokens` are the side from which the phone is steered. A message is shaped as the chosen system
 * would deliver it and then emitted on the installed emitter module. The permission lives in
 * localStorage and so outlasts a reload, whereas the last response is held in memory.
 */
import type { Global } from '../engine/globals';
import { type PhoneState, setAppState } from '../state';

type Permission = 'undetermined' | 'granted' | 'denied';
type Data = Record<string, string>;

/**
 * Notifications as the systems deliver them. `?notifications=undetermined` in the address is a phone
 * whose listener has not been asked; `?push={"kategorie":"…"}` one that a tapped message starts.
 */
export const createNotifications = (state: PhoneState) => {
  const isAndroid = state.os === 'android';
  const query = new URLSearchParams(location.search);
  const KEY = 'phone:notifications';
  // An answer once given wins over the address, and the address over the default 'granted'. With
  // `?notifications=undetermined` the question therefore appears only until it has been answered.
  const getPermission = () =>
    (localStorage.getItem(KEY) ?? query.get('notifications') ?? 'granted') as Permission;
  const channels = new Map<string, object>();
  const tokens = { text: 'token', fails: false, hangs: false };

  const describe = () => {
    const permission = getPermission();
    // Android allows no notifications before its question, and so calls them denied.
    const status = isAndroid && permission === 'undetermined' ? 'denied' : permission;
    // After a refusal iOS does not allow another question, while Android is reported as askable in
    // every state.
    const canAskAgain = isAndroid ? true : permission !== 'denied';
    return {
      status,
      granted: permission === 'granted',
      canAskAgain,
      expires: 'never',
      ...(isAndroid
        ? { android: { importance: 3 } }
        : { ios: { status: permission === 'granted' ? 2 : permission === 'denied' ? 1 : 0 } }),
    };
  };
  /** The system's question lies over the app, which is inactive meanwhile. */
  const ask = () =>
    new Promise((resolve) => {
      // Looks at the stored permission and not at `describe`, which on Android already turns
      // 'undetermined' into 'denied' and would suppress the question.
      if (getPermission() !== 'undetermined') return void resolve(describe());
      const phone = (window as any).phone;
      setAppState(state, isAndroid ? 'background' : 'inactive');
      // The answer is stored before `describe` runs, so the promise resolves with the new state.
      // The app is active again by the time its handlers run, because they wait for this function
      // to end.
      const answer = (isAllowed: boolean): void => {
        localStorage.setItem(KEY, isAllowed ? 'granted' : 'denied');
        phone.question = undefined;
        resolve(describe());
        setAppState(state, 'active');
      };
      // The promise stays open until someone calls `answer` on this object. `window.phone` must
      // exist by then.
      phone.question = { about: 'notifications', answer };
    });

  const create = (id: string, date: number, content: object, trigger: object) => ({
    date,
    request: { identifier: id, content, trigger: { type: 'push', ...trigger } },
  });
  let count = 0;
  const toNotification = (data: Data, isTapped: boolean) => {
    // The counter separates messages of the same millisecond, and the time separates those from
    // before a reload, when the counter starts again.
    const id = `message-${(count += 1)}-${Date.now()}`;
    const text = {
      title: 'Radio',
      subtitle: null,
      body: 'Neue Nachricht',
      badge: null,
      sound: 'default',
    };
    if (!isAndroid) {
      // On iOS the custom data lies beside `aps` in the payload, and the content's own `data` is
      // null. With {kategorie: 'x'} the app finds 'x' at `trigger.payload.kategorie`. The date is
      // in seconds here, but in milliseconds on Android.
      const payload = { aps: { alert: { title: text.title, body: text.body } }, ...data };
      return create(id, Date.now() / 1000, { ...text, data: null }, { payload });
    }
    // The system shows a message by itself while the app is away, and hands over its extras.
    const extras = {
      'google.message_id': id,
      'google.sent_time': Date.now(),
      from: '123',
      ...data,
    };
    // A tapped Android message has no title or body, only the extras with the custom data among
    // them. One that arrives untapped has its text, and its data both in the content and in the
    // remote message.
    return isTapped
      ? create(id, Date.now(), { title: null, data: extras }, { channelId: null })
      : create(id, Date.now(), { ...text, data }, { remoteMessage: { data } });
  };
  const toResponse = (data: Data) => ({
    actionIdentifier: 'expo.modules.notifications.actions.DEFAULT',
    notification: toNotification(data, true),
  });

  const launch = query.get('push');
  // Prepared while the modules are created, so the app finds the message that started it on its
  // first query. The parameter must be valid JSON, or creation throws.
  let last: unknown = launch ? toResponse(JSON.parse(launch) as Data) : null;

  const modules = {
    ExpoNotificationsHandlerModule: { handleNotificationAsync: async () => undefined },
    ExpoNotificationPermissionsModule: {
      getPermissionsAsync: async () => describe(),
      requestPermissionsAsync: ask,
    },
    ExpoNotificationChannelManager: {
      setNotificationChannelAsync: async (id: string, channel: object) => {
        // Setting an existing id replaces its channel.
        channels.set(id, channel);
        return { id, ...channel };
      },
      getNotificationChannelsAsync: async () => [...channels.values()],
      deleteNotificationChannelAsync: async () => undefined,
      getNotificationChannelAsync: async (id: string) => channels.get(id) ?? null,
    },
    ExpoNotificationPresenter: {
      getPresentedNotificationsAsync: async () => [],
      dismissNotificationAsync: async () => undefined,
      dismissAllNotificationsAsync: async () => undefined,
    },
    ExpoNotificationsEmitter: {
      getLastNotificationResponse: () => last,
      clearLastNotificationResponse: () => void (last = null),
    },
    ExpoPushTokenManager: {
      getDevicePushTokenAsync: async () => {
        // The switches are read at every call and can be changed in between. Hanging is tested
        // first and wins if both are set.
        if (tokens.hangs) await new Promise(() => undefined);
        if (tokens.fails) throw new Error('Fetching the token failed: SERVICE_NOT_AVAILABLE');
        return tokens.text;
      },
      unregisterForNotificationsAsync: async () => undefined,
    },
    NotificationsServerRegistrationModule: {
      getInstallationIdAsync: async () => 'installation',
      getRegistrationInfoAsync: async () => null,
      setRegistrationInfoAsync: async () => undefined,
    },
  };

  /** A message arrives, or the listener taps it. */
  const push = (global: Global, data: Data, isTapped = false): void => {
    // Looked up at each push, so installExpo must have run with this module in its contract.
    const emitter = global.expo.modules.ExpoNotificationsEmitter;
    if (isTapped) {
      // Stored before the event, so a listener that asks for the last response gets this very one.
      // Untapped messages leave it unchanged.
      last = toResponse(data);
      emitter.emit('onDidReceiveNotificationResponse', last);
    } else emitter.emit('onDidReceiveNotification', toNotification(data, false));
  };
  return { modules, push, channels, tokens };
};
