/*
 * Fills the compact card with a column of title and subtitle and a chevron after it. The column
 * takes the width that the chevron leaves, so the chevron stays at the end of the row however
 * short the texts are.
 */
import { View } from 'react-native';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { CompactCard } from '@/teasers/parts/CompactCard';
import { capitals, hyphenated, SubTitle, Title } from '@/teasers/parts/TeaserParts';
import { type TeaserTemplateProps } from './templateProps';

/** One search result. */
export const TeaserSearch = (props: TeaserTemplateProps) => {
  const styles = useThemedStyles(getStyles);
  // The title is cut after three lines, while no limit is passed for the subtitle.
  return (
    <CompactCard {...props}>
      <View style={styles.texts}>
        <Title numberOfLines={3} style={styles.title} title={props.title} />
        <SubTitle style={styles.subTitle} subTitle={props.subTitle} />
      </View>
      <IconFont name={ICON_FONT.CHEVRON_BOLD_RIGHT} style={styles.chevron} />
    </CompactCard>
  );
};

const getStyles = createStationStyle(({ theme, calcFS, textFactor }) => {
  const { colors, fonts } = theme;
  // The line height is rounded up from this scaled size: 18 gives 21.6, so 22.
  const titleSize = calcFS(fonts.sizes.baseplus);
  return {
    default: {
      texts: { flex: 1, marginTop: textFactor === 1 ? 0 : -2, marginHorizontal: 12 },
      title: {
        ...hyphenated,
        color: colors.mainText,
        fontSize: titleSize,
        lineHeight: Math.ceil(1.2 * titleSize),
      },
      subTitle: { marginTop: 2, color: colors.subText, fontSize: calcFS(fonts.sizes.small) },
      chevron: { alignSelf: 'center', color: colors.foreground, fontSize: 14 },
    },
    vivanto: { title: { fontFamily: fonts.families.extraBold, ...capitals } },
  };
});
