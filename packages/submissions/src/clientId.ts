import { bubbleError, inTurn } from '@radio/toolkit';
import { getDevice } from './device';
import { defaultStorageId, migrateStore } from './migrateStore';
import { getEntry, store, updateClientStorage, whenStored } from './store';
import { _initParams } from './subjects';

/** The id by which the service knows this device; none before the client has been initialised. */
export const getClientId = (): string | undefined => {
  const { forceClientId, clientId } = _initParams.value;
  return forceClientId ?? clientId;
};

/** Milliseconds between the start of the calendar in use and that of the computers. */
const CALENDAR_START_MS = 12_219_292_800_000n;

/** Version 1: the time in steps of 100 ns, then random digits in place of the machine's address. */
export const createTimeBasedId = (now: number, randomId: string): string => {
  const time = ((BigInt(now) + CALENDAR_START_MS) * 10_000n).toString(16).padStart(15, '0');
  const [, , , sequence = '', node = ''] = randomId.split('-');
  // An odd first byte: no real machine has such an address.
  const markedNode = `${node[0]}${(parseInt(node[1] ?? '0', 16) | 1).toString(16)}${node.slice(2)}`;
  return [time.slice(7), time.slice(3, 7), `1${time.slice(0, 3)}`, sequence, markedNode].join('-');
};

/** The stored id, or a new one. Only in turn: two at a time would make two. */
export const findClientId = async (storageId: string): Promise<string> => {
  const known = getEntry(storageId)?.clientId;
  if (known) return known;
  const { createRandomId, getKnownId } = await getDevice();
  const clientId = getKnownId() ?? createTimeBasedId(Date.now(), createRandomId());
  store.dispatch(updateClientStorage({ storageId, data: { clientId } }));
  await whenStored();
  return clientId;
};

/** One at a time: each begins with what the one before has stored. */
export const inClientTurn = <Result>(act: () => Promise<Result>): Promise<Result> =>
  inTurn('submissions:client', act);

/** The id alone, for whoever needs it before there are parameters. */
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
