import { type CDSDocument } from '@/api/model';
import { getAudioEntry } from '@/player/media/audioData';
import { type AudioSortFilter } from '@/store/slices/globalSettingsSlice';

export const FILTER_TYPES = {
  ALL_AUDIOS: 'allAudios',
  DOWNLOADED: 'downloaded',
  LAST_CHANCE: 'lastChance',
} as const satisfies Record<string, AudioSortFilter['filterMethod']>;

const LAST_CHANCE_MS = 30 * 24 * 60 * 60_000;

/** Audios that expire soon, or have expired: the listener can still see what was there. */
const isLastChance = (document: CDSDocument): boolean => {
  const { validTo } = getAudioEntry(document) ?? {};
  return !!validTo && validTo - Date.now() <= LAST_CHANCE_MS;
};

/** Filters and sorts the saved audios, which come in the order of saving. */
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
