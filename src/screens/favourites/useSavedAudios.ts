import { voidPromise } from '@radio/toolkit';
import { useMemo } from 'react';
import { type CDSDocument } from '@/api/model';
import { useSavedDocumentsQuery } from '@/api/savedDocuments';
import { useStandingFailure } from '@/components/notices/useStandingFailure';
import { useHasInetConnection } from '@/signals/connectivity';
import { useAppSelector } from '@/store/hooks';
import { getAllFavoriteAudioUuids, getAllOfflineAudios } from '@/store/slices/favoritesSlice';
import { audioSortFilter } from '@/store/slices/globalSettingsSlice';
import { FILTER_TYPES, filterAudios } from './filterAudios';

const NO_DOCUMENTS: readonly CDSDocument[] = [];

/** The station may have withdrawn an audio that the listener has downloaded: it still plays. */
const addWithdrawn = (
  documents: readonly CDSDocument[],
  uuids: readonly string[],
  downloaded: readonly CDSDocument[],
): readonly CDSDocument[] => {
  const known = new Map([...downloaded, ...documents].map((item) => [item.uuid, item]));
  return uuids.flatMap((uuid) => known.get(uuid) ?? []);
};

/** The saved audios in the listener's filter and order; downloads are always available. */
export const useSavedAudios = () => {
  const uuids = useAppSelector(getAllFavoriteAudioUuids);
  const setting = useAppSelector(audioSortFilter);
  const offlineAudios = useAppSelector(getAllOfflineAudios);
  const isOnline = useHasInetConnection();
  const query = useSavedDocumentsQuery(uuids);
  const { data = NO_DOCUMENTS, refetch } = query;
  // Each return to the app asks again: meanwhile, the downloads stay.
  const [hasFailed, forgetFailure] = useStandingFailure(query.errorUpdatedAt);
  const isError = query.isError || (query.isLoading && hasFailed);
  const isLoading = query.isLoading && !isError;
  const isIncomplete = isError && data.length < uuids.length;
  const isOnlyDownloads = !isOnline || (isError && data.length === 0);

  const rows = useMemo(() => {
    const downloaded = offlineAudios.map(({ item }) => item);
    if (isOnlyDownloads) return downloaded;
    const documents = isLoading ? data : addWithdrawn(data, uuids, downloaded);
    return filterAudios(documents, setting, downloaded);
  }, [data, isLoading, isOnlyDownloads, offlineAudios, setting, uuids]);

  const shown = new Set(rows.map(({ uuid }) => uuid));
  const { filterMethod, filterReverse } = setting;
  const isDownloaded = filterMethod === FILTER_TYPES.DOWNLOADED;
  return {
    rows,
    filterMethod,
    /** What the rows are: a filter needs the whole list. */
    shownMethod: isOnlyDownloads ? FILTER_TYPES.DOWNLOADED : filterMethod,
    /** Changes with the listener's filter and order. */
    listKey: `${filterMethod}-${filterReverse}`,
    isLoading,
    /** An audio may no longer be saved, but its download still takes room. */
    hasHiddenDownloads: !isLoading && offlineAudios.some(({ item }) => !shown.has(item.uuid)),
    /** True if audios are missing, not if only a refresh failed. */
    hasFailed: isIncomplete && isOnline && !isDownloaded,
    /** True if no answer could add anything. */
    isKnownEmpty:
      uuids.length === 0 || (isOnline && (isDownloaded || !(isLoading || isIncomplete))),
    retry: (): void => {
      forgetFailure();
      voidPromise(refetch());
    },
  };
};
