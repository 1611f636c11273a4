import { voidPromise } from '@radio/toolkit';
import { keepPreviousData, useQuery, type UseQueryResult } from '@tanstack/react-query';
import { getBackendStation } from '@/config/getters';
import type { QueryOptions } from './documents';
import { getContentAddress } from './endpoints';
import { namingFailure } from './failures';
import { fetchPage } from './fetchDocument';
import type { CDSDocument } from './model';
import { queryClient } from './queryClient';

/** Begins the key of every list of programmes, so that one call renews them all. */
export const COLLECTIONS_KEY = 'CollectionsQueryKey';

export type Programme = CDSDocument & { uuid: string };

const isProgramme = (document: CDSDocument): document is Programme => Boolean(document.uuid);

/** The station's programmes, in the order of its editors. */
export const getCollections = async (): Promise<Programme[]> => {
  const address = getContentAddress('getCollections', { station: getBackendStation() });
  const { data = [] } = await namingFailure('getCollections', fetchPage('getCollections', address));
  return data.filter(isProgramme);
};

const collectionsQuery = { queryKey: [COLLECTIONS_KEY], queryFn: getCollections };

export const useCollectionsQuery = <Selected = Programme[]>(
  options?: QueryOptions<Programme[], Selected>,
): UseQueryResult<Selected> =>
  useQuery<Programme[], Error, Selected>({
    ...collectionsQuery,
    ...options,
    placeholderData: keepPreviousData,
  });

/** What is on show loads again; nobody waits for it. */
export const invalidateSubscribedCollectionsQuery = (): void =>
  voidPromise(queryClient.invalidateQueries({ queryKey: [COLLECTIONS_KEY] }));
