import {
  type InfiniteData,
  type QueryKey,
  useInfiniteQuery,
  type UseInfiniteQueryResult,
} from '@tanstack/react-query';
import { type PathValues } from './addresses';
import { getContentAddress } from './endpoints';
import { namingFailure } from './failures';
import { fetchPage } from './fetchDocument';
import { type RequestConfiguration } from './http';
import { joinPages } from './joinPages';
import { type CDSDocument, type CDSDocumentPage, CDSSortOrderEnum } from './model';
import { queryClient } from './queryClient';
import { type FilterQuery, formatFilterQuery } from './request';

const fetchList = async (
  operation: string,
  values: PathValues,
  params?: RequestConfiguration['params'],
): Promise<CDSDocumentPage> => {
  const address = getContentAddress(operation, values);
  const page = await namingFailure(operation, fetchPage(operation, address, params));
  return { ...page, data: page.data?.filter(({ uuid }) => uuid) };
};

export const getRelatedDocumentsById = (
  id: string,
  start = 1,
  num = 10,
): Promise<CDSDocumentPage> => fetchList('getRelatedDocumentsById', { id, start, num });

/** The episodes of a programme, by default sorted by their last change, newest first. */
export const getDocumentsBySendereihe = (
  id: string,
  start = 1,
  num = 10,
  sortOrder: CDSSortOrderEnum = CDSSortOrderEnum.DESC,
  sortField = 'modificationDate_dt',
  filter?: FilterQuery,
): Promise<CDSDocumentPage> =>
  fetchList(
    'getDocumentsBySendereihe',
    { id, start, num },
    { filterQueries: formatFilterQuery(filter), sortOrder, sortField },
  );

export const getDocumentsByQuery = (
  query: string,
  start = 1,
  num = 10,
  sortOrder: CDSSortOrderEnum = CDSSortOrderEnum.DESC,
  sortField?: string,
  filter?: FilterQuery,
): Promise<CDSDocumentPage> =>
  fetchList(
    'getDocumentsByQuery',
    { start, num },
    { query, filterQueries: formatFilterQuery(filter), sortOrder, sortField },
  );

const NO_DOCUMENTS: CDSDocument[] = [];

type Pages = InfiniteData<CDSDocumentPage, number>;

type PagedQuery = { state: { data?: { pages: readonly unknown[] }; status: string } };

/** Limits automatic refetching to short lists, because a refetch loads every page again. */
export const isFirstPageOnly = ({ state }: PagedQuery): boolean =>
  (state.data?.pages.length ?? 0) <= 1;

/** For the return of the connection, which may be what a failed list needs. */
export const isShortOrFailed = (query: PagedQuery): boolean =>
  isFirstPageOnly(query) || query.state.status === 'error';

const takeFirstPage = (data?: Pages): Pages | undefined =>
  data && { pages: data.pages.slice(0, 1), pageParams: data.pageParams.slice(0, 1) };

type PagedResult = Pick<UseInfiniteQueryResult, 'refetch' | 'fetchNextPage'>;

const getPages = (queryKey: QueryKey): readonly CDSDocumentPage[] =>
  queryClient.getQueryData<Pages>(queryKey)?.pages ?? [];

const hasNewDocuments = (pages: readonly CDSDocumentPage[]): boolean =>
  joinPages({ pages }).length > joinPages({ pages: pages.slice(0, -1) }).length;

/** Waits for a running refresh: the request for another page would cancel it, or not be sent. */
export const fetchMore = async (queryKey: QueryKey, query: PagedResult): Promise<void> => {
  const { fetchStatus, fetchMeta } = queryClient.getQueryState(queryKey) ?? {};
  const isRefreshing = fetchStatus === 'fetching' && !fetchMeta?.fetchMore;
  if (isRefreshing) await query.refetch({ cancelRefetch: false });
  // New documents may have moved the known ones down by whole pages. A list that doesn't grow
  // wouldn't ask again, so the pages that only repeat them are skipped.
  const known = getPages(queryKey).length;
  for (let count = known; count <= 2 * known; count += 1) {
    const { hasNextPage } = await query.fetchNextPage({ cancelRefetch: false });
    const pages = getPages(queryKey);
    if (pages.length <= count || !hasNextPage || hasNewDocuments(pages)) return;
  }
};

/** The pages of a list as one list, and what a screen needs to fetch more. */
const useDocumentList = (
  queryKey: readonly unknown[],
  getPage: (start: number) => Promise<CDSDocumentPage>,
  enabled: boolean,
) => {
  const query = useInfiniteQuery({
    queryKey,
    queryFn: ({ pageParam }) => getPage(pageParam),
    initialPageParam: 1,
    // An empty page ends the list, or the search for the next document could go on forever.
    getNextPageParam: ({ data, moreLink }, _pages, start) => {
      const next = data?.length ? moreLink?.variables?.start : undefined;
      return next !== undefined && next > start ? next : undefined;
    },
    select: joinPages,
    refetchOnWindowFocus: isFirstPageOnly,
    refetchOnReconnect: isShortOrFailed,
    enabled,
  });
  /** Not for a list that isn't wanted: without an id, the service answers with any documents. */
  const refetch = async (): Promise<void> => {
    if (enabled) await query.refetch();
  };
  return {
    data: query.data ?? NO_DOCUMENTS,
    isError: query.isError,
    errorUpdateCount: query.errorUpdateCount,
    isLoading: query.isLoading,
    isSuccess: query.isSuccess,
    isFetchingNextPage: query.isFetchingNextPage,
    hasNextPage: query.hasNextPage,
    fetchNextPage: () => fetchMore(queryKey, query),
    refetch,
    /** Reloads the first page and drops the others. */
    refresh: (): Promise<void> => {
      queryClient.setQueryData(queryKey, takeFirstPage);
      return refetch();
    },
  };
};

export type DocumentList = ReturnType<typeof useDocumentList>;

interface ListOptions {
  enabled?: boolean;
  filterQuery?: FilterQuery;
}

export const useRelatedDocumentsByIdQuery = (
  uuid = '',
  { enabled = true }: Pick<ListOptions, 'enabled'> = {},
): DocumentList =>
  useDocumentList(
    ['RelatedDocumentsByIdQueryKey', uuid],
    (start) => getRelatedDocumentsById(uuid, start),
    enabled && uuid !== '',
  );

const SERIES_KEY = 'DocumentsBySendereiheQueryKey';
const SEARCH_KEY = 'DocumentsByQueryQueryKey';

/** Reloads the visible lists after a new episode; both kinds of list can contain episodes. */
export const invalidateEpisodes = async (): Promise<void> => {
  await Promise.all(
    [SERIES_KEY, SEARCH_KEY].map((key) => queryClient.invalidateQueries({ queryKey: [key] })),
  );
};

export const useDocumentsBySendereiheQuery = (
  uuid = '',
  { enabled = true, filterQuery }: ListOptions = {},
): DocumentList =>
  useDocumentList(
    [SERIES_KEY, uuid, filterQuery],
    (start) =>
      getDocumentsBySendereihe(uuid, start, 10, 'desc', 'modificationDate_dt', filterQuery),
    enabled && uuid !== '',
  );

export const useDocumentsByQueryQuery = (
  query = '',
  { enabled = true, filterQuery }: ListOptions = {},
): DocumentList =>
  useDocumentList(
    [SEARCH_KEY, query, filterQuery],
    (start) => getDocumentsByQuery(query, start, 10, 'desc', undefined, filterQuery),
    enabled && query !== '',
  );
