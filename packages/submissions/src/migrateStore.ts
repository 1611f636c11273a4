import { CustomError, handleError, parseRecord } from '@radio/toolkit';
import { getDevice } from './device';
import {
  store,
  updateClientStorage,
  updatePeningMiniProfileChange,
  whenRestored,
  whenStored,
} from './store';
import { type ClientStorageEntry } from './types';

export const defaultStorageId = 'qrx-messenger';
export const pendingBooleanStorageId = 'qrx-messenger-pending';

/** Describes the place of an error, without the private content of the entry. */
const describe = (storageId?: string) => ({
  message: 'Migration Error',
  extra: { file: 'store', location: 'migrateStore()', storageId },
});

const moveEntry = async (
  key: string,
  take: (entry: Record<string, unknown>) => void,
): Promise<void> => {
  const { storage } = await getDevice();
  const text = await storage.getItem(key);
  if (!text) return;
  const entry = parseRecord(text);
  if (entry) {
    take(entry);
    // Wait before the old entry is removed, because it is the only copy until then.
    await whenStored();
  } else {
    // The entry is removed, because it would otherwise block the messenger forever.
    handleError(new Error('An earlier entry is unreadable'), describe(key));
  }
  await storage.removeItem(key);
};

/** Moves data into the store that earlier versions of the app have stored separately. */
export const migrateStore = async (storageId?: string): Promise<void> => {
  const id = storageId ?? defaultStorageId;
  try {
    await whenRestored();
    await moveEntry(pendingBooleanStorageId, ({ pendingMiniProfilChange }) =>
      store.dispatch(updatePeningMiniProfileChange(pendingMiniProfilChange === true)),
    );
    await moveEntry(id, (entry) =>
      store.dispatch(updateClientStorage({ storageId: id, data: entry as ClientStorageEntry })),
    );
  } catch (error) {
    throw new CustomError(error, describe(storageId));
  }
};
