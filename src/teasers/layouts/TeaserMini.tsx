import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { CompactCard } from '@/teasers/parts/CompactCard';
import { capitals, hyphenated, Title } from '@/teasers/parts/TeaserParts';
import { type TeaserTemplateProps } from './templateProps';

/** A small picture and the title: two of them share a line. */
export const TeaserMini = (props: TeaserTemplateProps) => {
  const styles = useThemedStyles(getStyles);
  return (
    <CompactCard {...props}>
      <Title numberOfLines={3} style={styles.title} title={props.title} />
    </CompactCard>
  );
};

const getStyles = createStationStyle(({ theme, calcFS, textFactor }) => {
  const { colors, fonts } = theme;
  const size = calcFS(fonts.sizes.small);
  return {
    default: {
      title: {
        ...hyphenated,
        flex: 1,
        minWidth: 0,
        marginTop: textFactor === 1 ? 0 : -2,
        // No right margin: the next column has its own, and long words need the full width.
        marginLeft: 12,
        color: colors.mainText,
        fontSize: size,
        lineHeight: Math.round(1.25 * size),
      },
    },
    vivanto: { title: { fontFamily: fonts.families.extraBold, ...capitals } },
  };
});
