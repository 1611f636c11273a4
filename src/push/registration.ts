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
import { requestPushService } from './service';

/** Hears the device's token each time the service has taken it. */
type OnToken = (token: string) => void;

const topic = 'pushNotificationHelper:initializePushRegistration';
const noToken: PushToken = { os: '', token: '' };

const getSettings = () => selectSubscriptions(store.getState());

const isPushWanted = (): boolean => {
  const { pushForMultiActive, pushForMessengerActive, pushForAbosActive } = getSettings();
  return pushForMultiActive && (pushForMessengerActive || pushForAbosActive);
};

/** The device as a whole, with all that the listener wants to hear of. */
export const sendPushRegister = (token: PushToken, deviceId: string): Promise<void> =>
  requestPushService('register', token, { kategorien: getWantedCategories().join(','), deviceId });

export const sendPushUnregisterForDevice = (token: PushToken): Promise<void> =>
  requestPushService('unregister', token);

/** Without a token nobody knows yet, unless the listener has refused. */
const isUndecided = async (): Promise<boolean> => {
  if (getSettings().pushToken.token) return false;
  const permission = await push.getPermission();
  return permission !== 'denied' && permission !== 'blocked';
};

/**
 * On the first start the switches follow the listener's answer to the system's question. From then
 * on, or once a switch has been touched, they are the listener's own.
 */
export const savePushSettings = async (): Promise<void> => {
  if (getSettings().pushSettingsInitialized || (await isUndecided())) return;
  // The listener may have been quicker.
  if (getSettings().pushSettingsInitialized) return;
  const isOn = getSettings().pushToken.token !== '' && isPushWanted();
  store.dispatch(updatePushSettingsInitialized(true));
  store.dispatch(updatePushForMultiState(isOn));
  store.dispatch(updatePushForAbosState(isOn));
  store.dispatch(updatePushForMessengerState(isOn));
};

/** A token has come. Kept before it is sent: whatever the service has heard of can be taken back. */
const handleToken = async (token: PushToken, callbacks: readonly OnToken[]): Promise<void> => {
  if (!isPushWanted()) return;
  store.dispatch(setPushToken(token));
  try {
    await sendPushRegister(token, await getDeviceId());
    await savePushSettings();
    callbacks.forEach((callback) => callback(token.token));
    // Not waited for: other changes of the registration come after this one.
    voidPromise(giveTokenToMessenger(token.token));
  } catch (error) {
    handleError(error, { topic: `${topic}:onRegister` });
  }
};

/** Phones that are only simulated have no token, which is no failure. */
const NO_TOKEN = 'remote notifications are not supported in the simulator';

/** A phone without a connection may wait for its token until it has one. */
const awaitToken = async (callbacks: readonly OnToken[]): Promise<void> => {
  try {
    const token = await push.getToken();
    await inPushTurn(() => handleToken(token, callbacks));
  } catch (error) {
    if (error instanceof Error && error.message === NO_TOKEN)
      sentryHelper.addBreadcrumbInfo({ message: NO_TOKEN, category: 'PUSH' });
    else handleError(error, { topic: `${topic}:onRegistrationError` });
  }
};

/** Readies the device for notifications; its token comes in its own time. */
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

/** Whatever has gone wrong before, each run says all of it again. */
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
 * Brings the push service in line with the switches. One run after the other: a slow request can't
 * undo what a later switch has asked for, and many quick presses make one run.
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
