/*
 * Connects a row's list props to the generic `Rail`. The documents, the scroll ref and the
 * callbacks come from `list`, while the layout comes from the template's own props. Each card is
 * drawn by the `render` function in `list`, so the rail itself knows nothing about teasers.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type CDSDocument } from '@/api/model';
import { Activity } from '@/components/controls/Activity';
import { Rail } from './Rail';
import { useRowInset } from './RowFrame';
import { getDocumentKey } from './TeaserList';
import { type HorizontalListTemplateProps } from './types';

type TeaserRailProps = {
  list: HorizontalListTemplateProps;
  isSingleTeaser?: boolean;
  itemWidth?: number;
  gap: number;
  touchMargin?: number;
  /**
   * Snaps to the start of a card, at the interval given by `list.snapToInterval`.
   */
  hasSnap?: boolean;
  /**
   * Has no effect if `itemLength` is 1.
   */
  hasFooter?: boolean;
  /**
   * True by default; false keeps the rail from reporting its end, so it asks for no further
   * documents.
   */
  isPaged?: boolean;
  isCentered?: boolean;
  firstCount?: number;
  endDistance?: number;
};

/** Shown in place of the next teasers while they load. */
const LoadingFooter = ({ isLoading }: { isLoading: boolean }) => (
  <View style={styles.footer}>
    <Activity animating={isLoading} size="small" />
  </View>
);

/** The documents of a row side by side, each drawn by the page. */
export const TeaserRail = ({ list, ...props }: TeaserRailProps) => {
  const { horizontalListData, itemLength, teaserType, render } = list;
  // An explicit `isSingleTeaser` wins over the count, so a template can give a lone card the
  // normal layout.
  const { hasSnap, hasFooter, isPaged = true, isSingleTeaser = itemLength === 1 } = props;
  const inset = useRowInset();
  const renderItem = (item: CDSDocument, index: number): ReactNode =>
    render({ item, index, itemLength, isSingleTeaser, teaserType });
  // `memoryKey` is the row's id, not its position, so it stays the same when rows are added above.
  // The footer remains while nothing loads; only its spinner stops.
  return (
    <Rail
      ref={list.flatRef}
      memoryKey={horizontalListData.id}
      items={horizontalListData.teasers}
      getKey={getDocumentKey}
      renderItem={renderItem}
      itemWidth={props.itemWidth}
      gap={props.gap}
      inset={inset}
      touchMargin={props.touchMargin}
      snap={hasSnap ? { interval: list.snapToInterval, align: 'start' } : undefined}
      isCentered={props.isCentered}
      firstCount={props.firstCount}
      endDistance={props.endDistance}
      onEndReached={isPaged ? list.handleOnEndReached : undefined}
      onViewableItemsChanged={list.onViewableItemsChanged}
      footer={
        hasFooter && itemLength !== 1 ? <LoadingFooter isLoading={list.refreshing} /> : undefined
      }
    />
  );
};

const styles = StyleSheet.create({ footer: { justifyContent: 'center' } });
