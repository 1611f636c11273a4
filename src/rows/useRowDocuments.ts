import { bubbleError, voidPromise } from '@radio/toolkit';
import { useCallback, useEffect, useMemo, useRef } from 'react';
import { type CDSDocument, type OverviewSection } from '@/api/model';
import { isFootball, type SectionPages, useDocumentsFromOverviewQuery } from '@/api/sections';
import { useLatestRef } from '@/platform/shared/useLatestRef';
import { getRowTeasers } from './rowRules';

const PAGE_SIZE = 2;
/** Rows leave the page and return while the listener scrolls. */
const STALE_MS = 5 * 60_000;
/** A row with fewer teasers can't be scrolled, so it would never load more. */
const FEWEST_TEASERS = 2;

export type RowContent = {
  teasers: CDSDocument[];
  /** There is nothing to show yet, but documents are still loading. */
  isLoading: boolean;
  isFetching: boolean;
};

type RowDocuments = {
  content: RowContent;
  /** Called with true when the end of the row is near, and again with each movement there. */
  handleOnEndReached: (isNear: boolean) => void;
  /** Called with the position of the last visible teaser. */
  handleSeen: (position: number) => void;
};

/** All leagues share one teaser, which would grow if the page came with only some of them. */
const getKnownDocuments = ({ documents, numberOfPages, pageParam }: OverviewSection) =>
  isFootball(documents[0]) && numberOfPages > pageParam ? [] : documents;

/**
 * What the row has loaded itself, followed by the documents that came with the page, so that the
 * listener needn't wait for each step.
 */
const readRow = (row: OverviewSection, pages: SectionPages['pages']) => {
  const last = pages.at(-1);
  const own = getRowTeasers(row, pages);
  const isComplete = last !== undefined && last.numberOfPages <= last.pageParam;
  const teasers = isComplete
    ? own
    : getRowTeasers(row, [...pages, { data: getKnownDocuments(row) }]);
  return {
    teasers,
    ownCount: own.length,
    hasBegun: last !== undefined,
    hasTooFew:
      last !== undefined &&
      (own.length < FEWEST_TEASERS || getRowTeasers(row, [last]).length === 0),
  };
};

/** The documents of a row, loaded two at a time as the listener scrolls towards the end. */
export const useRowDocuments = (row: OverviewSection): RowDocuments => {
  const query = useDocumentsFromOverviewQuery({
    pageSize: PAGE_SIZE,
    contentUrl: row.contentUrl || ' ',
    row,
    staleTime: STALE_MS,
    select: useCallback(({ pages }: SectionPages) => readRow(row, pages), [row]),
  });
  const { data = readRow(row, []), isFetching, isError, hasNextPage, fetchNextPage } = query;
  const { teasers, ownCount, hasBegun, hasTooFew } = data;

  /** The number of teasers that the listener needs loaded. */
  const wanted = useRef(0);
  const fetchWanted = useCallback(async (): Promise<void> => {
    if (isFetching || !hasNextPage || !(hasTooFew || ownCount < wanted.current)) return;
    try {
      await fetchNextPage({ cancelRefetch: false, throwOnError: true });
    } catch (error) {
      bubbleError(error instanceof Error ? error : String(error), {
        extra: { file: 'HorizontalList', location: 'handleOnEndReached', id: row.id },
      });
    }
  }, [fetchNextPage, hasNextPage, hasTooFew, isFetching, ownCount, row.id]);

  const latestFetch = useLatestRef(fetchWanted);
  // Always the same functions, so that loading alone doesn't re-render the row.
  const handleOnEndReached = useCallback(
    (isNear: boolean) => {
      wanted.current = isNear ? Infinity : 0;
      voidPromise(latestFetch.current());
    },
    [latestFetch],
  );
  const handleSeen = useCallback(
    (position: number) => {
      wanted.current = Math.max(wanted.current, position + FEWEST_TEASERS);
      voidPromise(latestFetch.current());
    },
    [latestFetch],
  );

  const itemLength = teasers.length;
  useEffect(() => {
    // With more teasers the end is further away; the list reports when it is near again.
    wanted.current = 0;
  }, [itemLength]);

  useEffect(() => {
    // A failed page isn't retried at once: it waits for the listener or the connection.
    if (!isError) voidPromise(fetchWanted());
  }, [fetchWanted, isError]);

  const isLoading = teasers.length === 0 && !isError && (!hasBegun || hasNextPage);
  const isWaiting = isFetching && ownCount === itemLength;
  const content = useMemo(
    () => ({ teasers, isLoading, isFetching: isWaiting }),
    [isLoading, isWaiting, teasers],
  );
  return { content, handleOnEndReached, handleSeen };
};
