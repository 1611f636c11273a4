import { voidPromise } from '@radio/toolkit';
import { useMemo } from 'react';
import { type CDSDocument } from '@/api/model';
import { useSavedDocumentsQuery } from '@/api/savedDocuments';
import { useHasInetConnection } from '@/signals/connectivity';
import { useAppSelector } from '@/store/hooks';
import { getAllFavoriteAudioUuids, getAllOfflineAudios } from '@/store/slices/favoritesSlice';
import { audioSortFilter } from '@/store/slices/globalSettingsSlice';
import { FILTER_TYPES, filterAudios } from './filterAudios';

const NO_DOCUMENTS: readonly CDSDocument[] = [];

/** The remembered audios as the listener wants to see them; what is on the device is always there. */
export const useSavedAudios = () => {
  const uuids = useAppSelector(getAllFavoriteAudioUuids);
  const setting = useAppSelector(audioSortFilter);
  const offlineAudios = useAppSelector(getAllOfflineAudios);
  const isOnline = useHasInetConnection();
  const { data = NO_DOCUMENTS, isLoading, isError, refetch } = useSavedDocumentsQuery(uuids);
  const hasFailed = isError && data.length === 0;

  const rows = useMemo(() => {
    const downloaded = offlineAudios.map(({ item }) => item);
    return isOnline && !hasFailed ? filterAudios(data, setting, downloaded) : downloaded;
  }, [data, hasFailed, isOnline, offlineAudios, setting]);

  const { filterMethod } = setting;
  const isDownloaded = filterMethod === FILTER_TYPES.DOWNLOADED;
  return {
    rows,
    filterMethod,
    isLoading,
    /** The rest of the audios is missing, not only their news. */
    hasFailed: hasFailed && isOnline && !isDownloaded,
    /** No answer could bring anything to show. */
    isKnownEmpty: uuids.length === 0 || (isOnline && (isDownloaded || !(isLoading || hasFailed))),
    retry: () => voidPromise(refetch()),
  };
};
