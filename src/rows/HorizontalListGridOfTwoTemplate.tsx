/*
 * Lays out a row's teasers as a wrapping grid with cells of equal width. The space between columns
 * comes from the padding of the cells, and the space between lines from rowGap. The grid's ref
 * comes from useGrid, which receives the template's props and the number of columns.
 */
import { StyleSheet, View } from 'react-native';
import { Activity } from '@/components/controls/Activity';
import { RowFrame, useRowInset } from './RowFrame';
import { getDocumentKey } from './TeaserList';
import { type HorizontalListTemplateProps } from './types';
import { useGrid, useGridColumns } from './useGrid';

/** Half the gap between two columns; an item alone in its line keeps the whole gap free. */
export const HALF_GAP = 6;

export const HorizontalListGridOfTwoTemplate = (props: HorizontalListTemplateProps) => {
  const { horizontalListData, itemLength } = props;
  const inset = useRowInset();
  const columns = useGridColumns(props.teaserType);
  const grid = useGrid(props, columns);

  // The container leaves out the half gap that the outer cells add themselves. With an inset of 10
  // it pads 14, and the cell's 6 makes 20, which is twice the inset.
  return (
    <RowFrame list={props} hasMore hasSeparator={!props.lastHorizontalList}>
      <View
        ref={grid}
        style={[styles.grid, { paddingHorizontal: 2 * inset - HALF_GAP, rowGap: inset }]}
      >
        {horizontalListData.teasers.map((item, index) => (
          <View
            key={getDocumentKey(item, index)}
            style={[
              styles.cell,
              { width: `${100 / columns}%` },
              index === itemLength - 1 && index % columns === 0 ? styles.alone : null,
            ]}
          >
            {props.render({
              item,
              index,
              itemLength,
              isSingleTeaser: itemLength === 1,
              teaserType: props.teaserType,
            })}
          </View>
        ))}
      </View>
      {itemLength === 1 ? null : <Activity animating={props.refreshing} size="small" />}
    </RowFrame>
  );
};

/**
 * In alone, paddingRight overrides one side of the cell's paddingHorizontal, so 12 replaces 6.
 * With 2 columns and 5 items this applies to index 4.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { paddingHorizontal: HALF_GAP },
  alone: { paddingRight: 2 * HALF_GAP },
});
