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
import { failureOf } from './failures';
import type { CDSDocument, CDSDocumentPage } from './model';
import { queryClient } from './queryClient';
import { fetchWrapper } from './request';

const MOST_DOCUMENTS = 50;

const fetchAs = async <T>(operation: string, address: string): Promise<T> => {
  try {
    return (await fetchWrapper<T>(address)).data;
  } catch (error) {
    throw failureOf(operation, error);
  }
};

export const getDocumentByExternalId = async (externalId: string): Promise<CDSDocument> =>
  fetchAs('getDocumentByExternalId', getContentAddress('getDocumentByExternalId', { externalId }));

/** Links of other systems name a document by the id it has there. */
export const getDocumentByUUID = async (uuid: string): Promise<CDSDocument> => {
  const address = getContentAddress('getDocumentByUuid', { id: uuid });
  try {
    return (await fetchWrapper<CDSDocument>(address)).data;
  } catch {
    const second = getContentAddress('getDocumentByExternalId', { externalId: uuid });
    return fetchAs('getDocumentByUUID', second);
  }
};

export const getDocumentBySophoraID = async (sophoraId: string): Promise<CDSDocument> =>
  fetchAs('getDocumentBySophoraID', getContentAddress('getDocumentsBySophoraId', { sophoraId }));

export const getDocumentsBySophoraIDs = async (
  sophoraIds: readonly string[],
  documentTypes: readonly string[] = [],
  start = 1,
  num = 10,
): Promise<CDSDocumentPage> =>
  fetchAs(
    'getDocumentBySophoraIDs',
    getContentAddress(
      'getDocumentsBySophoraIds',
      { start, num },
      { sophoraId: sophoraIds, documentType: documentTypes },
    ),
  );

export interface NumberedDocumentPage extends CDSDocumentPage {
  pageParam: number;
}

export const getDocumentsByUUIDs = async (
  uuids: readonly string[],
  pageParam: number,
): Promise<NumberedDocumentPage> => {
  if (uuids.length === 0) {
    throw new CustomError('At least on UUID is required to fetch articles (getArticles)');
  }
  const address = getContentEndpointUrl({
    endpointName: 'getDocumentsByUuids',
    paramValues: { start: 1, num: Math.min(uuids.length, MOST_DOCUMENTS) },
    queryParamValues: { id: uuids },
  });
  const page = await fetchAs<CDSDocumentPage>('getDocumentsByUUIDs', address);
  return { ...page, pageParam };
};

const documentQuery = (uuid: string) => ({
  queryKey: ['DocumentsByUUIDQueryKey', uuid] as const,
  queryFn: () => getDocumentByUUID(uuid),
});

export const fetchDocumentByUUIDQuery = async (uuid: string): Promise<CDSDocument> => {
  try {
    return await queryClient.fetchQuery(documentQuery(uuid));
  } catch (error) {
    throw failureOf('fetchDocumentByUUIDQuery', error);
  }
};

export type QueryOptions<Data, Selected = Data> = Omit<
  UseQueryOptions<Data, Error, Selected>,
  'queryKey' | 'queryFn' | 'placeholderData'
>;

export const useDocumentByUUIDQuery = <Selected = CDSDocument>(
  uuid = '',
  options?: QueryOptions<CDSDocument, Selected>,
): UseQueryResult<Selected> =>
  useQuery<CDSDocument, Error, Selected>({
    ...documentQuery(uuid),
    ...options,
    placeholderData: keepPreviousData,
    enabled: uuid !== '' && options?.enabled !== false,
  });

/** Pages through a list of known documents: favourites, downloads. */
export const useDocumentsByUUIDsQuery = (
  uuids: readonly string[],
  { pageSize = 20, enabled = true }: { pageSize?: number; enabled?: boolean } = {},
): UseInfiniteQueryResult<InfiniteData<NumberedDocumentPage, number>> =>
  useInfiniteQuery({
    queryKey: ['DocumentsByUUIDQueryKey', uuids],
    queryFn: ({ pageParam }) =>
      getDocumentsByUUIDs(uuids.slice((pageParam - 1) * pageSize, pageParam * pageSize), pageParam),
    initialPageParam: 1,
    getNextPageParam: ({ pageParam = 1 }) =>
      uuids.length > pageParam * pageSize ? pageParam + 1 : undefined,
    placeholderData: keepPreviousData,
    enabled,
  });
