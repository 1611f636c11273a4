import { keepPreviousData, useQuery, type UseQueryResult } from '@tanstack/react-query';
import { getDocumentsByUUIDs } from './documents';
import { findCachedDocuments } from './cachedLists';
import type { CDSDocument } from './model';

const SAVED_DOCUMENTS_KEY = 'SavedDocumentsQueryKey';

/** The service returns no more documents per request. */
const PAGE_SIZE = 50;

/** Keeps the order of the ids. Fails if a page fails: a partial list would hide documents. */
const getSavedDocuments = async (uuids: readonly string[]): Promise<CDSDocument[]> => {
  const starts = Array.from({ length: Math.ceil(uuids.length / PAGE_SIZE) }, (_, i) => i);
  const pages = await Promise.all(
    starts.map((i) => getDocumentsByUUIDs(uuids.slice(i * PAGE_SIZE, (i + 1) * PAGE_SIZE), i + 1)),
  );
  return pages.flatMap(({ data = [] }) => data);
};

/** Loads all documents of a saved list, however long it is. */
export const useSavedDocumentsQuery = (uuids: readonly string[]): UseQueryResult<CDSDocument[]> =>
  useQuery({
    queryKey: [SAVED_DOCUMENTS_KEY, uuids],
    queryFn: () => getSavedDocuments(uuids),
    initialData: () => findCachedDocuments(SAVED_DOCUMENTS_KEY, uuids).documents,
    initialDataUpdatedAt: () => findCachedDocuments(SAVED_DOCUMENTS_KEY, uuids).at,
    placeholderData: keepPreviousData,
    enabled: uuids.length > 0,
  });
