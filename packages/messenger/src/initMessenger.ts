import { voidPromise } from '@radio/toolkit';
import { getDevice, getQuassl, held, type MessengerStore } from './held';
import { failLeftovers } from './messageList';
import { followDeletions } from './ownFiles';
import { type MessengerDevice } from './types';

type QuasslParams = { store?: MessengerStore; device?: MessengerDevice };

let unfollow: (() => void) | undefined;

/** What was being sent has failed with the app's last run, unless another browser tab sends it. */
const checkLeftovers = async (): Promise<void> => {
  const hasLeftovers = getQuassl().messages.some(({ uploading }) => uploading);
  if (hasLeftovers && !(await getDevice().isUploading())) failLeftovers();
};

/** Sets the client's store and device. A missing one keeps its earlier value. */
export const initMessenger = ({ store, device }: QuasslParams): void => {
  if (device) held.device = device;
  if (!store || store === held.store) return;
  held.store = store;
  unfollow?.();
  unfollow = followDeletions(store);
  voidPromise(checkLeftovers());
};
