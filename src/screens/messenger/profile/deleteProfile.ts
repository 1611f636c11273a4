import { deleteQuasslUser } from '@radio/messenger/state';
import {
  defaultStorageId,
  store as submissionsStore,
  updateClientStorage,
} from '@radio/submissions';
import { _update } from '@radio/submissions/update';
import { getClientId, initClientId, initMessenger } from '@/api/submissions';
import { getMessengerParams } from '@/library/messenger/getMessengerParams';
import { mediaPicker } from '@/platform/mediaPicker';
import { asyncStorage } from '@/platform/storage';
import {
  resetMessengerProfile,
  selectMessengerProfile,
} from '@/store/slices/messengerProfileSlice';
import { resetQuasslFormContext } from '@/store/slices/tempSlice';
import { dropStoredCopy, store } from '@/store/store';
import { deleteUnsentTake } from '../recorder/unsentTake';
import { removeAvatarFile } from './inputs/setAvatarToProfile';

/** The editors' service knows the device as before, but not the listener. Needs no connection. */
const forgetSubmissions = async (): Promise<void> => {
  const clientId = getClientId() ?? (await initClientId());
  submissionsStore.dispatch(
    updateClientStorage({ storageId: defaultStorageId, data: { clientId } }),
  );
  await initMessenger(getMessengerParams());
  // The greeting that it begins with is no news.
  _update.next(false);
};

/** What the listener has told of themselves, for both services that they write to. */
export const forgetProfile = async (): Promise<void> => {
  const { avatar } = selectMessengerProfile(store.getState()).profileItems;
  store.dispatch(resetMessengerProfile());
  await Promise.all([
    removeAvatarFile(avatar),
    // Pictures that were looked at and not sent.
    mediaPicker.clean(),
    // Older versions of the app have kept the conversations there.
    asyncStorage.removeItem(defaultStorageId),
    dropStoredCopy(),
    forgetSubmissions(),
  ]);
};

/** The account too, and the conversation with all that was sent. */
export const deleteProfile = async (): Promise<void> => {
  store.dispatch(deleteQuasslUser());
  store.dispatch(resetQuasslFormContext());
  await Promise.all([forgetProfile(), deleteUnsentTake()]);
};
