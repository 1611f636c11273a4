import { bubbleError, inTurn } from '@radio/toolkit';
import { getDevice } from './device';
import { defaultStorageId, migrateStore } from './migrateStore';
import { getEntry, store, updateClientStorage, whenStored } from './store';
import { _initParams } from './subjects';

/** The id of this device at the service; undefined until the client is initialised. */
export const getClientId = (): string | undefined => {
  const { forceClientId, clientId } = _initParams.value;
  return forceClientId ?? clientId;
};

/** Milliseconds from the start of the Gregorian calendar, 15 October 1582, to 1 January 1970. */
const CALENDAR_START_MS = 12_219_292_800_000n;

/** A version 1 UUID: the time in steps of 100 ns, then random digits instead of a MAC address. */
export const createTimeBasedId = (now: number, randomId: string): string => {
  const time = ((BigInt(now) + CALENDAR_START_MS) * 10_000n).toString(16).padStart(15, '0');
  const [, , , sequence = '', node = ''] = randomId.split('-');
  // An odd first byte marks the digits as random, because no real MAC address has one.
  const markedNode = `${node[0]}${(parseInt(node[1] ?? '0', 16) | 1).toString(16)}${node.slice(2)}`;
  return [time.slice(7), time.slice(3, 7), `1${time.slice(0, 3)}`, sequence, markedNode].join('-');
};

/** The stored id, or a new one. Call it only in turn, or two calls could create two ids. */
export const findClientId = async (storageId: string): Promise<string> => {
  const known = getEntry(storageId)?.clientId;
  if (known) return known;
  const { createRandomId, getKnownId } = await getDevice();
  const clientId = getKnownId() ?? createTimeBasedId(Date.now(), createRandomId());
  store.dispatch(updateClientStorage({ storageId, data: { clientId } }));
  await whenStored();
  return clientId;
};

/** Runs actions one after the other, so that each sees what the previous one has stored. */
export const inClientTurn = <Result>(act: () => Promise<Result>): Promise<Result> =>
  inTurn('submissions:client', act);

/** Creates only the id, for callers that need it before `initMessenger`. */
export const initClientId = async (): Promise<string> => {
  try {
    return await inClientTurn(async () => {
      await migrateStore();
      return findClientId(defaultStorageId);
    });
  } catch (error) {
    return bubbleError(error, { extra: { location: 'initClientId', file: 'clientId' } });
  }
};
