/*
 * Lays out a row of fixed height: a square picture, then a column with the title and subtitle
 * above a line of meta data and a button slot. The press hook hands the card two handlers that
 * share one ref: the first notes where a touch is, the second compares that point with the press
 * and drops it if the finger moved too far. The text factor from the store sets how many lines
 * each text gets, and the style factory adapts heights and gaps to its own textFactor.
 */
import { useRef } from 'react';
import { type GestureResponderEvent, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { getTextFactor } from '@/store/slices/globalSettingsSlice';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { passive, TeaserCard } from '@/teasers/parts/TeaserCard';
import {
  BottomRightSlot,
  capitals,
  hyphenated,
  SubTitle,
  TeaserMeta,
  Title,
  TopRightSlot,
} from '@/teasers/parts/TeaserParts';
import { TeaserPicture } from '@/teasers/parts/TeaserPicture';
import { type TeaserTemplateProps } from './templateProps';

type Point = { pageX?: number; pageY?: number };

/** A finger slips a little in a tap. Swipes of the card or its row go further. */
const MAX_MOVE = 10;

/** A key press has no position, so it counts as still. */
const isStillPress = (start: Point | null, end?: Point): boolean => {
  // Without a horizontal position on both sides there is nothing to compare, so the press goes
  // through. This also covers a press handler called without an event.
  if (start?.pageX === undefined || end?.pageX === undefined) return true;
  // Each axis is judged alone, and the limit itself still counts: from (100, 200) to (110, 190) is
  // still, to (111, 200) is not.
  const isNear = (a = 0, b = 0): boolean => Math.abs(a - b) <= MAX_MOVE;
  return isNear(start.pageX, end.pageX) && isNear(start.pageY, end.pageY);
};

/** Ignores presses that start a swipe on the teaser's row. */
const useStillPress = (onPress?: () => unknown) => {
  // A ref keeps the point across renders between touch and press, and setting it causes no render.
  const start = useRef<Point | null>(null);
  return {
    onTouch: ({ nativeEvent }: GestureResponderEvent): void => {
      start.current = { pageX: nativeEvent.pageX, pageY: nativeEvent.pageY };
    },
    onPress: (event?: GestureResponderEvent): void => {
      // Has to be worked out before the reset below, since an empty start point makes any press
      // count as still.
      const isStill = isStillPress(start.current, event?.nativeEvent);
      // The next press may come from a key.
      start.current = null;
      // The handler gets no event, and a promise that it returns is not awaited.
      if (isStill) void onPress?.();
    },
  };
};

/** A row with a square picture at its left. */
export const TeaserNormal = (props: TeaserTemplateProps) => {
  const { title, subTitle, dateTimeDuration = ' ' } = props;
  // At factor 1 both texts may take two lines. At factor 2 a card with a subtitle gets one line
  // for each, and a card without one keeps two for the title.
  const textFactor = useAppSelector(getTextFactor);
  // The largest text has room for either a second line or a subtitle.
  const titleLines = textFactor === 2 && subTitle ? 1 : 2;
  const styles = useThemedStyles(getStyles);
  // The card needs both handlers: with onPress alone no start point would be noted, and swipes
  // would open the teaser.
  const press = useStillPress(props.handleTeaserPress);
  return (
    <TeaserCard
      a11y={props.a11yTeaserPress}
      onLongPress={props.handleTeaserLongPress}
      {...press}
      style={styles.card}
      contentStyle={styles.row}
    >
      <TeaserPicture {...props} resizeMode="contain" style={styles.image} />
      <View style={styles.column}>
        <View style={styles.header}>
          <View style={[styles.texts, passive]}>
            <Title numberOfLines={titleLines} style={styles.title} title={title} />
            <SubTitle
              numberOfLines={textFactor === 1 ? 2 : 1}
              style={styles.subTitle}
              subTitle={subTitle}
            />
          </View>
          <TopRightSlot {...props} />
        </View>
        <View style={styles.bottom}>
          <View style={[styles.meta, props.isLive ? styles.live : null, passive]}>
            <TeaserMeta dateTimeDuration={dateTimeDuration} isLive={props.isLive} />
          </View>
          <BottomRightSlot {...props} />
        </View>
      </View>
    </TeaserCard>
  );
};

const getStyles = createStationStyle(({ theme, calcFS, textFactor }) => {
  const { border, colors, fonts, layout, padding } = theme;
  // One number is the height of card and row and both sides of the picture, so the picture stays
  // square and fills the row.
  const height = layout.teaserImageNGDefaultHeight;
  // Line heights follow the scaled sizes: a title size of 16 gives 19.2, rounded up to 20.
  const titleSize = calcFS(fonts.sizes.baseplus);
  const subTitleSize = calcFS(fonts.sizes.small);
  return {
    default: {
      card: {
        width: '100%',
        height,
        borderRadius: border.teaser,
        backgroundColor: colors.appBackground,
      },
      row: { height, flexDirection: 'row', overflow: 'hidden', pointerEvents: 'box-none' },
      image: { width: height, height, borderRadius: layout.teaserImageBorderRadius },
      column: { flex: 1, justifyContent: 'space-between', pointerEvents: 'box-none' },
      header: {
        flexDirection: 'row',
        // The larger icon fills its button.
        gap: textFactor === 2 ? padding.small : 0,
        paddingLeft: padding.main,
        pointerEvents: 'box-none',
      },
      // With the largest text size the buttons need some of this height.
      texts: { flex: 1, minHeight: textFactor === 2 ? 60 : 70 },
      title: {
        ...hyphenated,
        color: colors.mainText,
        fontSize: titleSize,
        lineHeight: Math.ceil(1.2 * titleSize),
      },
      subTitle: {
        marginTop: textFactor === 1 ? 3 : 0,
        color: colors.subText,
        fontSize: subTitleSize,
        lineHeight: Math.round(1.25 * subTitleSize),
      },
      bottom: {
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        pointerEvents: 'box-none',
      },
      meta: { flex: 1, paddingLeft: padding.main },
      live: { paddingLeft: padding.separationHorizontal },
    },
    vivanto: {
      card: { backgroundColor: colors.black },
      title: { fontFamily: fonts.families.extraBold, ...capitals },
      subTitle: { ...capitals },
    },
  };
});
