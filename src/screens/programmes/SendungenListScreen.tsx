/*
 * Loads the station's programmes and hands them to a list, with a loading notice at first and a
 * way to retry.
 */
import { handleData, handleError, voidPromise } from '@radio/toolkit';
import { useEffect } from 'react';
import { useCollectionsQuery, invalidateSubscribedCollectionsQuery } from '@/api/collections';
import { Page } from '@/components/layout/Page';
import { EmptyRoomLoading } from '@/components/notices/EmptyRoom';
import { PodcastList } from '@/rows/PodcastList';
import { goBack } from '@/signals/navigation';

/** All programmes of the station. */
export const SendungenListScreen = () => {
  // `isLoading` covers the first load without data, `isFetching` each later request too, so the
  // refresh indicator also shows for those.
  const { data, error, isFetching, isLoading, refetch } = useCollectionsQuery();
  useEffect(() => {
    // Runs when the error changes, so renders in between don't report it again.
    if (error) handleError(error, handleData(error, { topic: 'SendungListScreen:fetchData' }));
  }, [error]);
  return (
    <Page onAccessibilityEscape={goBack}>
      <PodcastList
        data={data}
        state={{
          emptyRoom: isLoading ? <EmptyRoomLoading /> : undefined,
          // Every station has programmes, so an empty list means a failure.
          hasFailed: true,
          onRetry: () => voidPromise(refetch()),
        }}
        onRefresh={invalidateSubscribedCollectionsQuery}
        isRefreshing={isFetching}
      />
    </Page>
  );
};
