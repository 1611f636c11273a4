import { keepPreviousData, useQuery, type UseQueryResult } from '@tanstack/react-query';
import { findCachedDocuments } from './cachedLists';
import { getDocumentsByUUIDs, MAX_DOCUMENTS } from './documents';
import { joinPages } from './joinPages';
import type { CDSDocument } from './model';

const SAVED_DOCUMENTS_KEY = 'SavedDocumentsQueryKey';

/** Keeps the order of the ids. Fails if a page fails: a partial list would hide documents. */
const getSavedDocuments = async (uuids: readonly string[]): Promise<CDSDocument[]> => {
  const pageCount = Math.ceil(uuids.length / MAX_DOCUMENTS);
  const pages = await Promise.all(
    Array.from({ length: pageCount }, (_, index) => {
      const start = index * MAX_DOCUMENTS;
      return getDocumentsByUUIDs(uuids.slice(start, start + MAX_DOCUMENTS), index + 1);
    }),
  );
  return joinPages({ pages });
};

/** The known documents in the order of the ids: one that was saved again is now the last. */
const findSavedDocuments = (uuids: readonly string[]) => {
  const { documents, at } = findCachedDocuments(SAVED_DOCUMENTS_KEY, uuids);
  const known = new Map(documents?.map((document) => [document.uuid, document]));
  return { documents: documents && uuids.flatMap((uuid) => known.get(uuid) ?? []), at };
};

/** Loads all documents of a saved list, however long it is. */
export const useSavedDocumentsQuery = (uuids: readonly string[]): UseQueryResult<CDSDocument[]> =>
  useQuery({
    queryKey: [SAVED_DOCUMENTS_KEY, uuids],
    queryFn: () => getSavedDocuments(uuids),
    initialData: () => findSavedDocuments(uuids).documents,
    initialDataUpdatedAt: () => findSavedDocuments(uuids).at,
    placeholderData: keepPreviousData,
    enabled: uuids.length > 0,
  });
