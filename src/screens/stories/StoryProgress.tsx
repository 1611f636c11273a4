import { View } from 'react-native';
import { Animated, useAnimatedStyle } from '@/platform/motion';
import { type SharedValue } from '@/platform/motion/types';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

type ProgressItemProps = { index: number; position: SharedValue<number> };

const ProgressItem = ({ index, position }: ProgressItemProps) => {
  const styles = useThemedStyles(getStyles);
  const filled = useAnimatedStyle(() => {
    const share = Math.min(Math.max(position.get() - index, 0), 1);
    // A fine screen would still show the rounded edge of an empty bar.
    return { opacity: share > 0 ? 1 : 0, transform: [{ translateX: `${100 * share - 100}%` }] };
  }, [index]);
  return (
    <View style={styles.track}>
      <Animated.View style={[styles.bar, filled]} />
    </View>
  );
};

const GAP = 3;
/** All gaps together leave room for the bars, however many slides there are. */
const GAPS = 120;

type StoryProgressProps = { length: number; position: SharedValue<number> };

/** A bar for each slide, which fills as its time passes. */
export const StoryProgress = ({ length, position }: StoryProgressProps) => {
  const styles = useThemedStyles(getStyles);
  return (
    <View style={[styles.row, { gap: Math.min(GAP, GAPS / length) }]} testID="story-progress">
      {Array.from({ length }, (_, index) => (
        <ProgressItem key={index} index={index} position={position} />
      ))}
    </View>
  );
};

const getStyles = createStationStyle(({ theme: { padding }, insets, isTablet }) => ({
  default: {
    row: {
      position: 'absolute',
      top: (isTablet ? 0 : insets.top) + padding.main,
      left: padding.main,
      right: padding.main,
      flexDirection: 'row',
      pointerEvents: 'none',
    },
    track: {
      flex: 1,
      height: 3,
      borderRadius: 3,
      overflow: 'hidden',
      backgroundColor: '#E6E6E680',
    },
    bar: { width: '100%', height: '100%', borderRadius: 3, backgroundColor: 'white' },
  },
}));
