/*
 * Draws one audio of the favourites as a normal teaser inside a swipeable row. A swipe passes the
 * document's uuid to `forgetAudio`; the row keeps no state of its own about being removed. `memo`
 * asks `deepCompareProps`, and not React's shallow check, whether new props call for a redraw.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { type CDSDocument } from '@/api/model';
import { SwipeDelete } from '@/components/controls/SwipeDelete';
import { forgetAudio } from '@/library/savedAudios';
import { deepCompareProps } from '@/signals/deepCompareProps';
import { MediaTypeProvider } from '@/teasers/MediaTypeProvider';
import { TeaserTypeEnum } from '@/teasers/types';
import { getColumn } from '@/theme/column';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

/**
 * `index` and `itemLength` have no effect on the row's own layout; they are passed on to the
 * teaser.
 */
type AudioFavListItemProps = { item: CDSDocument; index: number; itemLength: number };

/** A saved or downloaded audio; a swipe removes it. */
export const AudioFavListItem = memo(({ item, index, itemLength }: AudioFavListItemProps) => {
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.row}>
      <SwipeDelete onSwipe={() => forgetAudio(item.uuid ?? '')}>
        <MediaTypeProvider
          item={item}
          index={index}
          itemLength={itemLength}
          isSingleTeaser
          teaserType={TeaserTypeEnum.TEASER_NORMAL}
        />
      </SwipeDelete>
    </View>
  );
}, deepCompareProps);
// The function given to `memo` is an anonymous arrow function, so React's tools need the name from
// here.
AudioFavListItem.displayName = 'AudioFavListItem';

/**
 * The bottom padding comes after the spread, so it wins over one that the column styles may bring
 * along.
 */
const createStyles = createStationStyle(({ theme: { padding, layout } }) => ({
  default: {
    row: {
      ...getColumn(layout, padding.main),
      paddingBottom: 2 * padding.main,
    },
  },
}));
