import { findMedia, getMediaOwner } from '@/api/containedMedia';
import { type CDSDocument } from '@/api/model';
import { readDurationHumanize } from '@/components/a11y/utils';
import { parseDuration } from '@/player/track';
import { useAppSelector } from '@/store/hooks';
import { selectTrackFromHistory } from '@/store/slices/playerHistorySlice';

/** Length of a document's first audio, else of its first video, in seconds. */
export const durationForMediaInSeconds = (item: CDSDocument): number => {
  const owner = getMediaOwner(item);
  const main = findMedia(owner, 'audio') ?? findMedia(owner, 'video');
  return parseDuration(main?.mediaDuration);
};

/** The remaining time, as read by a screen reader. */
export const useRemainingTime = (item: CDSDocument): string => {
  const rest = useAppSelector((state) => {
    const entry = selectTrackFromHistory(state, item.uuid ?? '');
    return entry ? Math.floor(entry.duration - entry.position) : 0;
  });
  return readDurationHumanize(1000 * (rest > 0 ? rest : durationForMediaInSeconds(item)));
};
