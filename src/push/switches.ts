import { voidPromise } from '@radio/toolkit';
import {
  isPushForAbosActive,
  isPushForMessengerActive,
  updatePushForAbosState,
  updatePushForMessengerState,
  updatePushForMultiState,
  updatePushSettingsInitialized,
} from '@/store/slices/subscriptionsSlice';
import { store } from '@/store/store';
import { handlePushSettingsToggle } from './permission';
import { updatePushSubscriptions } from './registration';

/** All notifications, those of the messenger, and those about new episodes. */
export type PushSwitch = 'PUSHMULTI' | 'PUSH' | 'PUSHABO';

/** Each kind needs the general switch, which is turned off when both kinds are off. */
const rules: Record<PushSwitch, (isOn: boolean) => void> = {
  PUSHMULTI: (isOn) => store.dispatch(updatePushForMultiState(isOn)),
  PUSH: (isOn) => {
    store.dispatch(updatePushForMessengerState(isOn));
    if (isOn || !isPushForAbosActive(store.getState()))
      store.dispatch(updatePushForMultiState(isOn));
  },
  PUSHABO: (isOn) => {
    store.dispatch(updatePushForAbosState(isOn));
    if (isOn || !isPushForMessengerActive(store.getState()))
      store.dispatch(updatePushForMultiState(isOn));
  },
};

/**
 * Changes a switch that the listener has pressed. The switch changes at once; the permission check
 * and the request to the push service run in the background.
 */
export const switchPush = (id: PushSwitch, isOn: boolean): void => {
  store.dispatch(updatePushSettingsInitialized(true));
  rules[id](isOn);
  voidPromise(handlePushSettingsToggle(isOn));
  voidPromise(updatePushSubscriptions());
};
