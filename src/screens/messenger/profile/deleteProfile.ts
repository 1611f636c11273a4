import {
  defaultStorageId,
  store as submissionsStore,
  updateClientStorage,
} from '@radio/submissions';
import { _update } from '@radio/submissions/update';
import { deleteAccount } from '@/api/messenger';
import { getClientId, initClientId, initMessenger } from '@/api/submissions';
import { getMessengerParams } from '@/library/messenger/getMessengerParams';
import { mediaPicker } from '@/platform/mediaPicker';
import { asyncStorage } from '@/platform/storage';
import {
  resetMessengerProfile,
  selectMessengerProfile,
} from '@/store/slices/messengerProfileSlice';
import { resetQuasslFormContext } from '@/store/slices/tempSlice';
import { persistor, store, storeForAllTabs } from '@/store/store';
import { deleteUnsentTake } from '../recorder/unsentTake';
import { removeAvatarFile } from './inputs/setAvatarToProfile';

/** Deletes the listener's data at the editors' service, but not the device's id. Works offline. */
const forgetSubmissions = async (): Promise<void> => {
  const clientId = getClientId() ?? (await initClientId());
  submissionsStore.dispatch(
    updateClientStorage({ storageId: defaultStorageId, data: { clientId } }),
  );
  await initMessenger(getMessengerParams());
  // The service starts with a greeting, which doesn't count as a new message.
  _update.next(false);
};

/** Deletes the listener's data in both services that they write to. */
export const forgetProfile = async (): Promise<void> => {
  const { avatar } = selectMessengerProfile(store.getState()).profileItems;
  store.dispatch(resetMessengerProfile());
  await Promise.all([
    removeAvatarFile(avatar),
    // Pictures that were selected but not sent.
    mediaPicker.clean(),
    // Older versions of the app stored the chat there.
    asyncStorage.removeItem(defaultStorageId),
    persistor.dropCopy(),
    storeForAllTabs(),
    forgetSubmissions(),
  ]);
};

/** Also deletes the account, and the chat with everything that was sent. */
export const deleteProfile = async (): Promise<void> => {
  // Otherwise what was sent in another browser window meanwhile would stay. If the browser refuses
  // its storage, everything else is deleted all the same.
  await Promise.allSettled([persistor.takeForeign()]);
  deleteAccount();
  store.dispatch(resetQuasslFormContext());
  await Promise.all([forgetProfile(), deleteUnsentTake()]);
};
