/*
 * Provides the frame and the loading logic that the regional and the personal page share.
 * `TrafficGround` is the background, and `TrafficContent` turns the state of a query into one of
 * three views: the messages, a loading notice, or a notice of failure with a retry. Each screen
 * only picks its query and passes it in.
 */
import { type TrafficData } from '@radio/traffic';
import { type UseQueryResult } from '@tanstack/react-query';
import { voidPromise } from '@radio/toolkit';
import { type ReactNode } from 'react';
import { View } from 'react-native';
import { Activity } from '@/components/controls/Activity';
import { useIsLate } from '@/components/controls/useIsLate';
import { Page } from '@/components/layout/Page';
import { OfflineOrFailedRoom } from '@/components/notices/EmptyRoom';
import { useStandingFailure } from '@/components/notices/useStandingFailure';
import { CustomText } from '@/components/text/CustomText';
import { useHasInetConnection } from '@/signals/connectivity';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { getDateTime } from '@/config/stationDate';
import { goBack } from '@/signals/navigation';
import { RouteBox } from './RouteBox';
import { TrafficDetail } from './TrafficDetail';

/** The background of both pages, with the shadow of the tabs. */
export const TrafficGround = ({ children }: { children: ReactNode }) => {
  const styles = useThemedStyles(createStyles);
  return (
    <Page onAccessibilityEscape={goBack}>
      <View style={styles.edge} />
      {children}
    </Page>
  );
};

const Loading = () => {
  const styles = useThemedStyles(createStyles);
  // It takes up its room at once but stays at opacity 0 until `useIsLate` says so. A quick answer
  // therefore comes without a flash of the loading text.
  return (
    <View style={[styles.loading, useIsLate() ? null : styles.unseen]}>
      <CustomText.Bold accessible={false} style={styles.loadingText}>
        Daten werden geladen
      </CustomText.Bold>
      <Activity animating size="small" />
    </View>
  );
};

type TrafficContentProps = {
  /**
   * Only the fields used here, so that a query from any hook with this data fits.
   */
  query: Pick<UseQueryResult<TrafficData>, 'data' | 'dataUpdatedAt' | 'errorUpdatedAt' | 'refetch'>;
  personalized?: boolean;
};

/**
 * The latest messages stay visible with their time, even if the next request fails. Before the
 * first answer nothing is said about the roads.
 */
export const TrafficContent = ({ query, personalized = false }: TrafficContentProps) => {
  const { data, dataUpdatedAt, errorUpdatedAt, refetch } = query;
  const isOnline = useHasInetConnection();
  const [hasFailed, forgetFailure] = useStandingFailure(errorUpdatedAt);
  const styles = useThemedStyles(createStyles);
  // The failure is forgotten first, so that the loading notice replaces the failure notice while
  // the new request runs.
  const retry = (): void => {
    forgetFailure();
    voidPromise(refetch());
  };
  // A query's `dataUpdatedAt` is 0 until its first successful answer, so data that was merely
  // preset isn't shown as news. This check comes before those for failure and connection, which is
  // why old messages outlast both.
  if (data && dataUpdatedAt > 0) {
    return (
      <TrafficDetail
        personalized={personalized}
        timestamp={getDateTime(dataUpdatedAt)}
        trafficInfo={data}
      />
    );
  }
  // Reached only without an answer. Online and without a failure the request is still awaited;
  // offline, the notice below appears at once.
  if (isOnline && !hasFailed) return <Loading />;
  // The personal page keeps its route box even here, as the list that otherwise contains it isn't
  // drawn.
  return (
    <>
      {personalized ? (
        <View style={styles.route}>
          <RouteBox />
        </View>
      ) : null}
      <OfflineOrFailedRoom onRetry={retry} />
    </>
  );
};

const createStyles = createStationStyle(({ theme, calcFS }) => ({
  default: {
    edge: {
      height: 1,
      backgroundColor: theme.colors.teaserSeparator,
      boxShadow: '0 1px 4px rgba(0, 0, 0, 0.25)',
    },
    route: { paddingTop: theme.padding.main },
    loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
    unseen: { opacity: 0 },
    loadingText: { color: theme.colors.foreground, fontSize: calcFS(theme.fonts.sizes.base) },
  },
}));
