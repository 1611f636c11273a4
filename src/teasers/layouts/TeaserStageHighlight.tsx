/*
 * Stacks a gradient, a button slot and the texts on a square picture. The card's width and the
 * gradient's height come from one hook, so both follow from the same measurement. The texts are
 * anchored to the bottom edge, where the gradient is darkest, and a longer title grows upwards
 * into its lighter part.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Platform, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { getTextFactor } from '@/store/slices/globalSettingsSlice';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { BottomLine } from '@/teasers/parts/BottomLine';
import { passive, TeaserCard } from '@/teasers/parts/TeaserCard';
import {
  capitals,
  hyphenated,
  Title,
  TopRightSlot,
  umlautRoom,
  useImageButtonLook,
} from '@/teasers/parts/TeaserParts';
import { TeaserPicture } from '@/teasers/parts/TeaserPicture';
import { useStageSquare } from './stageWidth';
import { type TeaserTemplateProps } from './templateProps';

/** Keeps the texts readable on any picture. */
const shades = ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 1)'] as const;

/** The first line of a long title lies where the shade is still light. */
const shadow = Platform.select<object>({
  web: { textShadow: '0 0 8px rgba(0, 0, 0, 0.5)' },
  default: { textShadowColor: 'rgba(0, 0, 0, 0.5)', textShadowRadius: 8 },
});

/** A large square picture with the texts on its lower part. */
export const TeaserStageHighlight = (props: TeaserTemplateProps) => {
  const { title, isSingleTeaser = false } = props;
  // At factor 1 the title may take three lines, otherwise two, as larger lines would cover more of
  // the picture.
  const textFactor = useAppSelector(getTextFactor);
  const { width, shade } = useStageSquare(isSingleTeaser);
  // The bottom line takes its colour from the title style, so a station that changes the title's
  // colour changes both.
  const styles = useThemedStyles(getStyles);
  const look = useImageButtonLook();
  // The order matters: later children are painted over earlier ones, so the gradient has to come
  // after the picture and before the texts, or it would darken them. It lets touches through, so a
  // press on the shade still reaches the card.
  return (
    <TeaserCard
      a11y={props.a11yTeaserPress}
      onLongPress={props.handleTeaserLongPress}
      onPress={() => props.handleTeaserPress?.()}
      style={[styles.card, { width }]}
    >
      <TeaserPicture {...props} style={styles.image} />
      <LinearGradient colors={shades} style={[styles.shade, { height: shade }]} />
      <View style={styles.corner}>
        <TopRightSlot {...props} look={look} />
      </View>
      <View style={styles.texts}>
        <View style={passive}>
          <Title numberOfLines={textFactor === 1 ? 3 : 2} style={styles.title} title={title} />
        </View>
        <BottomLine {...props} color={styles.title.color} style={styles.bottom} />
      </View>
    </TeaserCard>
  );
};

/**
 * The picture alone gives the card its height, since the other parts are positioned absolutely and
 * take no room. Without its aspectRatio the card could collapse.
 */
const getStyles = createStationStyle(({ theme, calcFS }) => {
  const { border, colors, fonts, layout } = theme;
  // A size of 28 gives a line height of 30.8, rounded up to 31, so three lines take 93.
  const titleSize = calcFS(fonts.sizes.xlarge);
  return {
    default: {
      card: { borderRadius: border.teaser, overflow: 'hidden' },
      image: { width: '100%', aspectRatio: 1, borderRadius: layout.teaserImageBorderRadius },
      shade: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'none' },
      corner: { position: 'absolute', top: 10, right: 10, pointerEvents: 'box-none' },
      texts: { position: 'absolute', left: 10, right: 10, bottom: 10, pointerEvents: 'box-none' },
      bottom: { gap: 6 },
      title: {
        ...hyphenated,
        ...umlautRoom,
        ...shadow,
        color: colors.stageHighlightText,
        fontSize: titleSize,
        lineHeight: Math.ceil(1.1 * titleSize),
      },
    },
    vivanto: { title: { fontFamily: fonts.families.extraBold, ...capitals } },
  };
});
