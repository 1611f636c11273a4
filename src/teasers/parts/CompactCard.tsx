import { type ReactNode } from 'react';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { type TeaserTemplateProps } from '@/teasers/layouts/templateProps';
import { passive, TeaserCard } from './TeaserCard';
import { TeaserPicture } from './TeaserPicture';

/** A small picture with texts beside it, and nothing to press but the card itself. */
export const CompactCard = ({
  children,
  ...props
}: TeaserTemplateProps & { children: ReactNode }) => {
  const styles = useThemedStyles(getStyles);
  return (
    <TeaserCard
      a11y={props.a11yTeaserPress}
      onPress={() => props.handleTeaserPress?.()}
      pressedOpacity={0.8}
      style={styles.card}
      contentStyle={[styles.row, passive]}
    >
      <TeaserPicture {...props} resizeMode="contain" style={styles.image} />
      {children}
    </TeaserCard>
  );
};

const getStyles = createStationStyle(({ theme, textFactor }) => {
  const { teaserImageBorderRadius, teaserMiniImageHeight } = theme.layout;
  return {
    default: {
      // Nothing is cut off: a larger type begins a little above the picture, its umlauts even higher.
      card: { width: '100%', borderRadius: teaserImageBorderRadius },
      // Three lines of a larger type need all the height there is.
      row: { flexDirection: 'row', alignItems: textFactor === 1 ? 'center' : 'flex-start' },
      image: {
        width: teaserMiniImageHeight,
        height: teaserMiniImageHeight,
        borderRadius: teaserImageBorderRadius,
      },
    },
  };
});
