import { handleError, voidPromise } from '@radio/toolkit';
import { toDocument } from '@radio/toolkit/files';
import { files } from '@/platform/files';
import { mediaPicker } from '@/platform/mediaPicker';
import { type CroppedPicture } from '@/platform/mediaPicker/types';
import { selectMessengerProfile, updateProfileItem } from '@/store/slices/messengerProfileSlice';
import { store } from '@/store/store';

const topic = 'InputProfileAvatar:setAvatarToProfile';

/** An error here is harmless, because the profile no longer uses the file. */
export const removeAvatarFile = async (avatar: string | undefined): Promise<void> => {
  const path = avatar ? toDocument(avatar, files.documentsPath) : undefined;
  if (!path) return;
  try {
    await files.remove(path);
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

/** Sets or removes the picture. The old file is kept until the new one has been saved. */
export const setAvatarToProfile = async (picture?: CroppedPicture): Promise<void> => {
  const old = selectMessengerProfile(store.getState()).profileItems.avatar;
  const avatar = picture ? await keep(picture) : '';
  store.dispatch(updateProfileItem({ avatar }));
  await removeAvatarFile(old);
};
