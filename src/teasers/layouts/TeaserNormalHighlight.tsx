/*
 * Renders the shared tall card with its props passed on, adding a style that takes the width from
 * the theme's layout.
 */
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { TallCard } from '@/teasers/parts/TallCard';
import { type TeaserTemplateProps } from './templateProps';

/** A narrow card with a large picture on top. */
export const TeaserNormalHighlight = (props: TeaserTemplateProps) => (
  <TallCard {...props} style={useThemedStyles(getStyles).card} />
);

/**
 * For vivanto only the background differs, so the width is given once.
 */
const getStyles = createStationStyle(({ theme: { colors, layout } }) => ({
  default: {
    card: {
      width: layout.teaserImageStageNGDefaultHeight,
      backgroundColor: colors.appBackground,
    },
  },
  vivanto: { card: { backgroundColor: colors.transparent } },
}));
