import { type CDSDocument } from '@/api/model';
import { toggleTeaser } from '@/player/facade';
import { refuseStart } from '@/player/startRule';

/** Starts, resumes or pauses a document's audio; false when it didn't. */
export const playOnDemand = async (item: CDSDocument, onAllowed?: () => void): Promise<boolean> => {
  if (refuseStart({ id: item.uuid })) return false;
  onAllowed?.();
  return toggleTeaser(item);
};
