/*
 * Draws grey placeholders in the layout that a row will have once its documents are there. The
 * template key picks the layout: a banner, one full-width block, a wrapping grid or a single line
 * of cards. The teaser type sets the shape of each card and the number of grid columns. The header
 * is real if the row is already known, otherwise a placeholder too.
 */
import { View } from 'react-native';
import { type OverviewSection } from '@/api/model';
import { setNotAccessible } from '@/components/a11y/utils';
import { type TeaserTypeEnum } from '@/teasers/types';
import { useLook } from '@/theme/look';
import { getPlaceholderColor } from '@/theme/placeholder';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { BannerSkeleton } from '@/rows/banner/BannerSkeleton';
import { HALF_GAP } from './HorizontalListGridOfTwoTemplate';
import { RowHeader, RowHeaderSkeleton, useRowInset } from './RowFrame';
import { isCenteredRow, isJoinedRow, type RowTemplateKey } from './rowRules';
import { SkeletonCard } from './SkeletonCard';
import { useGridColumns } from './useGrid';

/** The height of the football leagues when they are collapsed. */
export const NetcastSkeleton = () => <View style={useThemedStyles(createStyles).netcast} />;

type RowSkeletonProps = {
  row?: OverviewSection;
  indexv?: number;
  templateKey: RowTemplateKey;
  teaserType: TeaserTypeEnum;
};

/** Keeps the space of a row while its documents load, so that the page doesn't jump. */
export const RowSkeleton = ({ row, indexv = 0, templateKey, teaserType }: RowSkeletonProps) => {
  // All hooks run before the early returns below, since their order must not depend on the
  // template.
  const inset = useRowInset();
  const { isTablet } = useLook();
  const styles = useThemedStyles(createStyles);
  const columns = useGridColumns(teaserType);
  if (templateKey === 'streamBanner') return <BannerSkeleton row={row} />;
  if (templateKey === 'singleFullWidthTeaser') {
    return (
      <View style={styles.row}>
        <NetcastSkeleton />
      </View>
    );
  }
  const isGrid = templateKey === 'gridOfTwo';
  // Undefined if the row isn't known, which leads to a default number of cards; 0 for a row
  // without documents, which leads to no cards.
  const length = row?.documents.length;
  const isCentered = isCenteredRow(templateKey, isTablet);
  // Cards outside the screen would be wasted: 2 on phones and 5 on tablets are drawn at most, or 4
  // and 10 for 'teaserQuick'.
  const inSight = (isTablet ? 5 : 2) * (templateKey === 'teaserQuick' ? 2 : 1);
  // A grid is filled up to whole lines: 7 documents in 3 columns give 3 * 3 = 9 cards, and an
  // unknown row gives one line of 3. Other rows stop at `inSight`, so 8 documents on a phone give
  // 2 cards.
  const cards = isGrid
    ? columns * Math.ceil((length ?? columns) / columns)
    : Math.min(length ?? inSight, inSight);
  // In a grid the basis adds up to 90% per line, which leaves room for the gaps; with 2 columns
  // each card starts at 45% and grows, and a third one wraps. A lone centred card is both first
  // and last, so it gets both automatic margins.
  return (
    <View style={[styles.row, isJoinedRow(templateKey, indexv) ? styles.joined : null]}>
      {row ? (
        <RowHeader row={row} indexv={indexv} hasMore={isGrid || templateKey === 'teaser'} />
      ) : (
        <RowHeaderSkeleton />
      )}
      <View
        {...setNotAccessible()}
        testID="row-skeleton"
        style={[
          styles.cards,
          isGrid
            ? { paddingHorizontal: 2 * inset, rowGap: inset, columnGap: 2 * HALF_GAP }
            : { paddingHorizontal: inset, gap: inset },
          isGrid ? styles.grid : null,
        ]}
      >
        {Array.from({ length: cards }, (_, index) => (
          <View
            key={index}
            style={[
              isGrid ? { flexGrow: 1, flexBasis: `${90 / columns}%` } : null,
              isCentered && index === 0 ? styles.first : null,
              isCentered && index === cards - 1 ? styles.last : null,
            ]}
          >
            <SkeletonCard teaserType={teaserType} isSingle={length === 1} />
          </View>
        ))}
      </View>
    </View>
  );
};

/**
 * If the headline comes to 24 and the padding is 10, `netcast` is 24 + 20 = 44 high on tablets and
 * 24 + 30 + 44 = 98 on phones.
 */
const createStyles = createStationStyle(({ theme, calcFS, isTablet }) => {
  const { padding } = theme;
  const headline = Math.floor(calcFS(theme.fonts.sizes.xlarge) * 1.2);
  return {
    default: {
      // As high as a row with its line below.
      row: { overflow: 'hidden', paddingTop: padding.medium, paddingBottom: padding.xlarge + 1 },
      joined: { paddingBottom: 0 },
      cards: { flexDirection: 'row' },
      grid: { flexWrap: 'wrap' },
      // Centred only if all of them fit.
      first: { marginLeft: 'auto' },
      last: { marginRight: 'auto' },
      netcast: {
        height: headline + (isTablet ? 2 : 3) * padding.main + (isTablet ? 0 : 44),
        backgroundColor: getPlaceholderColor(theme),
      },
    },
  };
});
