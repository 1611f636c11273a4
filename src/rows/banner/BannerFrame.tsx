import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { RoundedBackground } from '@/components/layout/RoundedBackground';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

/** The arc ends above the banner's own end. */
const BACKDROP_SHORTENING = 12;

/** Of the banner drawn last: its successor needn't wait for its own layout to have a ground. */
let lastHeight = 0;

/** The ground of the stream banner. */
export const BannerFrame = ({ children }: { children: ReactNode }) => {
  const [backdropHeight, setBackdropHeight] = useState(lastHeight);
  const styles = useThemedStyles(createStyles);
  return (
    <View
      style={styles.banner}
      onLayout={({ nativeEvent }) => {
        lastHeight = nativeEvent.layout.height - BACKDROP_SHORTENING;
        setBackdropHeight(lastHeight);
      }}
    >
      <View style={styles.backdrop}>
        <RoundedBackground height={backdropHeight} />
      </View>
      {children}
    </View>
  );
};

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
