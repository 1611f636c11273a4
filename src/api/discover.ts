import { CustomError, handleData, handleError } from '@radio/toolkit';
import { keepPreviousData, useQuery, type UseQueryResult } from '@tanstack/react-query';
import { getBackendStation, isNGEnabled } from '@/config/getters';
import type { QueryOptions } from './documents';
import { getContentAddress } from './endpoints';
import { fetchDocument } from './fetchDocument';
import {
  CDSMediaTypeEnum,
  type DiscoverPage,
  type OverviewDocument,
  type OverviewEntry,
  type OverviewSection,
} from './model';
import { queryClient } from './queryClient';
import { FIRST_PAGE_SIZE } from './sectionAddress';
import { fetchDocumentsFromOverviewQuery, invalidateDocumentsFromOverviewQuery } from './sections';

const KEY = 'discoverQueryKey';

/** Stands for the address of the app's first page, which the configuration can change. */
const DISCOVER = 'Discover';

const getPageKey = (address?: string) => [KEY, address || DISCOVER] as const;

const discoverAddress = (): string =>
  isNGEnabled()
    ? getContentAddress('getDiscoverNG', {})
    : getContentAddress('getDiscover', { station: getBackendStation() }, {});

interface FetchedSection {
  section: OverviewSection;
  failure?: unknown;
}

const fetchSection = async (
  { contentUrl: legacyUrl, apiUrl, ...entry }: OverviewEntry,
  pageSize: number,
  known: readonly OverviewSection[],
): Promise<FetchedSection> => {
  const contentUrl = !isNGEnabled() && legacyUrl ? legacyUrl : apiUrl;
  const empty = { ...entry, contentUrl, pageSize, documents: [], pageParam: 0, numberOfPages: 0 };
  if (!contentUrl) {
    return { section: empty };
  }
  try {
    const { pages } = await fetchDocumentsFromOverviewQuery(pageSize, 1, contentUrl);
    const [page] = pages;
    return { section: page ? { ...empty, ...page, documents: page.data } : empty };
  } catch (failure) {
    return { section: known.find((row) => row.contentUrl === contentUrl) ?? empty, failure };
  }
};

/**
 * Rows that fail to load keep their documents from `known`, or are missing; throws only if all of
 * them fail.
 */
export const getMappedData = async (
  overview: OverviewDocument,
  pageSize: number,
  known: readonly OverviewSection[] = [],
): Promise<Pick<DiscoverPage, 'items' | 'isIncomplete'>> => {
  if (!overview.data) {
    throw new Error('No data for getDiscover');
  }
  const fetched = await Promise.all(
    overview.data.map((entry) => fetchSection(entry, pageSize, known)),
  );
  const asked = fetched.filter(({ section }) => section.contentUrl);
  const failed = fetched.filter(({ failure }) => failure !== undefined);
  const [first] = failed;
  if (first && failed.length === asked.length) throw first.failure;
  return {
    items: fetched.map(({ section }) => section).filter(({ documents }) => documents.length > 0),
    isIncomplete: failed.some(
      ({ section, failure }) =>
        section.documents.length === 0 && failure instanceof CustomError && !failure.extra?.isGone,
    ),
  };
};

export const getDiscover = async (
  pageSize = FIRST_PAGE_SIZE,
  address?: string,
): Promise<DiscoverPage> => {
  // The entries of an overview are its rows.
  const overview: OverviewDocument = await fetchDocument(
    'getDiscover',
    address || discoverAddress(),
  );
  // Without a type, the rows below show what it is.
  if (overview.mediaType && overview.mediaType !== CDSMediaTypeEnum.Uebersicht) {
    throw new Error(`Wrong mediaType for getDiscover: ${overview.mediaType}`);
  }
  const known = queryClient.getQueryData<DiscoverPage>(getPageKey(address))?.items;
  return { ...(await getMappedData(overview, pageSize, known)), title: overview.title };
};

const discoverQuery = (pageSize: number, address?: string) => ({
  queryKey: getPageKey(address),
  queryFn: () => getDiscover(pageSize, address),
});

/** Without an address it shows the page that start-up fetched, and reloads only on request. */
export const useDiscoverQuery = (
  pageSize = FIRST_PAGE_SIZE,
  address?: string,
  options?: QueryOptions<DiscoverPage>,
): UseQueryResult<DiscoverPage> =>
  useQuery({
    ...discoverQuery(pageSize, address),
    ...options,
    placeholderData: keepPreviousData,
    enabled: Boolean(address),
    refetchOnReconnect: true,
  });

const askForPage = (pageSize: number): Promise<DiscoverPage> =>
  queryClient.fetchQuery(discoverQuery(pageSize));

let ahead: { address: string; page: Promise<DiscoverPage> } | undefined;

/** Fetches the page while the configuration still loads, because its address seldom changes. */
export const prefetchDiscover = (): void => {
  ahead = { address: discoverAddress(), page: askForPage(FIRST_PAGE_SIZE) };
  // The caller of `takeAhead` handles the failure.
  ahead.page.catch(() => undefined);
};

/** Returns the prefetched page once, even if it failed, so that the next call fetches again. */
const takeAhead = (): Promise<DiscoverPage> | undefined => {
  const taken = ahead;
  ahead = undefined;
  if (!taken || taken.address === discoverAddress()) return taken?.page;
  queryClient.removeQueries({ queryKey: discoverQuery(FIRST_PAGE_SIZE).queryKey });
  return undefined;
};

export const fetchDiscoverQuery = async ({ pageSize = FIRST_PAGE_SIZE } = {}): Promise<
  DiscoverPage | undefined
> => {
  try {
    return await (takeAhead() ?? askForPage(pageSize));
  } catch (error) {
    handleError(error, { extra: { location: 'fetchDiscoverQuery' } });
    return undefined;
  }
};

export const invalidateDiscoverQuery = (key = DISCOVER): Promise<void> =>
  queryClient.invalidateQueries({ queryKey: [KEY, key] });

/** Asks again for what the start didn't get, but not for the rows that it has just fetched. */
export const completeDiscover = async (): Promise<void> => {
  await invalidateDiscoverQuery();
  await fetchDiscoverQuery();
};

export const updateDiscover = async (): Promise<void> => {
  try {
    await invalidateDiscoverQuery();
    await invalidateDocumentsFromOverviewQuery();
  } catch (error) {
    handleError(error, handleData(error, { topic: 'dataService:updateDiscover' }));
  }
};
