import { CustomError } from '@radio/toolkit';
import {
  type InfiniteData,
  keepPreviousData,
  useInfiniteQuery,
  type UseInfiniteQueryResult,
} from '@tanstack/react-query';
import { isNGEnabled } from '@/config/getters';
import { cleanDocuments } from './cleanDocuments';
import {
  type CDSDocument,
  type CDSDocumentPage,
  CDSMediaTypeEnum,
  CDSServiceEnum,
  type CuratedDocumentsPage,
} from './model';
import { queryClient } from './queryClient';
import { fetchWrapper } from './request';
import { getPageAddress, getSectionId } from './sectionAddress';

const KEY = 'documentsFromOverviewQueryKey';

export const getIdFromUrl = (address: string): string => getSectionId(address, isNGEnabled());

/** The football leagues of a page are one teaser that holds them all. */
const wrapFootball = (documents: CDSDocument[]): CDSDocument[] => {
  const first = documents[0];
  return first?.mediaType === CDSMediaTypeEnum.Include && first.service === CDSServiceEnum.Netcast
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
  const { data: page } = await fetchWrapper<CDSDocumentPage>(address);
  const documents = cleanDocuments(page.data).filter(
    ({ mediaType }) => mediaType !== CDSMediaTypeEnum.SendungDoc,
  );
  return {
    data: wrapFootball(documents),
    numberOfPages: Math.ceil((page.numFound ?? 0) / pageSize),
    pageParam,
    moreLink: page.moreLink?.moreUrl ?? '',
  };
};

/** The address belongs to the key: rows may differ in nothing but their query. */
const sectionQuery = (pageSize: number, firstPage: number, contentUrl: string) => ({
  queryKey: [KEY, pageSize, firstPage, getIdFromUrl(contentUrl), contentUrl] as const,
  queryFn: ({ pageParam }: { pageParam: number }) =>
    getCuratedDocuments({ contentUrl, pageSize, pageParam }),
  initialPageParam: firstPage,
  getNextPageParam: (last: CuratedDocumentsPage) =>
    last.numberOfPages > last.pageParam ? last.pageParam + 1 : undefined,
  staleTime: 10_000,
});

export const useDocumentsFromOverviewQuery = ({
  pageParam = 1,
  pageSize = 5,
  contentUrl = '',
}: {
  pageParam?: number;
  pageSize?: number;
  contentUrl?: string;
}): UseInfiniteQueryResult<InfiniteData<CuratedDocumentsPage, number>> =>
  useInfiniteQuery({
    ...sectionQuery(pageSize, pageParam, contentUrl),
    placeholderData: keepPreviousData,
  });

export const fetchDocumentsFromOverviewQuery = async (
  pageSize: number,
  firstPage = 1,
  contentUrl = '',
): Promise<InfiniteData<CuratedDocumentsPage, number>> => {
  try {
    return await queryClient.fetchInfiniteQuery(sectionQuery(pageSize, firstPage, contentUrl));
  } catch (error) {
    throw new CustomError(error instanceof Error ? error : String(error), {
      message: '--- error fetchDocmumentsFromOverviewQuery',
    });
  }
};

export const invalidateDocumentsFromOverviewQuery = (): Promise<void> =>
  queryClient.invalidateQueries({ queryKey: [KEY] });
