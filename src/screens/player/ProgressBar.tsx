/*
 * Draws the mini player's progress as a filled view inside a track that is two points high. The
 * fraction comes from an observable and not from a prop, so the line moves on although memo skips
 * renders of the parent that leave disabled unchanged.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { useObservable } from '@/signals/useObservable';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { SeekbarProgressObservable } from './seekbarProgress';

/** The thin progress line of the mini player; empty while disabled. */
export const ProgressBar = memo(({ disabled }: { disabled: boolean }) => {
  const progress = useObservable(SeekbarProgressObservable);
  const styles = useThemedStyles(createStyles);
  // The fraction is held between 0 and 1 before it becomes a width: 0.25 gives 25%, and 1.2 gives
  // 100%.
  const percent = disabled ? 0 : Math.min(Math.max(progress, 0), 1) * 100;
  return (
    <View style={styles.empty} testID="mini-progress">
      <View style={[styles.filled, { width: `${percent}%` }]} />
    </View>
  );
});
ProgressBar.displayName = 'ProgressBar';

/**
 * The station entries name only colours and rely on the default entry for height and width.
 */
const createStyles = createStationStyle(({ theme: { colors } }) => {
  const { primaryColor, secondaryColor } = colors;
  const culture = {
    empty: { backgroundColor: colors.whiteFour },
    filled: { backgroundColor: secondaryColor },
  };
  return {
    default: {
      empty: { width: '100%', height: 2, overflow: 'hidden', backgroundColor: colors.greyLight },
      filled: { height: 2, backgroundColor: primaryColor },
    },
    orbela: {
      empty: { backgroundColor: colors.gray },
      filled: { backgroundColor: secondaryColor },
    },
    qrx3: culture,
    qrx4: culture,
    qrx2: { empty: { backgroundColor: 'rgb(228, 228, 228)' } },
    vivanto: { empty: { backgroundColor: colors.lightestgrey } },
    qrx5: { filled: { backgroundColor: colors.liveIndicator } },
  };
});
