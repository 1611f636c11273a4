/*
 * Gets documents of the content service by UUID, external id or Sophora id, singly or as lists.
 * The getters build an address and pass it to `fetchOne` or `fetchList`, which put the operation's
 * name into the message of a failure. The queries on top of them go through the query cache:
 * `fetchDocumentByUUIDQuery` and `useDocumentByUUIDQuery` share one entry per UUID, so a document
 * that one has fetched is there for the other.
 */
import { CustomError } from '@radio/toolkit';
import {
  type InfiniteData,
  keepPreviousData,
  useInfiniteQuery,
  type UseInfiniteQueryResult,
  useQuery,
  type UseQueryOptions,
  type UseQueryResult,
} from '@tanstack/react-query';
import { getContentAddress, getContentEndpointUrl } from './endpoints';
import { namingFailure } from './failures';
import { fetchDocument, fetchPage } from './fetchDocument';
import { isGone } from './isGone';
import type { CDSDocument, CDSDocumentPage } from './model';
import { queryClient } from './queryClient';

/** The service returns no more documents per request. */
export const MAX_DOCUMENTS = 50;

const fetchOne = (operation: string, address: string): Promise<CDSDocument> =>
  namingFailure(operation, fetchDocument(operation, address));

const fetchList = (operation: string, address: string): Promise<CDSDocumentPage> =>
  namingFailure(operation, fetchPage(operation, address));

export const getDocumentByExternalId = async (externalId: string): Promise<CDSDocument> =>
  fetchOne('getDocumentByExternalId', getContentAddress('getDocumentByExternalId', { externalId }));

/** Also tries the id as an external id, because links from other systems use their own ids. */
export const getDocumentByUUID = async (uuid: string): Promise<CDSDocument> => {
  const address = getContentAddress('getDocumentByUuid', { id: uuid });
  // Kept as a promise, because it may be returned again below: if it failed for a reason other
  // than "not found" and the second request fails too, the caller gets this first failure.
  const first = fetchOne('getDocumentByUUID', address);
  try {
    // Without `await` a rejection would skip the catch block, and the external id would not be
    // tried.
    return await first;
  } catch (error) {
    const other = getContentAddress('getDocumentByExternalId', { externalId: uuid });
    const second = fetchOne('getDocumentByUUID', other);
    // Only a failure of both requests with "not found" means that the document is gone.
    return isGone(error) ? second : second.catch(() => first);
  }
};

export const getDocumentBySophoraID = async (sophoraId: string): Promise<CDSDocument> =>
  fetchOne('getDocumentBySophoraID', getContentAddress('getDocumentsBySophoraId', { sophoraId }));

export const getDocumentsBySophoraIDs = async (
  sophoraIds: readonly string[],
  documentTypes: readonly string[] = [],
  start = 1,
  num = 10,
): Promise<CDSDocumentPage> =>
  fetchList(
    'getDocumentBySophoraIDs',
    getContentAddress(
      'getDocumentsBySophoraIds',
      { start, num },
      { sophoraId: sophoraIds, documentType: documentTypes },
    ),
  );

interface NumberedDocumentPage extends CDSDocumentPage {
  pageParam: number;
}

export const getDocumentsByUUIDs = async (
  uuids: readonly string[],
  pageParam: number,
): Promise<NumberedDocumentPage> => {
  if (uuids.length === 0) {
    throw new CustomError('At least on UUID is required to fetch articles (getArticles)');
  }
  // Asks for as many documents as there are ids, up to the service's limit: 3 ids give num 3, 60
  // ids give num 50.
  const address = getContentEndpointUrl({
    endpointName: 'getDocumentsByUuids',
    paramValues: { start: 1, num: Math.min(uuids.length, MAX_DOCUMENTS) },
    queryParamValues: { id: uuids },
  });
  // The page carries its own number, because `getNextPageParam` below works out the next one from
  // it.
  return { ...(await fetchList('getDocumentsByUUIDs', address)), pageParam };
};

const documentQuery = (uuid: string) => ({
  queryKey: ['DocumentsByUUIDQueryKey', uuid] as const,
  queryFn: () => getDocumentByUUID(uuid),
});

export const fetchDocumentByUUIDQuery = (uuid: string): Promise<CDSDocument> =>
  namingFailure('fetchDocumentByUUIDQuery', queryClient.fetchQuery(documentQuery(uuid)));

export type QueryOptions<Data> = Omit<
  UseQueryOptions<Data>,
  'queryKey' | 'queryFn' | 'placeholderData'
>;

/**
 * An empty id starts no request, whatever `options` say, because `enabled` is set after the
 * spread. So `options` can switch the query off, but not on without an id.
 */
export const useDocumentByUUIDQuery = (
  uuid = '',
  options?: QueryOptions<CDSDocument>,
): UseQueryResult<CDSDocument> =>
  useQuery({
    ...documentQuery(uuid),
    ...options,
    placeholderData: keepPreviousData,
    enabled: uuid !== '' && options?.enabled !== false,
  });

/** Loads documents by their ids, page by page. */
export const useDocumentsByUUIDsQuery = (
  uuids: readonly string[],
  { pageSize = 20, enabled = true }: { pageSize?: number; enabled?: boolean } = {},
): UseInfiniteQueryResult<InfiniteData<NumberedDocumentPage, number>> =>
  useInfiniteQuery({
    queryKey: ['DocumentsByUUIDQueryKey', uuids],
    // Pages count from 1: with 20 per page, page 2 takes the ids at indexes 20 to 39.
    queryFn: ({ pageParam }) =>
      getDocumentsByUUIDs(uuids.slice((pageParam - 1) * pageSize, pageParam * pageSize), pageParam),
    initialPageParam: 1,
    // With 45 ids and 20 per page, page 2 leads to page 3 (45 > 40), which is the last (45 > 60 is
    // false). Exactly 40 ids end after page 2.
    getNextPageParam: ({ pageParam = 1 }) =>
      uuids.length > pageParam * pageSize ? pageParam + 1 : undefined,
    placeholderData: keepPreviousData,
    enabled,
  });
