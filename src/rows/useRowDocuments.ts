import { bubbleError, voidPromise } from '@radio/toolkit';
import { useCallback, useEffect, useMemo, useRef } from 'react';
import { type CDSDocument, type OverviewSection } from '@/api/model';
import { useDocumentsFromOverviewQuery } from '@/api/sections';
import { useLatestRef } from '@/platform/shared/useLatestRef';
import { getRowTeasers } from './rowRules';

const PAGE_SIZE = 2;
/** Until then a row shows the documents that came with the page, which is refreshed itself. */
const STALE_MS = 5 * 60_000;
/** A row with fewer teasers can't be scrolled, so it would never load more. */
const FEWEST_TEASERS = 2;
/** After so many pages without a new teaser, no further one is loaded: there can be thousands. */
const MOST_IN_VAIN = 50;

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
};

/** The documents of a row, loaded two at a time as the listener scrolls towards the end. */
export const useRowDocuments = (row: OverviewSection): RowDocuments => {
  const query = useDocumentsFromOverviewQuery({
    pageSize: PAGE_SIZE,
    contentUrl: row.contentUrl || ' ',
    row,
    staleTime: STALE_MS,
  });
  const { data, isPending, isFetching, isError, hasNextPage, fetchNextPage } = query;
  const pages = data?.pages;
  const teasers = useMemo(() => getRowTeasers(row, pages ?? []), [row, pages]);

  const fetchMore = useCallback(async (): Promise<void> => {
    if (isFetching || !hasNextPage) return;
    try {
      await fetchNextPage({ cancelRefetch: false, throwOnError: true });
    } catch (error) {
      bubbleError(error instanceof Error ? error : String(error), {
        extra: { file: 'HorizontalList', location: 'handleOnEndReached', id: row.id },
      });
    }
  }, [fetchNextPage, hasNextPage, isFetching, row.id]);

  const latestFetch = useLatestRef(fetchMore);
  const isEndNear = useRef(false);
  // Always the same function, so that loading alone doesn't re-render the row.
  const handleOnEndReached = useCallback(
    (isNear: boolean) => {
      isEndNear.current = isNear;
      if (isNear) voidPromise(latestFetch.current());
    },
    [latestFetch],
  );

  const itemLength = teasers.length;
  useEffect(() => {
    // With more teasers the end is further away; the list reports when it is near again.
    isEndNear.current = false;
  }, [itemLength]);

  const isInVain = useMemo(() => {
    const before = pages?.slice(0, -MOST_IN_VAIN) ?? [];
    return before.length > 0 && getRowTeasers(row, before).length === itemLength;
  }, [itemLength, pages, row]);

  const lastPage = pages?.at(-1);
  const hasTooFew = useMemo(
    () =>
      lastPage !== undefined &&
      (teasers.length < FEWEST_TEASERS || getRowTeasers(row, [lastPage]).length === 0),
    [lastPage, row, teasers],
  );
  useEffect(() => {
    // A failed page isn't retried at once: it waits for the listener or the connection.
    const isSettled = isFetching || isError || isInVain;
    if (!isSettled && (hasTooFew || isEndNear.current)) voidPromise(fetchMore());
    // In a tab in the background, a page may be there before React has noticed that it was loading.
  }, [fetchMore, hasTooFew, isError, isFetching, isInVain, lastPage]);

  const isLoading = isPending || (itemLength === 0 && hasNextPage && !isError && !isInVain);
  const content = useMemo(
    () => ({ teasers, isLoading, isFetching }),
    [isFetching, isLoading, teasers],
  );
  return { content, handleOnEndReached };
};
