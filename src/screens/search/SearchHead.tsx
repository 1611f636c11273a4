import { type ReactNode } from 'react';
import { View } from 'react-native';
import { useHeaderInsets } from '@/components/layout/headerInsets';
import { useDimensions } from '@/components/layout/layout';
import { CustomText } from '@/components/text/CustomText';
import { selectSearchScreenTexts } from '@/config/screenSelectors';
import { reveal } from '@/navigation/useCollapse';
import { Animated, useAnimatedStyle } from '@/platform/motion';
import { type SharedValue } from '@/platform/motion/types';
import { useAppSelector } from '@/store/hooks';
import { getColumn } from '@/theme/column';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { FIELD_HEIGHT } from './SearchInput';

/**
 * An overlap, because on some screens the page would be visible between the header and the band.
 */
const SEAM = 1;

/** On a phone on its side, the keyboard leaves no room for results below headline and field. */
const LOW_WINDOW = 300;

const useHeadStyles = () => {
  const texts = useAppSelector(selectSearchScreenTexts);
  const { isTablet, isLandscape, windowSize } = useDimensions();
  const searchHeadline = windowSize.height < LOW_WINDOW ? '' : texts.searchHeadline;
  const styles = useThemedStyles(createStyles, {
    hasHeadline: searchHeadline !== '',
    isRoomy: isTablet && !isLandscape,
  });
  return { searchHeadline, styles };
};

/** Lists below the head must leave this height free. */
export const useHeadHeight = (): number => useHeadStyles().styles.band.height - SEAM;

type SearchHeadProps = {
  /** The header's progress: when the header hides, the band moves to its place. */
  progress: SharedValue<number>;
  children: ReactNode;
};

/** Keeps the search field visible, however far the list has scrolled. */
export const SearchHead = ({ progress, children }: SearchHeadProps) => {
  const { searchHeadline, styles } = useHeadStyles();
  const { headerHeight, headerInset, safeAreaInsets } = useHeaderInsets();
  const rise = useAnimatedStyle(() => ({
    transform: [{ translateY: -progress.get() * headerHeight }],
  }));
  return (
    <Animated.View
      onFocus={() => reveal(progress)}
      style={[styles.band, { top: headerInset - SEAM }, rise]}
    >
      <View style={[styles.beyondTop, { height: safeAreaInsets.top }]} />
      <View style={styles.column}>
        {searchHeadline ? (
          <View style={styles.highlight}>
            <CustomText.Bold accessibilityRole="header" numberOfLines={1} style={styles.headline}>
              {searchHeadline}
            </CustomText.Bold>
          </View>
        ) : null}
        {children}
      </View>
    </Animated.View>
  );
};

type Params = StyleFactoryParams & { hasHeadline: boolean; isRoomy: boolean };

const createStyles = createStationStyle(({ theme, calcFS, hasHeadline, isRoomy }: Params) => {
  const { colors, fonts, layout, padding } = theme;
  const fontSize = calcFS(fonts.sizes.large);
  const lineHeight = Math.round(1.5 * fontSize);
  const paddingTop = padding.small + (isRoomy ? 18 : 0);
  const headlineHeight = hasHeadline ? lineHeight + padding.main : 0;
  return {
    default: {
      band: {
        position: 'absolute',
        left: 0,
        right: 0,
        zIndex: 1,
        height: SEAM + paddingTop + headlineHeight + FIELD_HEIGHT + padding.main,
        backgroundColor: colors.appBackground,
      },
      // Fills the area behind the status bar while the header is hidden.
      beyondTop: {
        position: 'absolute',
        left: 0,
        right: 0,
        bottom: '100%',
        backgroundColor: colors.appBackground,
      },
      column: {
        ...getColumn(layout, padding.main),
        gap: padding.main,
        paddingTop: SEAM + paddingTop,
      },
      highlight: {
        alignSelf: 'flex-start',
        maxWidth: '100%',
        paddingHorizontal: padding.main,
        backgroundColor: colors.foreground,
      },
      headline: { color: colors.foregroundInvert, fontSize, lineHeight },
    },
    // The same style as the headlines of the rows.
    vivanto: {
      highlight: { backgroundColor: colors.horizontalListHeaderBackground },
      headline: { fontFamily: fonts.families.extraBold, textTransform: 'uppercase' },
    },
  };
});
