/*
 * Lays programmes out in lines and hands these to the general teaser list, so that one list serves
 * both single rows and tiles. The window's width and the theme determine the number of columns;
 * the programmes are then grouped into lines, and each line draws its items side by side. The
 * index of the first programme on show is kept outside the render state. When the number of
 * columns changes, the list scrolls to the line that now holds this programme.
 */
import { type ReactNode, useCallback, useEffect, useEffectEvent, useMemo, useRef } from 'react';
import { View } from 'react-native';
import { type Programme } from '@/api/collections';
import { type HeaderInsets, useHeaderInsets } from '@/components/layout/headerInsets';
import { useDimensions } from '@/components/layout/layout';
import { getColumn } from '@/theme/column';
import { createStationStyle, useTheme, useThemedStyles } from '@/theme/theme';
import { type ListState } from './ListNotice';
import { PodcastListItem } from './PodcastListItem';
import { getSwipeThreshold, getTileColumns, inLines, type Line } from './podcastTiles';
import { TeaserList } from './TeaserList';
import { useTopOfList } from './useListTop';

type PodcastListProps = {
  data?: readonly Programme[];
  /** A swipe on a row ends the subscription. */
  swipeDeletable?: boolean;
  /** Tablets show tiles side by side unless this is false. */
  shoudlDisplayTiles?: boolean;
  ListFooterComponent?: ReactNode;
  state: ListState;
  onRefresh?: () => void;
  isRefreshing?: boolean;
};

/**
 * One shared array, so that missing data doesn't look like new data on each render and regroup the
 * lines.
 */
const NO_PROGRAMMES: readonly Programme[] = [];

/**
 * A line is known by its first programme; its index serves only if it has none.
 */
const getKey = ({ items: [first], index }: Line<Programme>): string => first?.uuid ?? String(index);

/** Keeps the programmes on show in sight when others than before stand side by side. */
const useLineInSight = (columns: number, insets: HeaderInsets) => {
  const { listRef, scrollToItem } = useTopOfList<Line<Programme>>(insets);
  const firstOnShow = useRef(0);
  const returnToLine = useEffectEvent((): void => {
    if (firstOnShow.current > 0) scrollToItem(Math.floor(firstOnShow.current / columns), false);
  });
  useEffect(() => returnToLine(), [columns]);
  const onViewableItemsChanged = useCallback(
    ({ viewableItems: [line] }: { viewableItems: { item: Line<Programme> }[] }): void => {
      // Stores the index of a programme, not of a line, since line numbers lose their meaning when
      // the columns change. If nothing is viewable, the last value stays.
      if (line) firstOnShow.current = line.item.index;
    },
    [],
  );
  return { listRef, onViewableItemsChanged };
};

/** Programmes one below the other, or as tiles on a tablet. */
export const PodcastList = (props: PodcastListProps) => {
  const { data = NO_PROGRAMMES, swipeDeletable = false, shoudlDisplayTiles = true } = props;
  const insets = useHeaderInsets();
  const styles = useThemedStyles(createStyles);
  const { layout, padding } = useTheme();
  const { windowSize, isTablet, isLandscape } = useDimensions();
  const hasTiles = isTablet && shoudlDisplayTiles;
  // The width left for tiles is the window less the side padding of the tile style below; the two
  // must agree. Without tiles 0 is passed, so the window's width has no influence on the columns.
  const { columns, gap } = getTileColumns(
    hasTiles ? windowSize.width - 2 * padding.xlarge : 0,
    layout.teaserImageStageNGDefaultHeight,
  );
  const lines = useMemo(() => inLines(data, columns), [data, columns]);
  const rightThreshold = getSwipeThreshold(windowSize.width, 2 * padding.main, {
    isTablet,
    isLandscape,
  });
  const itemLength = data.length;
  const lineInSight = useLineInSight(columns, insets);

  // Each item gets its position among all programmes, not within its line: the second item of a
  // line that starts at 6 has index 7.
  const renderLine = useCallback(
    ({ items, index }: Line<Programme>) => (
      <View style={[hasTiles ? styles.tiles : styles.row, { gap }]}>
        {items.map((item, place) => (
          <PodcastListItem
            key={item.uuid}
            item={item}
            index={index + place}
            itemLength={itemLength}
            swipeDeletable={swipeDeletable}
            rightThreshold={rightThreshold}
            shoudlDisplayTiles={hasTiles}
          />
        ))}
      </View>
    ),
    [gap, hasTiles, itemLength, rightThreshold, styles, swipeDeletable],
  );

  return (
    <TeaserList
      {...lineInSight}
      testID="podcast-list"
      data={lines}
      getKey={getKey}
      renderItem={renderLine}
      insets={insets}
      state={props.state}
      header={<View style={styles.top} />}
      footer={props.ListFooterComponent}
      onRefresh={props.onRefresh}
      isRefreshing={props.isRefreshing}
    />
  );
};

const createStyles = createStationStyle(({ theme: { padding, layout } }) => ({
  default: {
    top: { height: 2 * padding.main },
    row: {
      ...getColumn(layout, padding.main),
      paddingBottom: 2 * padding.main,
    },
    tiles: {
      flexDirection: 'row',
      paddingHorizontal: padding.xlarge,
      paddingBottom: 2 * padding.main,
    },
  },
}));
