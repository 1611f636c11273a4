import { type DimensionValue, View } from 'react-native';
import { useStageSquare, useStageWidth } from '@/teasers/layouts/stageWidth';
import { usePlayBoxSize } from '@/teasers/parts/buttonSizes';
import { useMaxTeaserWidth } from '@/teasers/teaserWidth';
import { TeaserTypeEnum } from '@/teasers/types';
import { useLook } from '@/theme/look';
import { getPlaceholderColor } from '@/theme/placeholder';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { useRowInset } from './RowFrame';

type SkeletonCardProps = { teaserType: TeaserTypeEnum; isSingle: boolean };

/** A card with its picture on top; `caption` is the height of the texts below. */
type TallShape = { width: DimensionValue; aspectRatio: number; caption: number };

/**
 * Returns undefined for a type that isn't in the table, which tells `SkeletonCard` to use one of
 * its flat shapes.
 */
const useTallShape = ({ teaserType, isSingle }: SkeletonCardProps): TallShape | undefined => {
  const { theme, calcFS } = useLook();
  // A height in the theme, used as a width here; with an aspect ratio of 1 both sides are equal.
  const narrow = theme.layout.teaserImageStageNGDefaultHeight;
  const stage = useStageWidth(isSingle);
  const square = useStageSquare(isSingle).width;
  const playBox = usePlayBoxSize();
  // Above the play button's line are the padding and the title.
  const highlight = { aspectRatio: 1, caption: 66 + playBox };
  // Room for one title line on a single card and for two otherwise. If `calcFS(22)` returns 22, a
  // line is 28.6, rounded to 29, so the title takes 29 or 58, and the stage caption is 11 + 58 +
  // `playBox` in the second case.
  const stageTitle = (isSingle ? 1 : 2) * Math.round(1.3 * calcFS(22));
  // A `caption` of 0 leaves only the picture: the text box has no height and cuts off its lines.
  const shapes: Partial<Record<TeaserTypeEnum, TallShape>> = {
    [TeaserTypeEnum.MINI_HIGHLIGHT]: { ...highlight, width: '100%' },
    [TeaserTypeEnum.TEASER_NORMAL_HIGHLIGHT]: { ...highlight, width: narrow },
    [TeaserTypeEnum.TEASER_STAGE]: {
      width: stage,
      aspectRatio: 16 / 9,
      caption: 11 + stageTitle + playBox,
    },
    [TeaserTypeEnum.TEASER_STAGE_HIGHLIGHT]: { width: square, aspectRatio: 1, caption: 0 },
  };
  return shapes[teaserType];
};

/**
 * Two bars for title and text, used both below a picture and beside one. Their widths are
 * percentages of the space that is left.
 */
const Lines = () => {
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.lines}>
      <View style={[styles.block, styles.title]} />
      <View style={[styles.block, styles.line]} />
    </View>
  );
};

/** The same size as the card that replaces it. */
export const SkeletonCard = (props: SkeletonCardProps) => {
  const { teaserType, isSingle } = props;
  const tall = useTallShape(props);
  // The inset is taken off on both sides: a maximum width of 360 and an inset of 16 leave 328. It
  // is worked out for every type, because hooks can't wait for the checks below.
  const wide = useMaxTeaserWidth(isSingle) - 2 * useRowInset();
  const styles = useThemedStyles(createStyles);
  if (teaserType === TeaserTypeEnum.QUICK) return <View style={[styles.block, styles.pill]} />;
  if (tall) {
    const { width, aspectRatio, caption } = tall;
    return (
      <View style={[styles.card, { width }]}>
        <View style={[styles.block, { aspectRatio }]} />
        <View style={[styles.caption, { height: caption }]}>
          <Lines />
        </View>
      </View>
    );
  }
  // A mini card fills its parent, so the grid or row around it decides the width; the other flat
  // cards bring their own.
  const isMini = teaserType === TeaserTypeEnum.MINI;
  return (
    <View style={[styles.card, styles.row, isMini ? styles.mini : { width: wide }]}>
      <View style={[styles.block, isMini ? styles.smallSquare : styles.square]} />
      <Lines />
    </View>
  );
};

/**
 * Only the pill grows with the font scale here: if `calcFS(12)` returns 12, its height is 14 + 14
 * = 28. `flexShrink: 0` keeps cards at full width when they don't all fit in the line.
 */
const createStyles = createStationStyle(({ theme, calcFS }) => {
  const { layout, padding } = theme;
  const { teaserImageNGDefaultHeight: square, teaserMiniImageHeight: smallSquare } = layout;
  return {
    default: {
      block: {
        borderRadius: layout.teaserImageBorderRadius,
        backgroundColor: getPlaceholderColor(theme),
      },
      card: { flexShrink: 0 },
      row: { flexDirection: 'row', gap: padding.main },
      mini: { width: '100%' },
      square: { width: square, height: square },
      smallSquare: { width: smallSquare, height: smallSquare },
      caption: { overflow: 'hidden' },
      lines: { flex: 1, gap: padding.small, paddingTop: padding.separationVertical + 4 },
      title: { height: 14, width: '90%' },
      line: { height: 10, width: '60%' },
      pill: { width: 96, height: Math.round(1.2 * calcFS(12)) + 14, borderRadius: 40 },
    },
  };
});
