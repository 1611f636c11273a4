import { handleError } from '@radio/toolkit';
import { FlashList, type FlashListRef, type ListRenderItemInfo } from '@shopify/flash-list';
import { type ReactNode, type Ref, useCallback, useMemo, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { updateDiscover } from '@/api/discover';
import { type OverviewSection } from '@/api/model';
import { EmptyRoom, FailedRoom } from '@/components/notices/EmptyRoom';
import { type HeaderInsets } from '@/components/layout/headerInsets';
import { useHasInetConnection } from '@/signals/connectivity';
import { useTheme } from '@/theme/theme';
import { VerticalListViewable$ } from '@/tracking/impressions';
import { DiscoverScreenRefreshObservable } from './refresh';
import { PullControl } from './PullControl';
import { RowGuard } from './RowGuard';
import { isRowShown } from './rowRules';

export type PlacedRow = { row: OverviewSection; index: number };

type VerticalListProps = {
  data?: readonly OverviewSection[];
  render: (position: number, row: OverviewSection) => ReactNode;
  listRef?: Ref<FlashListRef<PlacedRow>>;
  ListHeaderComponent?: ReactNode;
  /** Shown instead of the rows as long as there are none. */
  placeholder?: ReactNode;
  insets: HeaderInsets;
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  /** Above the first row, also when the list is pulled down. */
  backgroundColor?: string;
  /** In place of the list's own refresh. */
  refresh?: () => void;
  isLoading?: boolean;
};

const viewabilityConfig = { itemVisiblePercentThreshold: 50, minimumViewTime: 1000 };

/** How far beyond the screen rows are ready, in points: a fling must not run into the void. */
const DRAW_DISTANCE = 600;

const getKey = ({ row, index }: PlacedRow): string => `discover-vertical-${index}-${row.id}`;

const publishRows = ({ viewableItems }: { viewableItems: { item: PlacedRow }[] }): void =>
  VerticalListViewable$.next(
    viewableItems.map(({ item: { row, index } }) => ({
      item: { ...row, id: row.id ?? '' },
      index,
      vIndex: index,
    })),
  );

/** A browser scrolls to what a key reaches: not beneath the header or the player. */
const keepInSight = (top: number, bottom: number): ViewStyle | undefined =>
  Platform.select<object>({ web: { scrollPaddingTop: top, scrollPaddingBottom: bottom } });

const useOwnRefresh = () => {
  const [refreshing, setRefreshing] = useState(false);
  const isRunning = useRef(false);
  const run = useCallback(async () => {
    if (isRunning.current) return;
    isRunning.current = true;
    setRefreshing(true);
    try {
      await updateDiscover();
      DiscoverScreenRefreshObservable.next();
    } catch (error) {
      handleError(error, { topic: 'VerticalList:onRefresh' });
    } finally {
      isRunning.current = false;
      setRefreshing(false);
    }
  }, []);
  return { refreshing, run };
};

/** The rows of a curated page, one below the other. */
export const VerticalList = (props: VerticalListProps) => {
  const { data, render, insets, refresh, isLoading = false, backgroundColor } = props;
  const isOnline = useHasInetConnection();
  const { colors } = useTheme();
  const { height } = useWindowDimensions();
  const own = useOwnRefresh();

  // Positions count all rows of the page, also those that aren't drawn.
  const rows = useMemo(
    () => (data ?? []).map((row, index) => ({ row, index })).filter(({ row }) => isRowShown(row)),
    [data],
  );
  const renderItem = useCallback(
    ({ item }: ListRenderItemInfo<PlacedRow>) => (
      // The list hands used views to other rows; a row's own state must not travel along.
      <View key={getKey(item)}>
        <RowGuard row={item.row}>{render(item.index, item.row)}</RowGuard>
      </View>
    ),
    [render],
  );

  const { scrollViewProps, refreshControlProps, headerInset } = insets;
  const { scrollViewContentContainerPaddingBottom: paddingBottom } = insets;
  const { contentInset, contentOffset, scrollIndicatorInsets } = scrollViewProps;
  const topSpace = Platform.OS === 'ios' ? 0 : headerInset;
  return (
    <FlashList
      ref={props.listRef}
      testID="discover-list"
      data={rows}
      renderItem={renderItem}
      keyExtractor={getKey}
      drawDistance={DRAW_DISTANCE}
      maintainVisibleContentPosition={{ disabled: true }}
      ListHeaderComponent={
        <View style={{ paddingTop: topSpace, backgroundColor }}>
          <View style={[styles.beyondTop, { backgroundColor }]} />
          {props.ListHeaderComponent}
        </View>
      }
      ListEmptyComponent={
        isOnline && props.placeholder ? (
          <>{props.placeholder}</>
        ) : (
          <View style={{ height: height - headerInset - paddingBottom }}>
            {isOnline ? <FailedRoom onRetry={refresh ?? own.run} /> : <EmptyRoom />}
          </View>
        )
      }
      viewabilityConfig={viewabilityConfig}
      onViewableItemsChanged={publishRows}
      refreshControl={
        <PullControl
          refreshing={own.refreshing || isLoading}
          tintColor={colors.backgroundInvert}
          colors={[colors.backgroundInvert]}
          {...refreshControlProps}
          onRefresh={refresh ?? own.run}
        />
      }
      alwaysBounceVertical
      contentInset={contentInset}
      contentOffset={contentOffset}
      automaticallyAdjustContentInsets={false}
      scrollIndicatorInsets={scrollIndicatorInsets}
      scrollEventThrottle={1}
      onScroll={props.onScroll}
      style={{ ...styles.list, ...keepInSight(headerInset, paddingBottom) }}
      contentContainerStyle={StyleSheet.flatten(scrollViewProps.contentContainerStyle)}
    />
  );
};

const styles = StyleSheet.create({
  list: { flex: 1 },
  // Comes into view when the list is pulled down.
  beyondTop: { position: 'absolute', left: 0, right: 0, bottom: '100%', height: 1000 },
});
