import { type ReactNode } from 'react';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { type TeaserTemplateProps } from '@/teasers/layouts/templateProps';
import { passive, TeaserCard } from './TeaserCard';
import { TeaserPicture } from './TeaserPicture';

/** A small picture with texts beside it; only the card itself can be pressed. */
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
      // Without clipping, because larger text and its umlauts start above the picture.
      card: { width: '100%', borderRadius: teaserImageBorderRadius },
      // Three lines of larger text need the full height.
      row: { flexDirection: 'row', alignItems: textFactor === 1 ? 'center' : 'flex-start' },
      image: {
        width: teaserMiniImageHeight,
        height: teaserMiniImageHeight,
        borderRadius: teaserImageBorderRadius,
      },
    },
  };
});
