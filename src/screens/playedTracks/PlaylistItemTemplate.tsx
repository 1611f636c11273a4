/*
 * Draws one played track as a row: the time and a piece of timeline on the left, a box with cover
 * and texts on the right. The same content goes into a button when onItemPress is given and into a
 * plain labelled group otherwise, and both carry one spoken sentence for the whole track. The
 * window's width decides whether there is a cover, while transparent strips the box for use on
 * another background. Station themes override single styles at the end.
 */
import { View } from 'react-native';
import { getCoverDefaultImage } from '@/api/images';
import { readTime, setNotAccessible } from '@/components/a11y/utils';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { CustomImage } from '@/components/images/FallbackImage';
import { CustomText } from '@/components/text/CustomText';
import { useWidthInFontSizes } from '@/theme/look';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { type PlaylistItemTemplateProps } from './PlaylistItem';
import { AHEAD, soats } from './trackTexts';

/** In font sizes: in a narrower window, the titles beside a cover would break within words. */
const LEAST_WIDTH = 14;

/** Title and artist beside the cover; a line connects the tracks. */
export const PlaylistItemTemplate = (props: PlaylistItemTemplateProps) => {
  // The empty default keeps the word "undefined" out of the spoken label and gives onItemPress a
  // string in any case.
  const { title = '', time, isAhead, isCurrentlyPlaying, transparent, onItemPress } = props;
  const { index, itemLength, first, last, coverBaseUrl } = props;
  // A list such as ['A', 'B'] becomes 'A, B', and a missing value becomes an empty string, which
  // drops the second text line below. The press handler receives this joined text, not the
  // original list.
  const interpret = soats(props.interpret, ', ');
  const hasCoverRoom = useWidthInFontSizes('baseplus') >= LEAST_WIDTH;
  const styles = useThemedStyles(createStyles);
  // The index counts from 0, so index 0 of 3 is read as "Element 1 von 3". Both numbers refer to
  // the group the caller passes: one hour in the long list, all rows in the preview.
  const label = `Element ${index + 1} von ${itemLength} - Titel um ${readTime(time)} - ${interpret} - ${title}`;
  // Later entries win, so bare must follow box to override its corners and background.
  const box = [styles.box, transparent ? styles.bare : null];
  const content = (
    <View {...setNotAccessible()} style={styles.content}>
      {hasCoverRoom ? (
        <CustomImage
          source={{ uri: coverBaseUrl || getCoverDefaultImage() }}
          format="square-xs"
          defaultImageUrl={getCoverDefaultImage()}
          containerStyle={styles.cover}
        />
      ) : null}
      <View style={[styles.texts, transparent ? styles.bareTexts : null]}>
        <CustomText.Bold style={styles.title}>{title}</CustomText.Bold>
        {interpret ? <CustomText style={styles.interpret}>{interpret}</CustomText> : null}
      </View>
    </View>
  );
  // At the first and last track the outer half of the line turns transparent instead of being left
  // out. Both halves have flex 1, so removing one would push the dot away from the middle of the
  // row.
  return (
    <View style={styles.row}>
      <View {...setNotAccessible()} style={styles.left}>
        <CustomText.Bold numberOfLines={1} style={styles.time}>
          {isAhead ? AHEAD : time}
        </CustomText.Bold>
        <View style={styles.timeline}>
          <View style={[styles.line, first ? styles.noLine : null]} />
          {isCurrentlyPlaying ? (
            <View testID="on-air" style={styles.ring}>
              <View style={styles.centre} />
            </View>
          ) : (
            <View style={styles.dot} />
          )}
          <View style={[styles.line, last ? styles.noLine : null]} />
        </View>
      </View>
      {onItemPress ? (
        <CustomTouchableOpacity
          accessible
          accessibilityRole="button"
          accessibilityLabel={label}
          onPress={() => onItemPress({ interpret, title })}
          style={box}
        >
          {content}
        </CustomTouchableOpacity>
      ) : (
        <View accessible role="group" accessibilityLabel={label} style={box}>
          {content}
        </View>
      )}
    </View>
  );
};

const createStyles = createStationStyle(({ theme, calcFS, isTablet }) => {
  const { colors, padding, fonts, border } = theme;
  // Also the least height of the content, so a row without a cover stays as high as one with it,
  // and longer texts can still stretch it.
  const coverSize = isTablet ? 80 : 66;
  // Already scaled by calcFS, so the time column's width follows the font: a size of 20 gives 3.2
  // * 20 = 64.
  const timeSize = calcFS(fonts.sizes.base);
  // The vertical margin sits on the box and not on the row, so the timeline, which stretches to
  // the row's full height, isn't interrupted between tracks. Inside the ring, 20 minus two borders
  // of 2 leaves 16, which puts 3 around the centre of 10.
  return {
    default: {
      row: { flexDirection: 'row' },
      left: { flexDirection: 'row', alignItems: 'center' },
      // The same width for all times, so that the dots are aligned.
      time: {
        minWidth: 3.2 * timeSize,
        color: colors.foreground,
        fontSize: timeSize,
        fontVariant: ['tabular-nums'],
      },
      timeline: { alignSelf: 'stretch', width: 28, alignItems: 'center' },
      line: { flex: 1, width: 2, backgroundColor: colors.teaserSeparator },
      noLine: { backgroundColor: colors.transparent },
      dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.grey },
      ring: {
        width: 20,
        height: 20,
        borderRadius: 10,
        borderWidth: 2,
        borderColor: colors.secondaryColor,
        alignItems: 'center',
        justifyContent: 'center',
      },
      centre: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.secondaryColor },
      box: {
        flex: 1,
        marginVertical: padding.small / 2,
        borderRadius: border.teaser,
        overflow: 'hidden',
        backgroundColor: colors.background,
      },
      bare: { borderRadius: 0, backgroundColor: colors.transparent },
      content: { flexDirection: 'row', alignItems: 'center', minHeight: coverSize },
      cover: { width: coverSize, height: coverSize },
      texts: {
        flex: 1,
        gap: 2,
        paddingHorizontal: padding.main,
        paddingVertical: padding.small,
      },
      // Without a background there is no edge to keep away from, and long words need the room.
      bareTexts: { paddingRight: 0 },
      title: {
        color: colors.mainText,
        fontSize: calcFS(fonts.sizes.baseplus),
        lineHeight: 1.25 * calcFS(fonts.sizes.baseplus),
      },
      interpret: {
        color: colors.subText,
        fontSize: calcFS(fonts.sizes.base),
        lineHeight: 1.3 * calcFS(fonts.sizes.base),
      },
    },
    // In this theme the usual background is that of the page.
    orbela: { box: { backgroundColor: colors.white } },
    qrx3: { cover: { display: 'none' } },
  };
});
