import { held, type MessengerStore } from './held';
import { failLeftovers } from './messageList';
import { followDeletions } from './ownFiles';
import { type MessengerDevice } from './types';

type QuasslParams = { store?: MessengerStore; device?: MessengerDevice };

let unfollow: (() => void) | undefined;

/** Sets the client's store and device. A missing one keeps its earlier value. */
export const initMessenger = ({ store, device }: QuasslParams): void => {
  if (device) held.device = device;
  if (!store || store === held.store) return;
  held.store = store;
  unfollow?.();
  unfollow = followDeletions(store);
  failLeftovers();
};
