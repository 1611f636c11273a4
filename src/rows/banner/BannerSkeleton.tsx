/*
 * Draws placeholder circles and two bars of text inside the same BannerFrame that the loaded
 * banner uses. If the row is already known, its real header is shown, otherwise a skeleton of it.
 * The circle sizes come from the hook and the geometry of their row from getBubbleSizes in the
 * style factory.
 */
import { View } from 'react-native';
import { type OverviewSection } from '@/api/model';
import { setNotAccessible } from '@/components/a11y/utils';
import { getBubbleSizes, useBubbleSizes } from '@/teasers/layouts/bubbleSizes';
import { getPlaceholderColor } from '@/theme/placeholder';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { RowHeader, RowHeaderSkeleton } from '@/rows/RowFrame';
import { BannerFrame } from './BannerFrame';

/** Keeps the place of the stream banner. */
export const BannerSkeleton = ({ row }: { row?: OverviewSection }) => {
  const styles = useThemedStyles(createStyles);
  // One middle circle and two away ones stand for a list at offset 0: the first bubble is in the
  // centre and nothing is to its left.
  const { middle, away } = useBubbleSizes().bubble;
  return (
    <BannerFrame>
      {row ? <RowHeader row={row} hasMore /> : <RowHeaderSkeleton />}
      <View {...setNotAccessible()} testID="row-skeleton">
        <View style={styles.bubbles}>
          {[middle, away, away].map((size, index) => (
            <View key={index} style={[styles.block, { width: size, height: size }]} />
          ))}
        </View>
        <View style={styles.lines}>
          <View style={[styles.block, styles.title]} />
          <View style={[styles.block, styles.line]} />
        </View>
      </View>
    </BannerFrame>
  );
};

/**
 * In a frame 400 wide the margin moves the row to 200, and a middle bubble of 120 is pulled back
 * by 60, so its centre is at 200. With slots of 100 and away bubbles of 80 the gap is 20, which
 * puts the away circles one slot apart.
 */
const createStyles = createStationStyle(({ theme, calcFS, isTablet }) => {
  const { bubble, ITEM_CONTAINER_HEIGHT, ITEM_CONTAINER_WIDTH } = getBubbleSizes(isTablet);
  // The height of the lines uses the same factors and the same gap of 2 as the texts in
  // StreamMetaContainer. Change them together, or the banner jumps when the content arrives.
  return {
    default: {
      bubbles: {
        height: ITEM_CONTAINER_HEIGHT,
        flexDirection: 'row',
        alignItems: 'center',
        // The first stream begins in the middle.
        marginLeft: '50%',
        left: -bubble.middle / 2,
        gap: ITEM_CONTAINER_WIDTH - bubble.away,
      },
      block: {
        flexShrink: 0,
        borderRadius: 1000,
        backgroundColor: getPlaceholderColor(theme),
      },
      lines: {
        marginTop: theme.padding.main,
        height:
          Math.round(calcFS(theme.fonts.sizes.baseplus) * 1.35) +
          Math.round(calcFS(theme.fonts.sizes.base) * 1.4) +
          2,
        alignItems: 'center',
        justifyContent: 'space-evenly',
      },
      title: { width: 200, height: 12 },
      line: { width: 140, height: 10 },
    },
  };
});
