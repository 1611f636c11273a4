import { held, type MessengerStore } from './held';
import { failLeftovers } from './messageList';
import { followDeletions } from './ownFiles';
import { type MessengerDevice } from './types';

export type QuasslParams = { store?: MessengerStore; device?: MessengerDevice };

let unfollow: (() => void) | undefined;

/** Hands over what the client works with. What is missing stays as it was handed over before. */
export const initMessenger = ({ store, device }: QuasslParams): void => {
  if (device) held.device = device;
  if (!store || store === held.store) return;
  held.store = store;
  unfollow?.();
  unfollow = followDeletions(store);
  failLeftovers();
};
