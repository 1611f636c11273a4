import { bubbleError, voidPromise } from '@radio/toolkit';
import { useCallback, useEffect, useMemo, useRef } from 'react';
import { useDocumentsFromOverviewQuery } from '@/api/discover';
import { type CDSDocument, type OverviewSection } from '@/api/model';
import { getRowTeasers } from './rowRules';

const PAGE_SIZE = 2;
/** A row that comes into sight shows what the page knows; the page itself is kept fresh. */
const STALE_MS = 5 * 60_000;
/** With fewer teasers a row has nothing to scroll, and would never ask for more. */
const FEWEST_TEASERS = 2;

export type RowContent = {
  teasers: CDSDocument[];
  /** Nothing to show has arrived yet, but may still come. */
  isLoading: boolean;
  isFetching: boolean;
};

type RowDocuments = {
  content: RowContent;
  /** The row's list tells whether its end is near, and again with each movement there. */
  handleOnEndReached: (isNear: boolean) => void;
};

/** The documents of a row, two at a time: more of them as the listener comes closer to the end. */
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

  const latestFetch = useRef(fetchMore);
  useEffect(() => {
    latestFetch.current = fetchMore;
  }, [fetchMore]);

  const isEndNear = useRef(false);
  // Always the same function: a row isn't drawn anew only because it fetches.
  const handleOnEndReached = useCallback((isNear: boolean) => {
    isEndNear.current = isNear;
    if (isNear) voidPromise(latestFetch.current());
  }, []);

  const itemLength = teasers.length;
  useEffect(() => {
    // More teasers move the end away; the list tells when it is near again.
    isEndNear.current = false;
  }, [itemLength]);

  const lastPage = pages?.at(-1);
  const hasTooFew = useMemo(
    () =>
      lastPage !== undefined &&
      (teasers.length < FEWEST_TEASERS || getRowTeasers(row, [lastPage]).length === 0),
    [lastPage, row, teasers],
  );
  useEffect(() => {
    // A failed page waits for the listener or the connection: asking at once would go on forever.
    if (!isFetching && !isError && (hasTooFew || isEndNear.current)) voidPromise(fetchMore());
  }, [fetchMore, hasTooFew, isError, isFetching]);

  const isLoading = isPending || (teasers.length === 0 && hasNextPage && !isError);
  const content = useMemo(
    () => ({ teasers, isLoading, isFetching }),
    [isFetching, isLoading, teasers],
  );
  return { content, handleOnEndReached };
};
