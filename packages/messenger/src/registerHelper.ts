import { isRecord } from '@radio/toolkit';
import { fail } from './fail';
import { getQuassl, getStore } from './held';
import {
  deleteQuasslUser,
  isQuasslUserRegistered,
  setQuasslSalt,
  setQuasslUserData,
} from './quasslSlice';
import { type Answer, getWithQuery, headerConfigRegister, parseBody } from './request';
import { type MessengerAccount } from './types';

type Query = Readonly<Record<string, string>>;

const isRegistered = (): boolean => isQuasslUserRegistered(getStore().getState());

const ask = async (operation: string, address: string, query: Query): Promise<Answer> => {
  try {
    return await getWithQuery(address, query, headerConfigRegister);
  } catch (error) {
    return fail(error, 'registerHelper', operation);
  }
};

/** The latest request of `reportDevice`. Its PIN can arrive before its answer. */
let report: Promise<void> = Promise.resolve();

/** Numbers of the requests for a PIN: the last one sent, and the last one that was accepted. */
let sent = 0;
let accepted = 0;

/** Registers the device with the service, and stores its id for the check of the PIN. */
const reportDevice = (
  operation: string,
  address: string,
  query: Query & { deviceId: string },
): Promise<void> => {
  sent += 1;
  const own = sent;
  const send = async (): Promise<void> => {
    const { status } = await ask(operation, address, query);
    // After a late answer, the PIN of a newer request would be checked for the wrong device.
    if (status !== 200 || own < accepted) return;
    accepted = own;
    getStore().dispatch(setQuasslSalt(query.deviceId));
  };
  report = send();
  return report;
};

/** Deletes the account and the chat from this device. */
export const deleteAccount = (): void => {
  // The answer to a request that still runs must not bring the device's id back.
  accepted = sent + 1;
  getStore().dispatch(deleteQuasslUser());
};

const isAccount = (body: unknown): body is MessengerAccount =>
  isRecord(body) && Boolean(body.user_name) && Boolean(body.user_id);

const checkPin = async (
  operation: string,
  address: string,
  appKey: string,
  pin: string,
): Promise<void> => {
  await report.catch(() => undefined);
  const { salt } = getQuassl();
  if (isRegistered() || !salt || !pin) return;
  const { status, text } = await ask(operation, address, { deviceId: salt, appKey, pin });
  // If the profile was deleted during the request, its account must not come back.
  if (status !== 200 || !getQuassl().salt) return;
  const body = parseBody(text);
  if (isAccount(body)) getStore().dispatch(setQuasslUserData(body));
  else fail(new Error('The messenger answered without an account'), 'registerHelper', operation);
};

/** Requests a PIN, which arrives as a push message. */
export const sendQuasslRegister = async (
  address: string,
  appKey: string,
  deviceId: string,
): Promise<void> => {
  if (isRegistered()) return;
  await reportDevice('sendQuasslRegister', address, { deviceId, appKey });
};

/** Requests a PIN, which arrives by email. */
export const sendQuasslEMailRegister = async (
  address: string,
  appKey: string,
  email: string,
  deviceId: string,
): Promise<void> => {
  if (isRegistered()) return;
  await reportDevice('sendQuasslEMailRegister', address, { deviceId, appKey, email });
};

export const readPinFromPushAndSendItToQuassl = (
  address: string,
  appKey: string,
  { data }: { data: Readonly<Record<string, unknown>> },
): Promise<void> => {
  // Some push services convert the PIN to a number.
  const pin = typeof data.pin === 'number' ? String(data.pin) : data.pin;
  const operation = 'readPinFromPushAndSendItToQuassl';
  return checkPin(operation, address, appKey, typeof pin === 'string' ? pin : '');
};

export const sendRegistrationCodeToQuassl = (
  address: string,
  appKey: string,
  pin: string,
): Promise<void> => checkPin('sendRegistrationCodeToQuassl', address, appKey, pin);

/** Reports the device's new push token, so that the account's messages still arrive. */
export const sendQuasslUpdatePushRegister = async (
  address: string,
  userIdString: string,
  deviceId: string,
): Promise<void> => {
  if (!isRegistered()) return;
  const query = { deviceId, userIdString };
  await reportDevice('sendQuasslUpdatePushRegister', address, query);
};
