import {
  CDSContainsMediaTypeEnum,
  type CDSDocument,
  CDSMediaTypeEnum,
  type ContainedMedia,
} from '@/api/model';
import { readDurationHumanize } from '@/components/a11y/utils';
import { parseDuration } from '@/player/track';
import { useAppSelector } from '@/store/hooks';
import { selectTrackFromHistory } from '@/store/slices/playerHistorySlice';

/** Length of a document's first audio, else of its first video, in seconds. */
export const durationForMediaInSeconds = (item: CDSDocument): number => {
  const source = item.mediaType === CDSMediaTypeEnum.Beitrag ? item.teaser : item;
  const media = Object.values(source?.containsMedia ?? {});
  const find = (type: string): ContainedMedia | undefined =>
    media.find(({ mediaType }) => mediaType === type);
  const main = find(CDSContainsMediaTypeEnum.Audio) ?? find(CDSContainsMediaTypeEnum.Video);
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
