/*
 * Draws the banner's container and, behind the children, a rounded background that follows the
 * container's measured height. The height comes from two sources, a layout effect right after
 * mounting and later onLayout events, and both pass through fit into the same state. The backdrop
 * is positioned absolutely, so its own height doesn't feed back into the measured one.
 */
import { type ComponentRef, type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { getHeight } from '@/components/layout/drawnSize';
import { RoundedBackground } from '@/components/layout/RoundedBackground';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

/** The arc ends this far above the banner's lower edge. */
const BACKDROP_SHORTENING = 12;

/** The background of the stream banner. */
export const BannerFrame = ({ children }: { children: ReactNode }) => {
  const [backdropHeight, setBackdropHeight] = useState(0);
  const banner = useRef<ComponentRef<typeof View>>(null);
  const styles = useThemedStyles(createStyles);
  // A banner measured at 300 gives a backdrop of 288.
  const fit = (height: number): void => setBackdropHeight(height - BACKDROP_SHORTENING);
  // A busy device reports the layout long after it has drawn the banner.
  useLayoutEffect(() => {
    // React renders a state update from a layout effect before the screen is painted, so the
    // initial height of 0 doesn't show.
    if (banner.current) fit(getHeight(banner.current));
  }, []);
  return (
    <View
      ref={banner}
      style={styles.banner}
      onLayout={({ nativeEvent }) => fit(nativeEvent.layout.height)}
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
