import { voidPromise } from '@radio/toolkit';
import { keepPreviousData, useQuery, type UseQueryResult } from '@tanstack/react-query';
import { getBackendStation } from '@/config/getters';
import type { QueryOptions } from './documents';
import { getContentAddress } from './endpoints';
import { namingFailure } from './failures';
import { fetchPage } from './fetchDocument';
import { joinPages } from './joinPages';
import type { CDSDocument } from './model';
import { queryClient } from './queryClient';

/** The first part of every programme list's query key, so that one call reloads them all. */
export const COLLECTIONS_KEY = 'CollectionsQueryKey';

export type Programme = CDSDocument & { uuid: string };

const isProgramme = (document: CDSDocument): document is Programme => Boolean(document.uuid);

/** The station's programmes, in the order of its editors. */
export const getCollections = async (): Promise<Programme[]> => {
  const address = getContentAddress('getCollections', { station: getBackendStation() });
  const page = await namingFailure('getCollections', fetchPage('getCollections', address));
  return joinPages({ pages: [page] }).filter(isProgramme);
};

export const useCollectionsQuery = (
  options?: QueryOptions<Programme[]>,
): UseQueryResult<Programme[]> =>
  useQuery({
    queryKey: [COLLECTIONS_KEY],
    queryFn: getCollections,
    ...options,
    placeholderData: keepPreviousData,
  });

/** Reloads the visible programme lists in the background. */
export const invalidateSubscribedCollectionsQuery = (): void =>
  voidPromise(queryClient.invalidateQueries({ queryKey: [COLLECTIONS_KEY] }));
