import { type ReactNode } from 'react';
import { TeaserCard } from '@/teasers/parts/TeaserCard';
import { type TeaserA11yProps } from '@/teasers/layouts/templateProps';
import { useMaxTeaserWidth } from '@/teasers/teaserWidth';
import { useLook } from '@/theme/look';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';

type CardLook = { isEmphasised?: boolean; /** The offer has expired. */ isOutlined?: boolean };

type LegacyCardProps = CardLook & {
  children: ReactNode;
  a11y: TeaserA11yProps;
  onPress: () => unknown;
  onLongPress?: () => unknown;
  isSingleTeaser?: boolean;
  /** Overrides the card width of the row. */
  width?: number;
};

/** The common background of all cards of this generation. */
export const LegacyCard = (props: LegacyCardProps) => {
  const { children, a11y, onPress, onLongPress, isSingleTeaser = false, width } = props;
  const { isEmphasised = false, isOutlined = false } = props;
  const styles = useThemedStyles(getStyles, { isEmphasised, isOutlined });
  // Without the space on both sides of the row.
  const rowWidth = useMaxTeaserWidth(isSingleTeaser) - (useLook().isTablet ? 48 : 24);
  return (
    <TeaserCard
      a11y={a11y}
      contentStyle={styles.content}
      onLongPress={onLongPress}
      onPress={onPress}
      style={[styles.card, { width: width ?? rowWidth }]}
    >
      {children}
    </TeaserCard>
  );
};

const getStyles = createStationStyle(
  ({ theme, isEmphasised, isOutlined }: StyleFactoryParams & Required<CardLook>) => {
    const { border, colors, shadows } = theme;
    const ground = isEmphasised ? colors.backgroundInvert : (colors.brightWhite ?? colors.white);
    return {
      default: {
        card: {
          flexGrow: 1,
          // The saved audios have a narrower column than the rows of a page.
          maxWidth: '100%',
          borderRadius: border.teaser,
          overflow: 'hidden',
          backgroundColor: isOutlined ? colors.transparent : ground,
          ...(isOutlined
            ? { borderWidth: 1, borderStyle: 'dashed', borderColor: colors.greyish }
            : null),
        },
        content: { flexGrow: 1 },
      },
      vivanto: {
        // The corners are square, so nothing needs clipping, which would also cut off the shadow.
        card: {
          overflow: 'visible',
          backgroundColor: isOutlined ? colors.transparent : colors.background,
          ...shadows.teaserShadow,
        },
      },
    };
  },
);
