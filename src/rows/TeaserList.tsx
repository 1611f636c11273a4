import { voidPromise } from '@radio/toolkit';
import {
  type FlashListProps,
  type FlashListRef,
  type ListRenderItemInfo,
} from '@shopify/flash-list';
import { type ReactNode, type RefObject, useCallback, useRef } from 'react';
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { type CDSDocument } from '@/api/model';
import {
  type HeaderInsets,
  keepInSight,
  type ScrollEvent,
  useContentInset,
  useStartOffset,
} from '@/components/layout/headerInsets';
import { LongList } from '@/components/layout/LongList';
import { useTheme } from '@/theme/theme';
import { ListFooter, ListNotice, type ListPages, type ListState } from './ListNotice';
import { PullControl } from './PullControl';
import { RowGuard } from './RowGuard';
import { useTurnedPlace } from './useTurnedPlace';

type TeaserListProps<Item extends object> = {
  data: readonly Item[];
  /** Pass the same functions on every render, or all items render again. */
  getKey: (item: Item, index: number) => string;
  renderItem: (item: Item, index: number) => ReactNode;
  /** Shown while there are no items. */
  state: ListState;
  /** With the page's own scroll listener, if it has one. */
  insets: HeaderInsets;
  /** Height of what covers the items below the header; the focus stays clear of it. */
  coverHeight?: number;
  listRef?: RefObject<FlashListRef<Item> | null>;
  testID?: string;
  /** Above the first item; also shown if the list is empty. */
  header?: ReactNode;
  /** Below the last item, if there is one. */
  footer?: ReactNode;
  /** The background above the first item, visible when the list is pulled down. */
  backgroundColor?: string;
  /** For lists that load more pages: the next page loads near the end. */
  pages?: ListPages;
  onRefresh?: () => void;
  isRefreshing?: boolean;
  /** The visible items keep their place when the list grows above them, or the tablet is turned. */
  keepsPlace?: boolean;
  onScroll?: (event: ScrollEvent) => void;
} & Pick<
  FlashListProps<Item>,
  'keyboardDismissMode' | 'keyboardShouldPersistTaps' | 'onViewableItemsChanged'
>;

/** How far beyond the screen items are drawn, in points, so that fast scrolling shows no gaps. */
const DRAW_DISTANCE = 600;
/**
 * The next page loads this many screens before the last item. The free space below it, where the
 * player and the tabs lie, makes it about half a screen before the end.
 */
const END_DISTANCE = 0.2;
/** What counts as seen. */
const viewabilityConfig = { itemVisiblePercentThreshold: 50, minimumViewTime: 1000 };

/** For lists of documents; link cards may come without an id. */
export const getDocumentKey = ({ uuid }: CDSDocument, index: number): string =>
  uuid || String(index);

/** The app's long list of rows or teasers. Only visible items are mounted, however long it gets. */
export const TeaserList = <Item extends object>(props: TeaserListProps<Item>) => {
  const { data, getKey, renderItem, state, insets, pages, backgroundColor, onRefresh } = props;
  const { coverHeight = 0, keepsPlace = false } = props;
  const ownRef = useRef<FlashListRef<Item>>(null);
  const listRef = props.listRef ?? ownRef;
  useTurnedPlace(listRef, keepsPlace);
  const { colors } = useTheme();
  const { height } = useWindowDimensions();
  const { scrollViewProps, refreshControlProps, headerInset } = insets;
  const { scrollViewContentContainerPaddingBottom: paddingBottom } = insets;
  const { scrollIndicatorInsets } = scrollViewProps;
  const { offset, noteScroll } = useStartOffset(scrollViewProps.contentOffset);
  // Several lists can share the page's insets.
  const contentInset = useContentInset(headerInset);

  const drawItem = useCallback(
    ({ item, index }: ListRenderItemInfo<Item>) => {
      const key = getKey(item, index);
      return (
        // The list reuses its views; the key keeps an item's state from moving to another item.
        <View key={key} testID={key}>
          <RowGuard row={item} id={key}>
            {renderItem(item, index)}
          </RowGuard>
        </View>
      );
    },
    [getKey, renderItem],
  );
  const fetchMore = (): void => {
    if (pages?.hasNextPage && !pages.isFetchingNextPage) voidPromise(pages.fetchNextPage());
  };

  return (
    <LongList
      ref={listRef}
      testID={props.testID}
      data={data}
      renderItem={drawItem}
      keyExtractor={getKey}
      drawDistance={DRAW_DISTANCE}
      maintainVisibleContentPosition={{ disabled: !keepsPlace }}
      ListHeaderComponent={
        <View style={{ paddingTop: Platform.OS === 'ios' ? 0 : headerInset, backgroundColor }}>
          <View style={[styles.beyondTop, { backgroundColor }]} />
          {props.header}
        </View>
      }
      ListEmptyComponent={<ListNotice {...state} height={height - headerInset - paddingBottom} />}
      ListFooterComponent={
        data.length > 0 ? (
          <>
            {pages ? <ListFooter pages={pages} onMore={fetchMore} /> : null}
            {props.footer}
          </>
        ) : null
      }
      // The list reports each end only once, so it must not do so before there is more to ask for.
      onEndReached={pages?.hasNextPage ? fetchMore : undefined}
      onEndReachedThreshold={END_DISTANCE}
      viewabilityConfig={viewabilityConfig}
      onViewableItemsChanged={props.onViewableItemsChanged}
      refreshControl={
        onRefresh ? (
          <PullControl
            refreshing={props.isRefreshing ?? false}
            tintColor={colors.backgroundInvert}
            colors={[colors.backgroundInvert]}
            {...refreshControlProps}
            onRefresh={onRefresh}
          />
        ) : undefined
      }
      keyboardDismissMode={props.keyboardDismissMode}
      keyboardShouldPersistTaps={props.keyboardShouldPersistTaps}
      alwaysBounceVertical
      contentInset={contentInset}
      contentOffset={offset}
      automaticallyAdjustContentInsets={false}
      scrollIndicatorInsets={scrollIndicatorInsets}
      scrollEventThrottle={1}
      onScroll={(event) => {
        noteScroll(event);
        scrollViewProps.onScroll(event);
        props.onScroll?.(event);
      }}
      style={styles.list}
      // The list's own style belongs to the frame around the area that scrolls.
      overrideProps={{ style: keepInSight(headerInset + coverHeight, paddingBottom) }}
      contentContainerStyle={StyleSheet.flatten(scrollViewProps.contentContainerStyle)}
    />
  );
};

const styles = StyleSheet.create({
  list: { flex: 1 },
  // Visible when the list is pulled down.
  beyondTop: { position: 'absolute', left: 0, right: 0, bottom: '100%', height: 1000 },
});
