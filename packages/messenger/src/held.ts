import { type UnknownAction } from '@reduxjs/toolkit';
import { type QuasslHolder, type QuasslState } from './quasslSlice';
import { type MessengerDevice } from './types';

/** The part of the app's store that the client uses. */
export type MessengerStore = {
  getState: () => QuasslHolder;
  dispatch: (action: UnknownAction) => unknown;
  subscribe: (listener: () => void) => () => void;
};

type Held = { store?: MessengerStore; device?: MessengerDevice };

/** The store and device that the app has passed to `initMessenger`. */
export const held: Held = {};

const need = <Part>(part: Part | undefined): Part => {
  if (!part) throw new Error('The messenger has not been prepared');
  return part;
};

export const getStore = (): MessengerStore => need(held.store);
export const getDevice = (): MessengerDevice => need(held.device);
export const getQuassl = (): QuasslState => getStore().getState().quassl;
