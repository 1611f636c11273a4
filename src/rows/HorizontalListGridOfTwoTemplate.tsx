import { StyleSheet, View } from 'react-native';
import { Activity } from '@/components/controls/Activity';
import { RowFrame, useRowInset } from './RowFrame';
import { getDocumentKey } from './TeaserList';
import { type HorizontalListTemplateProps } from './types';
import { useGrid } from './useGrid';

/** Half the gap between the two columns; a single last item keeps the whole gap free. */
export const HALF_GAP = 6;

const getColumnStyle = (index: number, itemLength: number) => {
  if (index % 2 === 1) return { paddingLeft: HALF_GAP };
  return { paddingRight: index === itemLength - 1 ? 2 * HALF_GAP : HALF_GAP };
};

export const HorizontalListGridOfTwoTemplate = (props: HorizontalListTemplateProps) => {
  const { horizontalListData, itemLength } = props;
  const inset = useRowInset();
  const grid = useGrid(props);

  return (
    <RowFrame list={props} hasMore hasSeparator={!props.lastHorizontalList}>
      <View ref={grid} style={[styles.grid, { paddingHorizontal: 2 * inset, rowGap: inset }]}>
        {horizontalListData.teasers.map((item, index) => (
          <View
            key={`horizontalList-gridoftwo-${props.indexv}-${horizontalListData.id}-item-${getDocumentKey(item, index)}`}
            style={[styles.cell, getColumnStyle(index, itemLength)]}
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

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '50%' },
});
