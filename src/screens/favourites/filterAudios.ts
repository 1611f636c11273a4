import { type CDSDocument, CDSMediaTypeEnum } from '@/api/model';
import { type AudioSortFilter } from '@/store/slices/globalSettingsSlice';

export const FILTER_TYPES = {
  ALL_AUDIOS: 'allAudios',
  DOWNLOADED: 'downloaded',
  LAST_CHANCE: 'lastChance',
} as const satisfies Record<string, AudioSortFilter['filterMethod']>;

const LAST_CHANCE_MS = 30 * 24 * 60 * 60_000;

/** What ends soon, or has ended: the listener still sees that it was there. */
const isLastChance = ({ containsMedia = {} }: CDSDocument): boolean => {
  const audio = Object.values(containsMedia).find(
    ({ mediaType }) => mediaType === CDSMediaTypeEnum.Audio,
  );
  return Boolean(audio?.validTo) && Number(audio?.validTo) - Date.now() <= LAST_CHANCE_MS;
};

/** The audios to show of those that are remembered, which come in the order of remembering. */
export const filterAudios = (
  documents: readonly CDSDocument[],
  { filterMethod, filterReverse }: AudioSortFilter,
  downloaded: readonly CDSDocument[],
): readonly CDSDocument[] => {
  if (filterMethod === FILTER_TYPES.DOWNLOADED) return downloaded;
  const chosen =
    filterMethod === FILTER_TYPES.LAST_CHANCE ? documents.filter(isLastChance) : documents;
  return filterReverse ? [...chosen].reverse() : chosen;
};
