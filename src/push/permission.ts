import { voidPromise } from '@radio/toolkit';
import { useEffect, useState } from 'react';
import { getSettingsScreenTexts } from '@/config/getters';
import { deviceFacts } from '@/platform/deviceFacts';
import { dialogs } from '@/platform/dialogs';
import { type DialogButton } from '@/platform/dialogs/types';
import { links } from '@/platform/links';
import { push } from '@/platform/push';
import { useAppStateEffect } from '@/signals/deviceEvents';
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

let checking: Promise<boolean> | undefined;

/**
 * Whether the system lets notifications through. The listener is asked once in the app's life;
 * whoever wants to know meanwhile waits for the same answer.
 */
export const checkPushSystemPermission = (): Promise<boolean> => {
  checking ??= checkOrAsk().finally(() => {
    checking = undefined;
  });
  return checking;
};

/** The same for screens. A permission can change only while the listener is elsewhere. */
export const usePushPermission = (): boolean => {
  const [isGranted, setGranted] = useState(false);
  const check = (): void => voidPromise(checkPushSystemPermission().then(setGranted));
  useAppStateEffect({ onForeground: check });
  useEffect(check, []);
  return isGranted;
};

const showPermissionAlert = (extraButtons: readonly DialogButton[]): void => {
  const texts = getSettingsScreenTexts();
  dialogs.alert(texts.noPermissionsAlertTitle, texts.noPermissionsAlertMessage, [
    { text: texts.noPermissionsAlertSettings, onPress: () => voidPromise(links.openSettings()) },
    { text: texts.noPermissionsAlertOk },
    ...extraButtons,
  ]);
};

/** Says what is missing to whoever switches notifications on; the switch goes on all the same. */
export const handlePushSettingsToggle = async (
  isOn: boolean,
  extraButtons: readonly DialogButton[] = [],
): Promise<boolean> => {
  const isGranted = await checkPushSystemPermission();
  if (isOn && !isGranted) showPermissionAlert(extraButtons);
  return isOn;
};

/** Whether something that needs notifications can go on. Only iOS holds back all of them. */
export const handlePushPermissionsIssue = async (
  extraButtons: readonly DialogButton[] = [],
): Promise<boolean> => {
  const isGranted = await checkPushSystemPermission();
  if (isGranted || deviceFacts.os !== 'ios') return true;
  showPermissionAlert(extraButtons);
  return false;
};
