import { type UnknownAction } from '@reduxjs/toolkit';
import { type QuasslHolder, type QuasslState } from './quasslSlice';
import { type MessengerDevice } from './types';

/** The application's store, as far as the client uses it. */
export type MessengerStore = {
  getState: () => QuasslHolder;
  dispatch: (action: UnknownAction) => unknown;
  subscribe: (listener: () => void) => () => void;
};

type Held = { store?: MessengerStore; device?: MessengerDevice };

/** What the app has handed over; `initMessenger` fills it. */
export const held: Held = {};

const need = <Part>(part: Part | undefined): Part => {
  if (!part) throw new Error('The messenger has not been prepared');
  return part;
};

export const getStore = (): MessengerStore => need(held.store);
export const getDevice = (): MessengerDevice => need(held.device);
export const getQuassl = (): QuasslState => getStore().getState().quassl;
