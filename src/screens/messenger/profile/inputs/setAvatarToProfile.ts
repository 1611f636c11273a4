import { handleError, voidPromise } from '@radio/toolkit';
import { files } from '@/platform/files';
import { mediaPicker } from '@/platform/mediaPicker';
import { type CroppedPicture } from '@/platform/mediaPicker/types';
import { selectMessengerProfile, updateProfileItem } from '@/store/slices/messengerProfileSlice';
import { store } from '@/store/store';

const topic = 'InputProfileAvatar:setAvatarToProfile';

/** The listener has another picture already, or none: a file that stays is only a waste. */
export const removeAvatarFile = async (avatar: string | undefined): Promise<void> => {
  if (!avatar?.includes(files.documentsPath)) return;
  try {
    await files.remove(avatar);
  } catch (error) {
    handleError(error, { topic });
  }
};

const keep = async ({ path }: CroppedPicture): Promise<string> => {
  const extension = /\.(\w+)$/.exec(path)?.[1] ?? 'jpg';
  const avatar = `${files.documentsPath}avatar_${Date.now()}.${extension}`;
  await files.copy(path, avatar);
  voidPromise(mediaPicker.clean(), { topic });
  return avatar;
};

/** Without a picture the present one goes. Until a new one is safe, the old one stays. */
export const setAvatarToProfile = async (picture?: CroppedPicture): Promise<void> => {
  const old = selectMessengerProfile(store.getState()).profileItems.avatar;
  const avatar = picture ? await keep(picture) : '';
  store.dispatch(updateProfileItem({ avatar }));
  await removeAvatarFile(old);
};
