/*
 * Lists the followed programmes and refreshes them on a pull, on a retry, or shortly after a
 * notification has opened the page. The hook useProgrammes joins the query with the subscriptions
 * known to the store, reports errors and offers one refresh for all three cases. The screen turns
 * this into the state of the list, and shares one way to the full list of programmes between the
 * footer and the empty room.
 */
import { useRoute } from '@react-navigation/native';
import { handleData, handleError, voidPromise } from '@radio/toolkit';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { invalidateSubscribedCollectionsQuery } from '@/api/collections';
import { CtaButton } from '@/components/controls/CtaButton';
import { Page } from '@/components/layout/Page';
import { selectFavoritesScreenTextsV2 } from '@/config/screenSelectors';
import { useSubscribedCollectionsQuery } from '@/library/subscribedCollections';
import { PodcastList } from '@/rows/PodcastList';
import { goBack } from '@/signals/navigation';
import { type SideMenuStackParams } from '@/signals/routes';
import { useAppSelector } from '@/store/hooks';
import { getAllFavoriteSendungUuids } from '@/store/slices/favoritesSlice';
import { useDetailNavigation } from '@/teasers/actions/useDetailNavigation';
import { EmptySendungenFavV2 } from './EmptySendungenFavV2';

/**
 * After a notification about new episodes the page is shown first, and refreshed after this time.
 */
const UPDATE_DELAY_MS = 1000;

/**
 * The subscriptions in the store tell whether the list can have rows at all, before the query has
 * answered.
 */
const useProgrammes = () => {
  const { data, error, isError, isLoading, refetch } = useSubscribedCollectionsQuery();
  const hasSubscriptions = useAppSelector(getAllFavoriteSendungUuids).length > 0;
  const [isPulled, setPulled] = useState(false);

  // Depends on the error itself, so one failure is reported once and not again with each render.
  useEffect(() => {
    if (!error) return;
    const own = { extra: { file: 'SendungenFavScreen', location: 'fetchData' } };
    handleError(error, handleData(error, own));
  }, [error]);

  // Marks the cached answer as outdated, then waits for a new one. With cancelRefetch set to
  // false, a request that is already running is joined and not started over. The flag isPulled
  // spans the whole wait, also when the refresh came from the timer or the retry button.
  const refresh = useCallback(async (): Promise<void> => {
    setPulled(true);
    invalidateSubscribedCollectionsQuery();
    await refetch({ cancelRefetch: false });
    setPulled(false);
  }, [refetch]);

  return { data, isError, isLoading, isPulled, hasSubscriptions, refresh };
};

/** The programmes that the listener follows; those with new episodes are marked. */
export const SendungenFavScreenV2 = () => {
  const params = useRoute().params as SideMenuStackParams['SendungenFav'];
  const navigation = useDetailNavigation();
  const { emptyPodcastListButtonLabel } = useAppSelector(selectFavoritesScreenTextsV2);
  const { data, isError, isLoading, isPulled, hasSubscriptions, refresh } = useProgrammes();
  const openAll = (): void => navigation.navigate('SendungenList', undefined);
  const refreshNow = useCallback((): void => voidPromise(refresh()), [refresh]);

  // Leaving the page or receiving new params within the delay cancels the timer, so no refresh
  // starts for a page that is gone. This relies on refreshNow staying the same between renders,
  // since a new function would restart the delay.
  useEffect(() => {
    if (!params?.shouldUpdate) return undefined;
    const timer = setTimeout(refreshNow, UPDATE_DELAY_MS);
    return () => clearTimeout(timer);
  }, [params, refreshNow]);

  // Without subscriptions the list is known to be empty at once, even while loading. With some,
  // the query must first have finished without an error. The rows themselves aren't looked at, so
  // this is also true once a filled list has loaded.
  const isKnownEmpty = !hasSubscriptions || !(isLoading || isError);
  return (
    <Page onAccessibilityEscape={goBack}>
      <PodcastList
        data={data}
        swipeDeletable
        shoudlDisplayTiles={false}
        ListFooterComponent={
          <CtaButton onPress={openAll} style={styles.button}>
            {emptyPodcastListButtonLabel}
          </CtaButton>
        }
        state={{
          isLoading,
          hasFailed: isError,
          emptyRoom: isKnownEmpty ? <EmptySendungenFavV2 onOpenAll={openAll} /> : null,
          onRetry: refreshNow,
        }}
        onRefresh={refreshNow}
        isRefreshing={isPulled}
      />
    </Page>
  );
};

const styles = StyleSheet.create({ button: { alignSelf: 'center' } });
