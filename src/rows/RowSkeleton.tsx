import { View } from 'react-native';
import { type OverviewSection } from '@/api/model';
import { setNotAccessible } from '@/components/a11y/utils';
import { deviceFacts } from '@/platform/deviceFacts';
import { getMaxTeaserWidth, TeaserTypeEnum } from '@/teasers/types';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { BannerSkeleton } from '@/rows/banner/BannerSkeleton';
import { RowHeader, RowHeaderSkeleton, useRowInset } from './RowFrame';
import { type RowTemplateKey } from './rowRules';

/** A card with its picture at the left, as most rows have them. */
const WideCard = () => {
  const styles = useThemedStyles(createStyles);
  return (
    <View style={[styles.wide, { width: getMaxTeaserWidth(false) - 2 * useRowInset() }]}>
      <View style={[styles.block, styles.square]} />
      <View style={styles.lines}>
        <View style={[styles.block, styles.title]} />
        <View style={[styles.block, styles.line]} />
      </View>
    </View>
  );
};

/** A card with its picture on top. */
const TallCard = () => {
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.tall}>
      <View style={[styles.block, styles.picture]} />
      <View style={styles.caption}>
        <View style={[styles.block, styles.title]} />
        <View style={[styles.block, styles.line]} />
      </View>
    </View>
  );
};

/** As high as the football leagues are when they are closed. */
export const NetcastSkeleton = () => <View style={useThemedStyles(createStyles).netcast} />;

const tallTypes: readonly TeaserTypeEnum[] = [
  TeaserTypeEnum.TEASER_NORMAL_HIGHLIGHT,
  TeaserTypeEnum.TEASER_STAGE,
  TeaserTypeEnum.TEASER_STAGE_HIGHLIGHT,
];

type RowSkeletonProps = {
  row?: OverviewSection;
  templateKey: RowTemplateKey;
  teaserType: TeaserTypeEnum;
};

/** Keeps the place of a row while its documents load, so that nothing jumps when they come. */
export const RowSkeleton = ({ row, templateKey, teaserType }: RowSkeletonProps) => {
  const inset = useRowInset();
  const styles = useThemedStyles(createStyles);
  if (templateKey === 'streamBanner') return <BannerSkeleton row={row} />;
  if (templateKey === 'singleFullWidthTeaser') {
    return (
      <View style={styles.row}>
        <NetcastSkeleton />
      </View>
    );
  }
  const Card = tallTypes.includes(teaserType) ? TallCard : WideCard;
  return (
    <View style={styles.row}>
      {row ? (
        <RowHeader horizontalListData={{ ...row, teasers: [] }} itemLength={0} indexv={0} />
      ) : (
        <RowHeaderSkeleton />
      )}
      <View
        {...setNotAccessible()}
        testID="row-skeleton"
        style={[styles.cards, { paddingHorizontal: inset, gap: inset }]}
      >
        {Array.from({ length: deviceFacts.isTablet() ? 5 : 2 }, (_, index) => (
          <Card key={index} />
        ))}
      </View>
    </View>
  );
};

const createStyles = createStationStyle(({ theme, calcFS, isTablet }) => {
  const { layout, padding, colors } = theme;
  const headline = Math.floor(calcFS(theme.fonts.sizes.xlarge) * 1.2);
  const picture = layout.teaserImageStageNGDefaultHeight;
  return {
    default: {
      // As high as a row with its line below.
      row: { overflow: 'hidden', paddingTop: padding.medium, paddingBottom: padding.xlarge + 1 },
      cards: { flexDirection: 'row' },
      netcast: {
        height: headline + (isTablet ? 2 : 3) * padding.main + (isTablet ? 0 : 44),
        backgroundColor: colors.teaserSeparator,
        opacity: 0.5,
      },
      block: {
        borderRadius: layout.teaserImageBorderRadius,
        backgroundColor: colors.teaserSeparator,
        opacity: 0.5,
      },
      wide: { flexDirection: 'row', flexShrink: 0, height: layout.teaserImageNGDefaultHeight },
      square: { width: layout.teaserImageNGDefaultHeight },
      lines: { flex: 1, gap: padding.small, paddingLeft: padding.main, paddingTop: 4 },
      tall: { width: picture, flexShrink: 0 },
      picture: { height: picture },
      caption: {
        height: 102,
        gap: padding.small,
        paddingTop: padding.separationVertical + 4,
      },
      title: { height: 14, width: '90%' },
      line: { height: 10, width: '60%' },
    },
  };
});
