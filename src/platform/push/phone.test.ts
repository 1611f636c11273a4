/*
 * Checks that the data of a tapped message reaches the subscriber from either place where a system
 * may put it. The mocked library hands its tap listener to the test, which then plays the system's
 * part and calls it with a response.
 */
import { push } from './index.native';
import type { PushNotificationRecord } from './types';

/**
 * Holds the listener that `subscribe` registers. Until then, a tap does nothing.
 */
let tap: (response: object) => void = () => undefined;

jest.mock('expo-notifications', () => ({
  addNotificationReceivedListener: () => ({ remove: () => undefined }),
  addNotificationResponseReceivedListener: (listener: typeof tap) => {
    tap = listener;
    return { remove: () => undefined };
  },
}));

/**
 * On the iPhone `content.data` is null and adds nothing, so the category must come from this
 * payload. The Android trigger has no `payload`, so there it must come from the content.
 */
const payload = { aps: { alert: 'Neue Folge' }, kategorie: 'ugcchat' };

/** The station's data is in a different place on each system. */
test.each([
  ['an iPhone', { data: null }, { type: 'push', payload }],
  ['Android', { data: { kategorie: 'ugcchat' } }, { type: 'push', remoteMessage: {} }],
])('a tapped message tells its category on %s', (_name, content, trigger) => {
  const records: PushNotificationRecord[] = [];
  // Has to come before the tap, because subscribing is what sets `tap`.
  push.subscribe((record) => records.push(record));
  const request = { identifier: 'one', content: { title: null, body: 'Neue Folge', ...content } };
  tap({ notification: { request: { ...request, trigger } } });
  // A partial match, since on the iPhone the data also contains `aps`. The array's length still
  // counts, so a second record would fail.
  expect(records).toMatchObject([{ userInteraction: true, data: { kategorie: 'ugcchat' } }]);
});
