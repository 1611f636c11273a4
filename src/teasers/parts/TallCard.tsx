/*
 * Draws a card whose whole surface is one pressable area, with a square picture on top and a block
 * of title and bottom line below it. Whether the caller supplies `buttonTopRightComponent` decides
 * where the top right slot goes: over the picture, or beside the title. The containers around the
 * buttons let touches through and the title column is passive, so a press there that misses a
 * button still reaches the pressable area of `TeaserCard`.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { getTextFactor } from '@/store/slices/globalSettingsSlice';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { type TeaserTemplateProps } from '@/teasers/layouts/templateProps';
import { BottomLine } from './BottomLine';
import { passive, TeaserCard } from './TeaserCard';
import { capitals, hyphenated, Title, TopRightSlot, useImageButtonLook } from './TeaserParts';
import { TeaserPicture } from './TeaserPicture';

/** A large square picture with the texts below it. */
export const TallCard = ({
  style,
  ...props
}: TeaserTemplateProps & { style: StyleProp<ViewStyle> }) => {
  // Tested twice below with opposite results, so the slot is drawn in one place only. Beside the
  // title it can therefore only be the plain icon from `buttonTopRightProps`, or nothing.
  const { title, buttonTopRightComponent } = props;
  const textFactor = useAppSelector(getTextFactor);
  const styles = useThemedStyles(getStyles);
  // Called even if no button lies on the picture, because hooks must run in the same order on each
  // render. `TopRightSlot` hands this look to the caller's component only if there are no
  // `buttonTopRightProps`, which take precedence.
  const look = useImageButtonLook();
  return (
    <TeaserCard
      a11y={props.a11yTeaserPress}
      onLongPress={props.handleTeaserLongPress}
      onPress={() => props.handleTeaserPress?.()}
      style={[styles.card, style]}
    >
      <TeaserPicture {...props} style={styles.image} />
      {buttonTopRightComponent ? (
        <View style={styles.imageButton}>
          <TopRightSlot {...props} look={look} />
        </View>
      ) : null}
      <View style={styles.block}>
        <View style={styles.header}>
          <View style={[styles.texts, passive]}>
            <Title numberOfLines={textFactor === 1 ? 3 : 2} style={styles.title} title={title} />
          </View>
          {buttonTopRightComponent ? null : <TopRightSlot {...props} />}
        </View>
        <BottomLine {...props} separatorHeight={14} style={styles.bottom} />
      </View>
    </TeaserCard>
  );
};

const getStyles = createStationStyle(({ theme, calcFS, textFactor }) => {
  const { border, colors, fonts, layout, padding } = theme;
  // Font size and line height both derive from this value and so scale together: a size of 20
  // gives a line height of 24.
  const titleSize = calcFS(fonts.sizes.baseplus);
  // `TeaserCard` reads the radius of `card` for its focus ring and falls back to its own if that
  // is 0. The heights of `block` and `texts` are minimums, so a short title keeps its room and a
  // long one can grow.
  return {
    default: {
      card: { borderRadius: border.teaser },
      image: { width: '100%', aspectRatio: 1, borderRadius: layout.teaserImageBorderRadius },
      imageButton: { position: 'absolute', top: 5, right: 5, pointerEvents: 'box-none' },
      block: {
        minHeight: layout.teaserNormalHighlightDefaultHeight,
        paddingTop: padding.separationVertical,
        pointerEvents: 'box-none',
      },
      header: { flexDirection: 'row', gap: padding.small, pointerEvents: 'box-none' },
      texts: { flex: 1, minHeight: 60 },
      title: {
        ...hyphenated,
        color: colors.mainText,
        fontSize: titleSize,
        lineHeight: 1.2 * titleSize,
      },
      // The ring of the largest play button would overlap the title.
      bottom: { height: textFactor === 2 ? 50 : 36 },
    },
    vivanto: { title: { fontFamily: fonts.families.extraBold, ...capitals } },
  };
});
