/*
 * Builds a card whose width comes from a hook and whose picture height is derived from that width.
 * Below the picture, the title shares a line with the top right slot, and the bottom line follows.
 * The number of title lines is chosen first and then used twice, as the limit of the title and as
 * the room reserved for it in the styles, so the two can't drift apart.
 */
import { View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { getTextFactor } from '@/store/slices/globalSettingsSlice';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { BottomLine } from '@/teasers/parts/BottomLine';
import { passive, TeaserCard } from '@/teasers/parts/TeaserCard';
import { capitals, hyphenated, Title, TopRightSlot } from '@/teasers/parts/TeaserParts';
import { TeaserPicture } from '@/teasers/parts/TeaserPicture';
import { useStageWidth } from './stageWidth';
import { type TeaserTemplateProps } from './templateProps';

/** A wide picture with a large title below it. */
export const TeaserStage = (props: TeaserTemplateProps) => {
  // A card that doesn't say it is single is treated as one of a row and gets the minimum heights
  // below.
  const { title, subTitle, isSingleTeaser = false } = props;
  // Without a subtitle, a larger title in one line wouldn't tell similar cards apart.
  const titleLines = useAppSelector(getTextFactor) === 1 || !subTitle ? 2 : 1;
  // The picture is 16:9 and its height is rounded to a whole number: a width of 350 gives 196.875,
  // so 197. Both values are set inline, as the style factory isn't given the width.
  const width = useStageWidth(isSingleTeaser);
  const styles = useThemedStyles(getStyles, { titleLines, isSingleTeaser });
  return (
    <TeaserCard
      a11y={props.a11yTeaserPress}
      onLongPress={props.handleTeaserLongPress}
      onPress={() => props.handleTeaserPress?.()}
      style={{ width }}
    >
      <TeaserPicture
        {...props}
        format="TeaserAufmacher"
        style={[styles.image, { height: Math.round((width * 9) / 16) }]}
      />
      <View style={styles.block}>
        <View style={styles.header}>
          <View style={[styles.texts, passive]}>
            <Title numberOfLines={titleLines} style={styles.title} title={title} />
          </View>
          <TopRightSlot {...props} />
        </View>
        <BottomLine {...props} separatorHeight={0} style={styles.bottom} />
      </View>
    </TeaserCard>
  );
};

type Params = StyleFactoryParams & { titleLines: number; isSingleTeaser: boolean };

/**
 * In a row, a title of one line still takes the room of titleLines lines, so the bottom lines of
 * neighbouring cards start at the same height.
 */
const getStyles = createStationStyle(({ theme, calcFS, titleLines, isSingleTeaser }: Params) => {
  const { border, colors, fonts, padding } = theme;
  const fontSize = calcFS(theme.id === 'vivanto' ? 24 : 22);
  // With a font size of 22 this is 28.6, rounded to 29, so two title lines reserve 58.
  const lineHeight = Math.round(1.3 * fontSize);
  return {
    default: {
      image: { width: '100%', borderRadius: border.teaser },
      block: {
        // Gives all cards in a row the same height, however long their titles are.
        minHeight: isSingleTeaser ? undefined : 90,
        paddingTop: padding.separationVertical,
        pointerEvents: 'box-none',
      },
      // Without the gap, the menu's dots would look like the ellipsis of a cut title.
      header: { flexDirection: 'row', gap: padding.small, pointerEvents: 'box-none' },
      texts: { flex: 1, minHeight: isSingleTeaser ? undefined : titleLines * lineHeight },
      title: { ...hyphenated, fontSize, lineHeight, color: colors.mainText },
      bottom: { paddingBottom: 5 },
    },
    vivanto: { title: { fontFamily: fonts.families.extraBold, ...capitals } },
  };
});
