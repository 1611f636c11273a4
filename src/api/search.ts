/*
 * Searches the content service page by page and offers the pages loaded so far as one list.
 * `getSearchResult` loads a single page and notes in it the search, page number and page size that
 * it was asked for. `useSearchQuery` keeps such pages in an infinite query and works out from the
 * last one whether another follows. While a new search loads, the pages of the previous one stay
 * in place, so the search named in the first page can differ from the current one. An empty search
 * is answered without a request.
 */
import { type InfiniteData, keepPreviousData, useInfiniteQuery } from '@tanstack/react-query';
import { getBackendStation } from '@/config/getters';
import { getContentEndpointUrl } from './endpoints';
import { namingFailure } from './failures';
import { fetchPage } from './fetchDocument';
import { joinPages } from './joinPages';
import { fetchMore, isFirstPageOnly, isShortOrFailed } from './lists';
import type { CDSDocument, CDSDocumentPage } from './model';

/** Limits a search to documents with this value in this field of the index. */
export interface SearchFacetFilter {
  key: string;
  value: string;
}

interface SearchRequest {
  searchQuery?: string;
  filterQueries?: string;
  /**
   * Counts from 1, like the positions of the service.
   */
  pageParam?: number;
  pageSize?: number;
}

export interface SearchResultPage extends Pick<
  CDSDocumentPage,
  'facet' | 'featuredLinks' | 'spellCheckSuggestions'
> {
  /**
   * Unlike in `CDSDocumentPage`, the list and the number are required here, because the paging
   * rule calculates with both.
   */
  data: CDSDocument[];
  numFound: number;
  searchQuery: string;
  filterQueries?: string;
  pageParam: number;
  pageSize: number;
}

/**
 * Two filters become `a:"1"&b:"2"`. Without filters the joined text is empty and turns into
 * `undefined`, which means no filter.
 */
export const formatFacetFilters = (filters: readonly SearchFacetFilter[]): string | undefined =>
  filters.map(({ key, value }) => `${key}:"${value}"`).join('&') || undefined;

const NOTHING: SearchResultPage = {
  data: [],
  numFound: 0,
  searchQuery: '',
  pageParam: 1,
  pageSize: 10,
};

export const getSearchResult = async ({
  searchQuery = '',
  filterQueries,
  pageParam = 1,
  pageSize = 10,
}: SearchRequest): Promise<SearchResultPage> => {
  if (!searchQuery) return { ...NOTHING, pageParam, pageSize };
  // The service wants the position of the first document, not a page number: page 3 with 15
  // documents each starts at 1 + 2 * 15 = 31.
  const address = getContentEndpointUrl({
    endpointName: 'searchDocuments',
    paramValues: { start: 1 + (pageParam - 1) * pageSize, num: pageSize },
    queryParamValues: { app: getBackendStation(), q: searchQuery, filterQueries },
  });
  const { data, numFound, facet, featuredLinks, spellCheckSuggestions } = await namingFailure(
    'getSearchResult',
    fetchPage('getSearchResult', address),
  );
  return {
    data: data ?? [],
    numFound: numFound || 0,
    searchQuery,
    filterQueries,
    pageParam,
    pageSize,
    facet,
    featuredLinks,
    spellCheckSuggestions,
  };
};

type SearchPages = InfiniteData<SearchResultPage, number>;

/**
 * Has the shape of a loaded query with one empty page. Its `numFound` of 0 also means that no next
 * page is offered.
 */
const NO_SEARCH: SearchPages = { pages: [NOTHING], pageParams: [1] };

/**
 * Stays outside the hook, so that `select` gets the same function at each render and runs again
 * only when the pages change.
 */
const describe = (data: SearchPages) => ({
  ...data,
  resultEntries: joinPages(data),
  first: data.pages[0] ?? NOTHING,
});

/**
 * Built once, so that a component without data gets the same empty list at each render.
 */
const NO_DATA = describe(NO_SEARCH);

/** The result of a search, with all pages loaded so far. */
export const useSearchQuery = ({
  pageSize = 10,
  searchQuery = '',
  filterQueries,
  enabled = true,
}: Omit<SearchRequest, 'pageParam'> & { enabled?: boolean }) => {
  // The page size belongs to the key: pages of different sizes cover different positions and can't
  // be joined to one list.
  const queryKey = ['searchQueryKey', searchQuery, filterQueries, pageSize];
  // With 31 results and pages of 15, page 2 covers 30 and leads to page 3; page 3 would reach 45,
  // so the list ends there.
  const query = useInfiniteQuery({
    queryKey,
    queryFn: ({ pageParam }) =>
      getSearchResult({ searchQuery, filterQueries, pageParam, pageSize }),
    initialPageParam: 1,
    // An empty page ends the list, or a wrong number would cause hundreds of requests.
    getNextPageParam: ({ data, numFound, ...last }) =>
      data.length > 0 && last.pageParam * last.pageSize < numFound ? last.pageParam + 1 : undefined,
    // An empty search must not show the previous search's results.
    initialData: () => (searchQuery ? undefined : NO_SEARCH),
    placeholderData: keepPreviousData,
    select: describe,
    staleTime: 180_000,
    refetchOnWindowFocus: isFirstPageOnly,
    refetchOnReconnect: isShortOrFailed,
    enabled,
  });
  // There is no data while a first search loads with nothing earlier to show, or after it has
  // failed. The empty result then spares callers a check.
  const { first, resultEntries } = query.data ?? NO_DATA;
  return {
    data: query.data,
    error: query.error,
    isError: query.isError,
    isSuccess: query.isSuccess,
    isFetching: query.isFetching,
    isFetchingNextPage: query.isFetchingNextPage,
    /** True while the previous search's results are still shown. */
    isPlaceholderData: query.isPlaceholderData,
    hasNextPage: query.hasNextPage,
    fetchNextPage: () => fetchMore(queryKey, query),
    refetch: query.refetch,
    resultEntries,
    /** The first page, which also names the search that the results belong to. */
    answered: first,
    numFound: first.numFound,
    facet: first.facet,
    featuredLinks: first.featuredLinks,
    spellCheckSuggestions: first.spellCheckSuggestions,
  };
};
