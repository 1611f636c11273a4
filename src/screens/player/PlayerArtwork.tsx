import { useState } from 'react';
import { PanResponder, Platform, StyleSheet, View } from 'react-native';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { pullArea } from './browserDrag';
import { picturePanResponder, usePanResponder } from './maxiPlayerDrag';
import { MaxiPlayerImages } from './MaxiPlayerImages';
import { useMeasured } from './useMeasured';

type Props = {
  maxSize: number;
  resizeMode: 'contain' | 'cover';
  /** If true, pulling the picture down moves the player instead of the page. */
  isPullable: boolean;
};

/** In very low windows only a dot would be left of the picture. */
const SMALLEST = 40;

/**
 * Android's page takes every finger that moves, before the app can tell that it pulls the player. So
 * this keeps the touch at first, and lets the page have it as soon as the finger moves up.
 */
const PullGuard = () => {
  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (_event, { dy }) => dy < -2,
      onShouldBlockNativeResponder: () => false,
    }),
  );
  return (
    <View {...panHandlers} style={StyleSheet.absoluteFill}>
      <View
        onStartShouldSetResponder={() => true}
        onResponderGrant={() => true}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
};

/** The square picture of the current track, as large as its box allows. */
export const PlayerArtwork = ({ maxSize, resizeMode, isPullable }: Props) => {
  const panResponder = usePanResponder(picturePanResponder);
  const [box, handleLayout] = useMeasured();
  const styles = useThemedStyles(createStyles);
  const size = Math.min(maxSize, box.width, box.height);
  return (
    <View
      {...(isPullable ? panResponder.panHandlers : null)}
      onLayout={handleLayout}
      // Not `flexBasis`: phones ignore it in a column without a height, and keep its first value.
      style={[styles.box, { height: maxSize }, isPullable ? pullArea : null]}
      testID="player-artwork"
    >
      {size >= SMALLEST ? (
        <MaxiPlayerImages
          maxHeight={size}
          resizeMode={resizeMode}
          cornerRadius={styles.picture.borderRadius}
        />
      ) : null}
      {isPullable && Platform.OS === 'android' ? <PullGuard /> : null}
    </View>
  );
};

const createStyles = createStationStyle(({ isTablet }) => ({
  default: {
    box: { width: '100%', flexShrink: 1, alignItems: 'center', justifyContent: 'center' },
    picture: { borderRadius: isTablet ? 15 : 10 },
  },
  vivanto: { picture: { borderRadius: 0 } },
}));
