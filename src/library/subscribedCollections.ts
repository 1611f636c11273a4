import { keepPreviousData, useQuery, type UseQueryResult } from '@tanstack/react-query';
import { COLLECTIONS_KEY, getCollections, type Programme } from '@/api/collections';
import type { QueryOptions } from '@/api/documents';
import { findCachedDocuments } from '@/api/cachedLists';
import { useAppSelector } from '@/store/hooks';
import { getAllFavoriteSendungUuids } from '@/store/slices/favoritesSlice';
import { subscribedCollectionsHaveUpdated } from './subscriptions';

/** Each request also marks the programmes that have changed since the previous one. */
const getSubscribedCollections = async (uuids: readonly string[]): Promise<Programme[]> => {
  const programmes = await getCollections();
  subscribedCollectionsHaveUpdated(programmes);
  return programmes.filter(({ uuid }) => uuids.includes(uuid));
};

/** The programmes that the listener has subscribed to. */
export const useSubscribedCollectionsQuery = (
  options?: QueryOptions<Programme[]>,
): UseQueryResult<Programme[]> => {
  const uuids = useAppSelector(getAllFavoriteSendungUuids);
  return useQuery({
    queryKey: [COLLECTIONS_KEY, uuids],
    queryFn: () => getSubscribedCollections(uuids),
    initialData: () => findCachedDocuments<Programme>(COLLECTIONS_KEY, uuids).documents,
    // Never uses the cache alone, because only a request can find new episodes.
    staleTime: 0,
    ...options,
    placeholderData: keepPreviousData,
  });
};
