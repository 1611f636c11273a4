import { keepPreviousData, useQuery, type UseQueryResult } from '@tanstack/react-query';
import { COLLECTIONS_KEY, getCollections, type Programme } from '@/api/collections';
import type { QueryOptions } from '@/api/documents';
import { findCachedDocuments } from '@/api/cachedLists';
import { useAppSelector } from '@/store/hooks';
import { getAllFavoriteSendungUuids } from '@/store/slices/favoritesSlice';
import { subscribedCollectionsHaveUpdated } from './subscriptions';

/** Each fetch also notes which programmes have something new since the one before. */
const getSubscribedCollections = async (uuids: readonly string[]): Promise<Programme[]> => {
  const programmes = (await getCollections()).filter(({ uuid }) => uuids.includes(uuid));
  subscribedCollectionsHaveUpdated(programmes);
  return programmes;
};

/** The programmes that the listener follows. */
export const useSubscribedCollectionsQuery = <Selected = Programme[]>(
  options?: QueryOptions<Programme[], Selected>,
): UseQueryResult<Selected> => {
  const uuids = useAppSelector(getAllFavoriteSendungUuids);
  return useQuery<Programme[], Error, Selected>({
    queryKey: [COLLECTIONS_KEY, uuids],
    queryFn: () => getSubscribedCollections(uuids),
    initialData: () => findCachedDocuments<Programme>(COLLECTIONS_KEY, uuids).documents,
    // What is new since the last look is found by looking.
    staleTime: 0,
    ...options,
    placeholderData: keepPreviousData,
  });
};
