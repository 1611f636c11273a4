/*
 * Draws its children on a clipped ground with a rounded backdrop behind them. The backdrop needs
 * its height as a number, which is known only after layout: it is first drawn with 0, then
 * `onLayout` stores the measured height less 12 and it is drawn again. A banner 300 high gets a
 * backdrop of 288.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { RoundedBackground } from '@/components/RoundedBackground';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

/** The arc ends above the banner's own end. */
const BACKDROP_SHORTENING = 12;

/** The ground of the stream banner. */
export const BannerFrame = ({ children }: { children: ReactNode }) => {
  // The backdrop is positioned absolutely, so a new height doesn't change that of the banner, and
  // measuring can't go round in circles.
  const [backdropHeight, setBackdropHeight] = useState(0);
  const styles = useThemedStyles(createStyles);
  return (
    <View
      style={styles.banner}
      onLayout={({ nativeEvent }) =>
        setBackdropHeight(nativeEvent.layout.height - BACKDROP_SHORTENING)
      }
    >
      <View style={styles.backdrop}>
        <RoundedBackground height={backdropHeight} />
      </View>
      {children}
    </View>
  );
};

/**
 * The backdrop starts below the same top padding as the content, and `overflow` cuts off whatever
 * reaches past the banner's edges.
 */
const createStyles = createStationStyle(({ theme }) => ({
  default: {
    banner: {
      overflow: 'hidden',
      paddingTop: theme.padding.main,
      paddingBottom: theme.padding.xxlarge,
      backgroundColor: theme.colors.appBackground,
    },
    backdrop: { position: 'absolute', left: 0, top: theme.padding.main },
  },
  vivanto: { banner: { paddingBottom: theme.padding.xlarge } },
}));
