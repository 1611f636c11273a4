import { voidPromise } from '@radio/toolkit';
import { useEffect } from 'react';
import { BehaviorSubject } from 'rxjs';
import { getSettingsScreenTexts } from '@/config/getters';
import { deviceFacts } from '@/platform/deviceFacts';
import { dialogs } from '@/platform/dialogs';
import { type DialogButton } from '@/platform/dialogs/types';
import { links } from '@/platform/links';
import { push } from '@/platform/push';
import { useAppStateEffect } from '@/signals/deviceEvents';
import { useObservable } from '@/signals/useObservable';
import {
  selectSubscriptions,
  updatePushAndroidPermissionAsked,
} from '@/store/slices/subscriptionsSlice';
import { store } from '@/store/store';

const checkOrAsk = async (): Promise<boolean> => {
  const wasAsked = selectSubscriptions(store.getState()).pushAndroidPermissionAsked;
  try {
    if ((await push.getPermission()) === 'granted') return true;
    return !wasAsked && (await push.requestPermission()) === 'granted';
  } catch {
    return false;
  } finally {
    if (!wasAsked) store.dispatch(updatePushAndroidPermissionAsked(true));
  }
};

/** The latest answer. A page that knew none would first say that the permission is missing. */
const IsPermitted$ = new BehaviorSubject(false);

const check = async (): Promise<boolean> => {
  IsPermitted$.next(await checkOrAsk());
  return IsPermitted$.value;
};

let checking: Promise<boolean> | undefined;

/**
 * True if the system allows notifications. The listener is asked only once; calls during the
 * question wait for the same answer.
 */
export const checkPushSystemPermission = (): Promise<boolean> => {
  checking ??= check().finally(() => {
    checking = undefined;
  });
  return checking;
};

/** Checks again on return to the app, because a permission can only change outside of it. */
export const usePushPermission = (): boolean => {
  const checkAgain = (): void => voidPromise(checkPushSystemPermission());
  useAppStateEffect({ onForeground: checkAgain });
  useEffect(checkAgain, []);
  return useObservable(IsPermitted$);
};

const showPermissionAlert = (extraButtons: readonly DialogButton[]): void => {
  const texts = getSettingsScreenTexts();
  dialogs.alert(texts.noPermissionsAlertTitle, texts.noPermissionsAlertMessage, [
    { text: texts.noPermissionsAlertSettings, onPress: () => voidPromise(links.openSettings()) },
    { text: texts.noPermissionsAlertOk },
    ...extraButtons,
  ]);
};

/** Tells the listener if the permission is missing; the switch can still be turned on. */
export const handlePushSettingsToggle = async (
  isOn: boolean,
  extraButtons: readonly DialogButton[] = [],
): Promise<boolean> => {
  const isGranted = await checkPushSystemPermission();
  if (isOn && !isGranted) showPermissionAlert(extraButtons);
  return isOn;
};

/** True if an action that needs notifications can continue. Only iOS blocks all notifications. */
export const handlePushPermissionsIssue = async (
  extraButtons: readonly DialogButton[] = [],
): Promise<boolean> => {
  const isGranted = await checkPushSystemPermission();
  if (isGranted || deviceFacts.os !== 'ios') return true;
  showPermissionAlert(extraButtons);
  return false;
};
