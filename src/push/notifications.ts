import { reportUpdate } from '@radio/submissions/update';
import { handleError, voidPromise } from '@radio/toolkit';
import { CommonActions } from '@react-navigation/native';
import { Subject } from 'rxjs';
import { deviceFacts } from '@/platform/deviceFacts';
import { keyboard } from '@/platform/keyboard';
import { launchScreen } from '@/platform/launchScreen';
import { type PushNotificationRecord } from '@/platform/push/types';
import { SystemWindows$ } from '@/platform/shared/systemWindows';
import { isLayerOpen } from '@/signals/layers';
import { navigate, navigationRef, RouteObservable } from '@/signals/navigation';
import { isCovered, openInTab, openPageIn, uncoverPage } from '@/signals/pages';
import { handlePushNotificationQuassl, markUnreadAnswers } from './messengerNews';

/** Emits every notification after its page has been opened. */
export const PushNotificationObservable = new Subject<PushNotificationRecord>();

const CHAT = 'QuasslMessenger';

const isReading = (): boolean => RouteObservable.value?.name === CHAT;

/** Whether another page would end a video, a story, a web page, a choice, a text or a recording. */
const isBusy = (): boolean =>
  isLayerOpen() ||
  SystemWindows$.value.length > 0 ||
  keyboard.isTyping() ||
  isReading() ||
  (navigationRef.isReady() && isCovered());

/** True for a page that nobody has tapped for, while the listener does something else. */
const isInterrupting = ({ userInteraction }: PushNotificationRecord): boolean =>
  !userInteraction && isBusy();

const openChat = (notification: PushNotificationRecord): void => {
  const params = { shouldUpdate: true };
  const page = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
  if (page?.name === CHAT) {
    // It may lie above another page, and the tab's chat would end what the listener does there.
    navigationRef.dispatch({ ...CommonActions.setParams(params), source: page.key });
    if (notification.userInteraction) uncoverPage();
    return;
  }
  if (isInterrupting(notification)) return;
  const chat = { screen: CHAT, params } as const;
  openInTab('MessengerTab', () => navigate('Home', { screen: 'MessengerTab', params: chat }));
  uncoverPage();
};

const openProgramme = (uuid: string): void =>
  openPageIn('DiscoverTab', 'SendungDetail', { itemUUID: uuid, focusFirstItem: true });

/** Hides the launch picture first. If that fails, the notification's page still opens. */
const uncover = async (): Promise<void> => {
  try {
    await launchScreen.hide();
  } catch (error) {
    handleError(error, { topic: 'pushNotificationHelper:hideLaunchScreen' });
  }
};

/** iOS shows no banner while the app is open, so the page opens without a tap. */
const isOpened = ({ userInteraction }: PushNotificationRecord): boolean =>
  userInteraction || deviceFacts.os === 'ios';

type Handler = (notification: PushNotificationRecord, category: string) => void;

const refreshConversations = async (): Promise<void> =>
  (await import('@/api/submissions')).updateConversations();

/** A reply of the station. */
const handlePushNotificationUGC: Handler = (notification) => {
  if (notification.foreground) {
    if (!isReading()) reportUpdate();
    const topic = 'pushNotificationHelper:handlePushNotification:updateConversations';
    voidPromise(refreshConversations(), { topic });
  }
  if (isOpened(notification)) openChat(notification);
};

/** News of the messenger. */
const handleMessengerNews: Handler = (notification) => {
  if (notification.userInteraction) openChat(notification);
  handlePushNotificationQuassl(notification, isReading);
};

/** Notifications that nobody taps while the app is closed or in the background don't reach it. */
export const catchUp = (): Promise<void> => markUnreadAnswers(isReading);

const refreshEpisodes = async (): Promise<void> =>
  (await import('@/api/lists')).invalidateEpisodes();

/** A new episode of a subscribed programme, which is the category itself. */
const handlePushNotificationSubscription: Handler = (notification, programme) => {
  // The cached list of episodes doesn't contain the new one yet.
  const topic = 'pushNotificationHelper:handlePushNotification:refreshEpisodes';
  voidPromise(refreshEpisodes(), { topic });
  if (isOpened(notification) && !isInterrupting(notification)) openProgramme(programme);
};

const handlers = new Map([
  ['', () => undefined],
  ['ugcchat', handlePushNotificationUGC],
  ['quassl', handleMessengerNews],
]);

/** Runs the action that belongs to the notification's category. */
export const handlePushNotification = async (
  notification: PushNotificationRecord,
): Promise<void> => {
  const { kategorie } = notification.data;
  const category = typeof kategorie === 'string' ? kategorie : '';
  if (notification.userInteraction) await uncover();
  (handlers.get(category) ?? handlePushNotificationSubscription)(notification, category);
  PushNotificationObservable.next(notification);
};
