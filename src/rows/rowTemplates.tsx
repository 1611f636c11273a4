/*
 * Puts together the templates that draw a row: each wraps its content in a `RowFrame`, and all but
 * the football one fill it with a `TeaserRail`. The row's props go on unchanged as `list`, so the
 * templates differ only in gaps, widths, snapping, centring and decoration. The rules for joined
 * and centred rows come from `rowRules`.
 */
import { lazily } from '@/components/lazily';
import { selectDiscoverScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { useMaxTeaserWidth } from '@/teasers/teaserWidth';
import { QUICK_TOUCH_MARGIN } from '@/teasers/layouts/TeaserQuick';
import { TeaserTypeEnum } from '@/teasers/types';
import { useLook } from '@/theme/look';
import { useTheme } from '@/theme/theme';
import { RowFrame, useRowInset } from './RowFrame';
import { NetcastSkeleton } from './RowSkeleton';
import { isCenteredRow, isJoinedRow } from './rowRules';
import { TeaserRail } from './TeaserRail';
import { type HorizontalListTemplateProps } from './types';

const QUICK_GAP = 8;

export const HorizontalListTemplate = (props: HorizontalListTemplateProps) => (
  <RowFrame list={props} hasBackdrop hasSeparator>
    <TeaserRail list={props} gap={useRowInset()} hasSnap hasFooter />
  </RowFrame>
);

export const HorizontalListTeaserQuickTemplate = (props: HorizontalListTemplateProps) => {
  // Only the second row, with `indexv` 1, is joined. It has no separator, and neither has the last
  // row; a quick row at 3 with others below it has one.
  const isJoined = isJoinedRow('teaserQuick', props.indexv);
  return (
    <RowFrame
      list={props}
      hasSeparator={!props.lastHorizontalList && !isJoined}
      isJoined={isJoined}
    >
      <TeaserRail
        list={props}
        isSingleTeaser={false}
        gap={QUICK_GAP}
        touchMargin={QUICK_TOUCH_MARGIN}
        isCentered={isCenteredRow('teaserQuick', useLook().isTablet)}
      />
    </RowFrame>
  );
};

/**
 * A highlight takes its width from a fixed layout size of the theme. Other teasers leave an inset
 * on both sides: with a maximum of 400 and an inset of 16, the width is 368. The hooks run before
 * the choice because React needs them in the same order on each render.
 */
const useItemWidth = (teaserType: TeaserTypeEnum, isSingle: boolean): number => {
  const maxWidth = useMaxTeaserWidth(isSingle);
  const { teaserImageStageNGDefaultHeight } = useTheme().layout;
  const inset = useRowInset();
  return teaserType === TeaserTypeEnum.TEASER_NORMAL_HIGHLIGHT
    ? teaserImageStageNGDefaultHeight
    : maxWidth - 2 * inset;
};

export const HorizontalListTeaserTemplate = (props: HorizontalListTemplateProps) => {
  const itemWidth = useItemWidth(props.teaserType, props.itemLength === 1);
  return (
    <RowFrame list={props} hasMore hasSeparator={!props.lastHorizontalList}>
      <TeaserRail
        list={props}
        itemWidth={itemWidth}
        gap={useRowInset()}
        hasSnap
        hasFooter
        firstCount={2}
        endDistance={0.5}
      />
    </RowFrame>
  );
};

/**
 * `isCenteredRow` is true for this key on phones and tablets alike, so the rail is always asked to
 * centre its cards.
 */
export const HorizontalListSingleStageTeaserTemplate = (props: HorizontalListTemplateProps) => (
  <RowFrame list={props} hasBackdrop={useTheme().id !== 'vivanto'} hasSeparator>
    <TeaserRail
      list={props}
      gap={useRowInset()}
      isPaged={false}
      isCentered={isCenteredRow('singleStageTeaser', useLook().isTablet)}
      hasFooter
    />
  </RowFrame>
);

/** Most pages have no football, so its code loads with the first row that needs it. */
const TeaserNetcast = lazily(
  async () => (await import('./football/TeaserNetcast')).TeaserNetcast,
  NetcastSkeleton,
  false,
);

/** A single document that fills the row: the football leagues. */
export const HorizontalListSingleFullWidthTeaserTemplate = (props: HorizontalListTemplateProps) => {
  // Undefined if the row has no teasers; the frame is then drawn without content.
  const [item] = props.horizontalListData.teasers;
  // This hook and the next must stay above the early return, or the number of hooks would change
  // once the texts arrive.
  const hasBackdrop = useTheme().id !== 'vivanto';
  const { netcast } = useAppSelector(selectDiscoverScreenTexts);
  // A station leaves these texts out if it doesn't want to show football.
  if (!netcast) return null;
  return (
    <RowFrame list={props} hasBackdrop={hasBackdrop} hasSeparator>
      {item ? <TeaserNetcast item={item} /> : null}
    </RowFrame>
  );
};
