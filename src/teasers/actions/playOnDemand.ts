import { type CDSDocument } from '@/api/model';
import { toggleTeaser } from '@/player/playing/facade';
import { refuseStart } from '@/player/playing/startRule';

/** Starts, resumes or pauses a document's audio; false when it didn't. */
export const playOnDemand = async (item: CDSDocument, onAllowed?: () => void): Promise<boolean> => {
  if (refuseStart({ id: item.uuid })) return false;
  onAllowed?.();
  return toggleTeaser(item);
};
