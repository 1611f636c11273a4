/*
 * Feeds notifications to handlePushNotification and checks what follows: the calls that navigate
 * gets, the value of _update, the texts in the store and what PushNotificationObservable emits.
 * navigate is a mock, so its calls can be compared. The subjects keep their values between tests,
 * so they are set back before each one.
 */
import { launchScreen } from '@/platform/launchScreen';
import { type PushNotificationRecord } from '@/platform/push/types';
import { _update } from '@radio/submissions/update';
import { navigate, RouteObservable } from '@/signals/navigation';
import { setMessages, setQuasslUserData } from '@radio/messenger/state';
import { store } from '@/store/store';
import { handlePushNotification, PushNotificationObservable } from './notifications';

jest.mock('@/signals/navigation', () => ({
  ...jest.requireActual<object>('@/signals/navigation'),
  navigate: jest.fn(),
}));

/**
 * Foreground is the opposite of a tap here: an untapped notification stands for one that arrives
 * while the app is open.
 */
const arrive = (kategorie: unknown, isTapped = false): Promise<void> =>
  handlePushNotification({
    id: 'n1',
    data: { kategorie },
    foreground: !isTapped,
    userInteraction: isTapped,
  });

const chat = {
  screen: 'MessengerTab',
  params: { screen: 'QuasslMessenger', params: { shouldUpdate: true } },
};
const programme = {
  screen: 'DiscoverTab',
  params: {
    screen: 'SendungDetail',
    params: { itemUUID: 'p1', focusFirstItem: true },
    initial: false,
  },
};

beforeEach(() => {
  jest.mocked(navigate).mockClear();
  _update.next(false);
  RouteObservable.next(null);
});

// A text other than '', 'ugcchat' and 'quassl' counts as a programme's id, so 'p1' becomes the
// itemUUID. An object is handled like the empty text and opens nothing. The untapped rows expect
// no page, which holds only where the system isn't iOS.
test.each([
  ['ugcchat', true, [['Home', chat]]],
  ['quassl', true, [['Home', chat]]],
  ['p1', true, [['Home', programme]]],
  ['', true, []],
  [{ p1: 1 }, true, []],
  ['ugcchat', false, []],
  ['quassl', false, []],
  ['p1', false, []],
])('%p, tapped: %p, opens its page', async (category, isTapped, pages) => {
  const seen: PushNotificationRecord[] = [];
  const subscription = PushNotificationObservable.subscribe((one) => seen.push(one));
  await arrive(category, isTapped);
  subscription.unsubscribe();
  expect(jest.mocked(navigate).mock.calls).toEqual(pages);
  expect(seen).toMatchObject([{ data: { kategorie: category } }]);
});

test('a reply marks the messenger, unless the listener is reading there', async () => {
  await arrive('ugcchat');
  expect(_update.value).toBe(true);
  // Without this, the value left by the first reply would fail the last check.
  _update.next(false);
  RouteObservable.next({ key: 'chat', name: 'QuasslMessenger' });
  await arrive('ugcchat');
  expect(_update.value).toBe(false);
});

test('the page opens even if the launch picture can’t be hidden', async () => {
  jest.spyOn(launchScreen, 'hide').mockRejectedValueOnce(new Error('No activity'));
  // It has to be tapped, because otherwise the launch picture isn't hidden at all.
  await arrive('p1', true);
  expect(navigate).toHaveBeenCalled();
});

test('only listeners without a messenger account are greeted', async () => {
  const getTexts = () => store.getState().quassl.messages.map(({ text }) => text);
  store.dispatch(setMessages([{ _id: '1', createdAt: 0, user: { _id: 'me' }, text: 'alt' }]));
  await arrive('quassl');
  expect(getTexts()).toEqual([expect.stringMatching(/\w/)]);
  expect(getTexts()).not.toEqual(['alt']);
  store.dispatch(setQuasslUserData({ user_id: '1', user_name: 'Ada' }));
  store.dispatch(setMessages([{ _id: '1', createdAt: 0, user: { _id: 'me' }, text: 'Hallo' }]));
  await arrive('quassl');
  expect(getTexts()).toEqual(['Hallo']);
});
