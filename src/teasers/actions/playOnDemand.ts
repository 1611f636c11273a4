import { type CDSDocument } from '@/api/model';
import { toggleTeaser } from '@/player/facade';
import { refuseStart } from '@/player/startRule';
import { isAudioDownloaded } from '@/store/slices/favoritesSlice';
import { store } from '@/store/store';

/** Starts, resumes or pauses a document's audio; false when it didn't. */
export const playOnDemand = async (item: CDSDocument, onAllowed?: () => void): Promise<boolean> => {
  const availableOffline = isAudioDownloaded(store.getState(), item.uuid ?? '');
  if (refuseStart({ id: item.uuid, availableOffline })) return false;
  onAllowed?.();
  return toggleTeaser(item);
};
