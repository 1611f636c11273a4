import { handleError, sentryHelper, voidPromise } from '@radio/toolkit';
import { station } from '@/config/buildConstants';
import { push } from '@/platform/push';
import { getAllFavoriteSendungUuids } from '@/store/slices/favoritesSlice';
import {
  type PushToken,
  selectSubscriptions,
  setPushToken,
  updatePushForAbosState,
  updatePushForMessengerState,
  updatePushForMultiState,
  updatePushSettingsInitialized,
} from '@/store/slices/subscriptionsSlice';
import { store } from '@/store/store';
import {
  dropLeftProgrammes,
  getWantedCategories,
  inPushTurn,
  MESSENGER_CATEGORIES,
  registerPushCategory,
  unregisterPushCategory,
} from './categories';
import { getDeviceId } from './deviceId';
import { giveTokenToMessenger } from './messengerToken';
import { checkPushSystemPermission } from './permission';
import { isPushServiceOutdated, requestPushService, setPushServiceOutdated } from './service';

/** Receives the device's token each time the push service has accepted it. */
type OnToken = (token: string) => void;

const topic = 'pushNotificationHelper:initializePushRegistration';
const noToken: PushToken = { os: '', token: '' };

const getSettings = () => selectSubscriptions(store.getState());

const isPushWanted = (): boolean => {
  const { pushForMultiActive, pushForMessengerActive, pushForAbosActive } = getSettings();
  return pushForMultiActive && (pushForMessengerActive || pushForAbosActive);
};

/** Registers the device with all categories that the listener has chosen. */
export const sendPushRegister = (token: PushToken, deviceId: string): Promise<void> =>
  requestPushService('register', token, { kategorien: getWantedCategories().join(','), deviceId });

export const sendPushUnregisterForDevice = (token: PushToken): Promise<void> =>
  requestPushService('unregister', token);

/** True if there is no token yet, and the listener hasn't refused notifications. */
const isUndecided = async (): Promise<boolean> => {
  if (getSettings().pushToken.token) return false;
  // Android reports notifications as denied until it has asked the listener.
  if (!getSettings().pushAndroidPermissionAsked) return true;
  const permission = await push.getPermission();
  return permission !== 'denied' && permission !== 'blocked';
};

/**
 * On the first start the listener's answer to the system's question sets the switches. After that,
 * or once the listener has pressed a switch, the app no longer changes them.
 */
export const savePushSettings = async (): Promise<void> => {
  if (getSettings().pushSettingsInitialized || (await isUndecided())) return;
  // The listener may have pressed a switch in the meantime.
  if (getSettings().pushSettingsInitialized) return;
  const isOn = getSettings().pushToken.token !== '' && isPushWanted();
  store.dispatch(updatePushSettingsInitialized(true));
  store.dispatch(updatePushForMultiState(isOn));
  store.dispatch(updatePushForAbosState(isOn));
  store.dispatch(updatePushForMessengerState(isOn));
};

/** Stores the token before it is sent, so that the device can always be unregistered later. */
const handleToken = async (token: PushToken, callbacks: readonly OnToken[]): Promise<void> => {
  if (!isPushWanted()) return;
  store.dispatch(setPushToken(token));
  try {
    await sendPushRegister(token, await getDeviceId());
    await savePushSettings();
    callbacks.forEach((callback) => callback(token.token));
    // Not awaited, so that it doesn't delay later changes of the registration.
    voidPromise(giveTokenToMessenger(token.token));
  } catch (error) {
    handleError(error, { topic: `${topic}:onRegister` });
  }
};

/** A simulator has no token, which isn't an error. */
const NO_TOKEN = 'remote notifications are not supported in the simulator';

/** Without a connection this may take long, because the phone can't get a token. */
const awaitToken = async (callbacks: readonly OnToken[]): Promise<void> => {
  try {
    const token = await push.getToken();
    await inPushTurn(() => handleToken(token, callbacks));
  } catch (error) {
    if (error instanceof Error && error.message === NO_TOKEN) {
      sentryHelper.addBreadcrumbInfo({ message: NO_TOKEN, category: 'PUSH' });
      return;
    }
    // Android gives no token without a connection, so the next one tries again.
    setPushServiceOutdated(true);
    handleError(error, { topic: `${topic}:onRegistrationError` });
  }
};

/** Prepares the device for notifications. Doesn't wait for the token, which may take long. */
const initializePushRegistration = async (callbacks: readonly OnToken[]): Promise<void> => {
  try {
    const name = `PushChannel für ${station}`;
    await push.createChannel({
      id: `${station}_push_channel_sound`,
      name,
      description: name,
      sound: `${station}.mp3`,
      vibrate: true,
    });
    await checkPushSystemPermission();
    await savePushSettings();
    if (isPushWanted()) voidPromise(awaitToken(callbacks));
  } catch (error) {
    handleError(error, { topic });
  }
};

/** Sends all categories each time, to correct any request that failed before. */
const updateCategories = async (wasRegistered: boolean): Promise<void> => {
  const { pushForMessengerActive, pushForAbosActive } = getSettings();
  const programmes = getAllFavoriteSendungUuids(store.getState()).join(',');
  const getCategories = (isOn: boolean): string[] => [
    ...(pushForMessengerActive === isOn ? MESSENGER_CATEGORIES : []),
    ...(pushForAbosActive === isOn ? [programmes] : []),
  ];
  await Promise.all([
    ...(wasRegistered ? getCategories(true).map(registerPushCategory) : []),
    ...getCategories(false).map(unregisterPushCategory),
    dropLeftProgrammes(),
  ]);
};

const reconcile = async (callbacks: readonly OnToken[]): Promise<void> => {
  setPushServiceOutdated(false);
  const { pushForMultiActive, pushToken } = getSettings();
  if (pushForMultiActive) {
    if (isPushWanted()) await initializePushRegistration(callbacks);
    await updateCategories(pushToken.token !== '');
  } else if (pushToken.token) {
    await sendPushUnregisterForDevice(pushToken);
    store.dispatch(setPushToken(noToken));
  }
};

let waiting: { callbacks: OnToken[]; done: Promise<void> } | undefined;

/**
 * Sends the state of the switches to the push service. Updates run one after the other, so a slow
 * request can't undo a later change. Several quick presses cause only one update.
 */
export const updatePushSubscriptions = (onToken?: OnToken): Promise<void> => {
  if (!waiting) {
    const callbacks: OnToken[] = [];
    const done = inPushTurn(() => {
      waiting = undefined;
      return reconcile(callbacks);
    });
    waiting = { callbacks, done };
  }
  if (onToken) waiting.callbacks.push(onToken);
  return waiting.done;
};

/** Sends the switches again if the push service has missed a change, for example while offline. */
export const retryPushSubscriptions = async (): Promise<void> => {
  if (isPushServiceOutdated()) await updatePushSubscriptions();
};
