import { voidPromise } from '@radio/toolkit';
import { useEffect } from 'react';
import { type ListPages } from './ListNotice';

/** Further documents are hardly worth the requests: a broad search can find thousands. */
const MOST_LOADED = 300;

/**
 * Loads further pages until there is something to show, because a list without rows never asks for
 * more. Returns true while it searches.
 */
export const useFirstRow = (loaded: number, shown: number, pages: ListPages): boolean => {
  const { hasNextPage, isError, isFetchingNextPage, fetchNextPage } = pages;
  const isSearching = loaded > 0 && loaded < MOST_LOADED && shown === 0 && hasNextPage && !isError;
  useEffect(() => {
    if (isSearching && !isFetchingNextPage) voidPromise(fetchNextPage());
  }, [isSearching, isFetchingNextPage, loaded, fetchNextPage]);
  return isSearching;
};
