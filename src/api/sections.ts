import { CustomError } from '@radio/toolkit';
import {
  type InfiniteData,
  keepPreviousData,
  useInfiniteQuery,
  type UseInfiniteQueryResult,
} from '@tanstack/react-query';
import { isNGEnabled } from '@/config/getters';
import { fetchPage } from './fetchDocument';
import { isGone } from './isGone';
import {
  type CDSDocument,
  CDSMediaTypeEnum,
  CDSServiceEnum,
  type CuratedDocumentsPage,
  type OverviewSection,
} from './model';
import { queryClient } from './queryClient';
import { getPageAddress, getSectionId } from './sectionAddress';

const KEY = 'documentsFromOverviewQueryKey';

export const getIdFromUrl = (address: string): string => getSectionId(address, isNGEnabled());

export const isFootball = (document?: CDSDocument): document is CDSDocument =>
  document?.mediaType === CDSMediaTypeEnum.Include && document.service === CDSServiceEnum.Netcast;

/** Puts all football leagues of a page into one teaser. */
const wrapFootball = (documents: CDSDocument[]): CDSDocument[] => {
  const [first] = documents;
  return isFootball(first)
    ? [{ mediaType: first.mediaType, service: first.service, uuid: first.uuid, data: documents }]
    : documents;
};

export const getCuratedDocuments = async ({
  pageSize,
  pageParam = 1,
  contentUrl,
}: {
  pageSize: number;
  pageParam?: number;
  contentUrl?: string;
}): Promise<CuratedDocumentsPage> => {
  if (!contentUrl) {
    throw new Error('No URL found');
  }
  const address = getPageAddress(contentUrl, pageParam, pageSize, isNGEnabled());
  const page = await fetchPage('getCuratedDocuments', address);
  const { data: found = [], numFound = 0 } = page;
  const documents = found.filter(({ mediaType }) => mediaType !== CDSMediaTypeEnum.SendungDoc);
  return {
    data: wrapFootball(documents),
    // An empty page is the last one, even if the service counts more documents than it delivers.
    numberOfPages: found.length > 0 ? Math.ceil(numFound / pageSize) : 0,
    pageParam,
    moreLink: page.moreLink?.moreUrl ?? '',
  };
};

/** A row's first page may be larger than the next ones, so each page stores its own size. */
interface PagePlace {
  page: number;
  size: number;
}

type SectionPages = InfiniteData<CuratedDocumentsPage, PagePlace>;

/** The key contains the whole address, because two rows may differ only in their query. */
const getSectionKey = (pageSize: number, firstPage: number, contentUrl: string) =>
  [KEY, pageSize, firstPage, getIdFromUrl(contentUrl), contentUrl] as const;

const sectionQuery = (pageSize: number, firstPage: number, contentUrl: string) => ({
  queryKey: getSectionKey(pageSize, firstPage, contentUrl),
  queryFn: ({ pageParam: { page, size } }: { pageParam: PagePlace }) =>
    getCuratedDocuments({ contentUrl, pageSize: size, pageParam: page }),
  initialPageParam: { page: firstPage, size: pageSize },
  getNextPageParam: (
    last: CuratedDocumentsPage,
    _pages: unknown,
    { size }: PagePlace,
  ): PagePlace | undefined =>
    last.numberOfPages > last.pageParam
      ? // If the page sizes don't match, a document may be repeated, but none is skipped.
        { page: Math.floor((last.pageParam * size) / pageSize) + 1, size: pageSize }
      : undefined,
  staleTime: 10_000,
});

/** The documents that the discover page has already fetched for a row, with their age. */
const getKnownPages = (row: OverviewSection, contentUrl: string) => ({
  initialData: (): SectionPages | undefined => {
    const { documents, pageSize, pageParam, numberOfPages, moreLink = '' } = row;
    if (!pageSize || documents.length === 0) return undefined;
    if (isFootball(documents[0]) && numberOfPages > pageParam) return undefined;
    return {
      pages: [{ data: documents, pageParam, numberOfPages, moreLink }],
      pageParams: [{ page: 1, size: pageSize }],
    };
  },
  initialDataUpdatedAt: (): number =>
    queryClient.getQueryState(getSectionKey(row.pageSize ?? 0, 1, contentUrl))?.dataUpdatedAt ?? 0,
});

/** All leagues share one teaser, so they must come with one page. */
const LEAGUES_PAGE_SIZE = 50;

const RETURN_MS = 30_000;

/** Football refreshes itself, but not after an empty answer, which takes it off the page. */
const getReturnInterval = (pages?: SectionPages): number | false =>
  pages?.pages.every(({ data }) => data.length === 0) ? RETURN_MS : false;

interface SectionOptions {
  pageParam?: number;
  pageSize?: number;
  contentUrl?: string;
  /** A row whose first documents are already loaded; the list shows them at once. */
  row?: OverviewSection;
  staleTime?: number;
}

export const useDocumentsFromOverviewQuery = ({
  pageParam = 1,
  pageSize = 5,
  contentUrl = '',
  row,
  staleTime,
}: SectionOptions): UseInfiniteQueryResult<SectionPages> => {
  const hasLeagues = isFootball(row?.documents[0]);
  const query = sectionQuery(hasLeagues ? LEAGUES_PAGE_SIZE : pageSize, pageParam, contentUrl);
  return useInfiniteQuery({
    ...query,
    ...(row ? getKnownPages(row, contentUrl) : null),
    staleTime: staleTime ?? query.staleTime,
    placeholderData: keepPreviousData,
    refetchInterval: hasLeagues ? ({ state }) => getReturnInterval(state.data) : false,
  });
};

export const fetchDocumentsFromOverviewQuery = async (
  pageSize: number,
  firstPage = 1,
  contentUrl = '',
): Promise<SectionPages> => {
  try {
    return await queryClient.fetchInfiniteQuery(sectionQuery(pageSize, firstPage, contentUrl));
  } catch (error) {
    throw new CustomError(error, {
      message: '--- error fetchDocmumentsFromOverviewQuery',
      extra: { isGone: isGone(error) },
    });
  }
};

/** Reloads the visible rows that contain a document. */
export const refetchRowsWith = (uuid: string): Promise<void> =>
  queryClient.refetchQueries(
    {
      queryKey: [KEY],
      type: 'active',
      predicate: ({ state }) =>
        (state.data as SectionPages | undefined)?.pages.some(({ data }) =>
          data.some((document) => document.uuid === uuid),
        ) ?? false,
    },
    { cancelRefetch: false },
  );

export const invalidateDocumentsFromOverviewQuery = (): Promise<void> =>
  queryClient.invalidateQueries({ queryKey: [KEY] });
