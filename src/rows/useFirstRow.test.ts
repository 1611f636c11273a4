/*
 * Runs the hook on a list that never has a row to show.
 */
import { act, renderHook } from '@testing-library/react';
import { useState } from 'react';
import { useFirstRow } from './useFirstRow';

test('the search for something to show ends, however long the list is', async () => {
  const { result } = renderHook(() => {
    const [loaded, setLoaded] = useState(15);
    // Steps of 15 reach exactly 300, where `loaded < MOST_LOADED` ends the search, long before
    // this cap of 3000.
    const fetchNextPage = async () => setLoaded((count) => Math.min(count + 15, 3000));
    const pages = { hasNextPage: true, isFetchingNextPage: false, isError: false, fetchNextPage };
    return { loaded, isSearching: useFirstRow(loaded, 0, pages) };
  });
  await act(async () => undefined);
  expect(result.current).toEqual({ loaded: 300, isSearching: false });
});
