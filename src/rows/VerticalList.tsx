import { voidPromise } from '@radio/toolkit';
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { type FlashListRef } from '@shopify/flash-list';
import { type ReactNode, type RefObject, useCallback, useMemo, useRef, useState } from 'react';
import { updateDiscover } from '@/api/discover';
import { type OverviewSection } from '@/api/model';
import { type HeaderInsets } from '@/components/layout/headerInsets';
import { VerticalListViewable$, type VerticalListViewableItem } from '@/tracking/impressions';
import { CuratedRow, type GetCardProps } from './CuratedRow';
import { DiscoverScreenRefreshObservable } from './refresh';
import { isRowShown } from './rowRules';
import { TeaserList } from './TeaserList';
import { PageScroll$ } from './useGrid';

export type PlacedRow = { row: OverviewSection; index: number; key: string | number };

type VerticalListProps = {
  data?: readonly OverviewSection[];
  /**
   * Extra props for each card. Pass the same function on every render, or every row renders again.
   */
  getCardProps?: GetCardProps;
  listRef?: RefObject<FlashListRef<PlacedRow> | null>;
  ListHeaderComponent?: ReactNode;
  /** Shown instead of the rows until they are known. */
  placeholder?: ReactNode;
  /** Shown if there are no rows, instead of the offer to try again. */
  emptyRoom?: ReactNode;
  insets: HeaderInsets;
  /** The background above the first row, visible when the list is pulled down. */
  backgroundColor?: string;
  /** Replaces the list's own refresh, which reloads the rows but not the page. */
  refresh?: () => void;
  /** Loads the page again after a failure. */
  onRetry?: () => void;
  isLoading?: boolean;
};

/** About the height of a page's first row. */
const FIRST_ROW_PX = 200;

const getKey = ({ key }: PlacedRow): string => `discover-vertical-${key}`;

/**
 * Positions count all rows of the page, including hidden ones. A row's key must not depend on them,
 * unless its id is missing or repeated, because rows come and go above it.
 */
const placeRow = (
  row: OverviewSection,
  index: number,
  all: readonly OverviewSection[],
): PlacedRow => {
  const isFirst = all.findIndex(({ id }) => id === row.id) === index;
  return { row, index, key: (isFirst && row.id) || index };
};

/**
 * Tells analytics which rows are visible. All pages report to the same place, so a page that comes
 * to the front replaces the rows of the one before; otherwise its cards would count for those.
 */
const useVisibleRows = () => {
  const { isFocused } = useNavigation();
  const visible = useRef<VerticalListViewableItem[]>([]);
  useFocusEffect(
    useCallback(() => {
      if (VerticalListViewable$.value === visible.current) return;
      // A card that both pages show has left with the other one.
      VerticalListViewable$.next([]);
      VerticalListViewable$.next(visible.current);
    }, []),
  );
  return ({ viewableItems }: { viewableItems: { item: PlacedRow }[] }): void => {
    visible.current = viewableItems.map(({ item: { row, index } }) => ({
      item: { ...row, id: row.id ?? '' },
      vIndex: index,
    }));
    if (isFocused()) VerticalListViewable$.next(visible.current);
  };
};

const useOwnRefresh = () => {
  const [refreshing, setRefreshing] = useState(false);
  const run = async (): Promise<void> => {
    if (refreshing) return;
    setRefreshing(true);
    try {
      await updateDiscover();
      DiscoverScreenRefreshObservable.next();
    } finally {
      setRefreshing(false);
    }
  };
  return { refreshing, run: () => voidPromise(run(), { topic: 'VerticalList:onRefresh' }) };
};

/** The rows of a curated page, one below the other. */
export const VerticalList = (props: VerticalListProps) => {
  const { data, getCardProps, placeholder, isLoading = false } = props;
  const own = useOwnRefresh();
  /** Further up, the page's beginning is in sight, where a new row has to be seen. */
  const [isBelowFirst, setBelowFirst] = useState(false);
  const onRefresh = props.refresh ?? own.run;

  const rows = useMemo(
    () => (data ?? []).map(placeRow).filter(({ row }) => isRowShown(row)),
    [data],
  );
  const lengthv = data?.length ?? 0;
  const renderItem = useCallback(
    ({ row, index }: PlacedRow) => (
      <CuratedRow indexv={index} lengthv={lengthv} verticalItem={row} getCardProps={getCardProps} />
    ),
    [getCardProps, lengthv],
  );

  return (
    <TeaserList
      testID="discover-list"
      listRef={props.listRef}
      data={rows}
      getKey={getKey}
      renderItem={renderItem}
      // A page without any row counts as failed.
      state={{
        isLoading: Boolean(placeholder),
        placeholder,
        emptyRoom: props.emptyRoom,
        hasFailed: true,
        onRetry: props.onRetry ?? onRefresh,
      }}
      insets={props.insets}
      header={props.ListHeaderComponent}
      backgroundColor={props.backgroundColor}
      onRefresh={onRefresh}
      isRefreshing={own.refreshing || isLoading}
      onViewableItemsChanged={useVisibleRows()}
      onScroll={({ nativeEvent }) => {
        PageScroll$.next();
        setBelowFirst(nativeEvent.contentOffset.y > FIRST_ROW_PX);
      }}
      keepsPlace={isBelowFirst}
    />
  );
};
