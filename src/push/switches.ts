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

/** Either kind needs the general switch, which has no use without any of them. */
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
 * A switch that the listener has pressed. It is on or off at once; the question for the permission
 * and the service that sends the notifications follow by themselves.
 */
export const switchPush = (id: PushSwitch, isOn: boolean): void => {
  store.dispatch(updatePushSettingsInitialized(true));
  rules[id](isOn);
  voidPromise(handlePushSettingsToggle(isOn));
  voidPromise(updatePushSubscriptions());
};
