import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { RoundedBackground } from '@/components/layout/RoundedBackground';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

/** The arc ends this far above the banner's lower edge. */
const BACKDROP_SHORTENING = 12;

/** Height of the previous banner, so that the next one has a background before its own layout. */
let lastHeight = 0;

/** The background of the stream banner. */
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
