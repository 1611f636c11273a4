/*
 * Loads a row's documents, picks a layout and draws the teasers through the caller's render
 * function. The template key depends on the row, the number of teasers and the NG setting; it also
 * goes to the skeleton that is shown while loading. The template reports the indexes of visible
 * teasers back, and these end up in HorizontalListViewable$, a map from row id to visible items
 * that all mounted rows share.
 */
import { type ComponentType, memo, useCallback, useMemo, useRef } from 'react';
import { type CDSDocument, type OverviewSection } from '@/api/model';
import { isNGEnabled } from '@/config/getters';
import { useObservableEffect } from '@/signals/useObservable';
import { useAppSelector } from '@/store/hooks';
import { getTextFactor } from '@/store/slices/globalSettingsSlice';
import { getSmallProgrammeWidth, isProgramme } from '@/teasers/programmeSizes';
import { getRowTeaserType } from '@/teasers/rowTeaserType';
import { useMaxTeaserWidth } from '@/teasers/teaserWidth';
import { TeaserTypeEnum } from '@/teasers/types';
import { useTheme } from '@/theme/theme';
import { HorizontalListViewable$ } from '@/tracking/impressions';
import { HorizontalListStreamBannerTemplate } from '@/rows/banner/HorizontalListStreamBannerTemplate';
import { DiscoverScreenRefreshObservable } from './refresh';
import { HorizontalListGridOfTwoTemplate } from './HorizontalListGridOfTwoTemplate';
import { type RailHandle } from './Rail';
import { useRowInset } from './RowFrame';
import { getRowTemplateKey, type RowTemplateKey } from './rowRules';
import { RowSkeleton } from './RowSkeleton';
import {
  HorizontalListSingleFullWidthTeaserTemplate,
  HorizontalListSingleStageTeaserTemplate,
  HorizontalListTeaserQuickTemplate,
  HorizontalListTeaserTemplate,
  HorizontalListTemplate,
} from './rowTemplates';
import { type HorizontalListTemplateProps, type RenderTeaser } from './types';
import { useDrawnContent } from './useDrawnContent';
import { useRowDocuments } from './useRowDocuments';

/**
 * The Record type makes the compiler demand a component for each template key.
 */
const templates: Record<RowTemplateKey, ComponentType<HorizontalListTemplateProps>> = {
  base: HorizontalListTemplate,
  gridOfTwo: HorizontalListGridOfTwoTemplate,
  streamBanner: HorizontalListStreamBannerTemplate,
  teaserQuick: HorizontalListTeaserQuickTemplate,
  teaser: HorizontalListTeaserTemplate,
  singleStageTeaser: HorizontalListSingleStageTeaserTemplate,
  singleFullWidthTeaser: HorizontalListSingleFullWidthTeaserTemplate,
};

/**
 * Gives the distance between two snap positions of the row. The hooks run before the first return,
 * because React needs them in the same order on each render.
 */
const useSnapInterval = (row: OverviewSection, teaserType: TeaserTypeEnum): number => {
  const maxWidth = useMaxTeaserWidth(false);
  const { teaserImageStageNGDefaultHeight } = useTheme().layout;
  const textFactor = useAppSelector(getTextFactor);
  const gap = useRowInset();
  const [first] = row.documents;
  // The check of first is needed as well, because every is true for an empty list. The first
  // programme's width then counts for the whole row.
  if (!isNGEnabled() && first && row.documents.every(isProgramme)) {
    const width = getSmallProgrammeWidth(first, row.teaserShape, textFactor);
    // Without a usable width the general rule below applies.
    if (width) return width + gap;
  }
  // With a gap of 16, for example, a highlight height of 200 gives 216, whereas a maximum width of
  // 300 gives 284.
  return isNGEnabled() && teaserType === TeaserTypeEnum.TEASER_NORMAL_HIGHLIGHT
    ? teaserImageStageNGDefaultHeight + gap
    : maxWidth - gap;
};

/** Tells analytics which teasers of the row are visible. */
const publishViewable = (
  rowId: string,
  teasers: readonly CDSDocument[],
  indexes: number[],
): void => {
  // An index without a teaser is dropped, as can happen when the list has become shorter: with two
  // teasers, the indexes 1 and 2 give only the item at 1.
  const items = indexes.flatMap((index) => {
    const item = teasers[index];
    return item ? [{ item, index, hIndex: index }] : [];
  });
  // The new object keeps the entries of the other rows and replaces only this one. If nothing is
  // visible, the row keeps its key with an empty list.
  HorizontalListViewable$.next({ ...HorizontalListViewable$.value, [rowId]: items });
};

type HorizontalListProps = {
  indexv: number;
  lengthv?: number;
  verticalItem: OverviewSection;
  render: RenderTeaser;
  prominence?: string | number;
};

/** One row of a curated page: loads its documents, and draws them in the matching layout. */
export const HorizontalList = memo((props: HorizontalListProps) => {
  // With lengthv left at 0, no index from 0 upwards counts as the last row, since the comparison
  // below is with lengthv - 1. With 5 rows, index 4 is the last.
  const { indexv, lengthv = 0, verticalItem, render, prominence = 'default' } = props;
  const { id = '', teaserSpecs } = verticalItem;
  const { content, handleOnEndReached } = useRowDocuments(verticalItem);
  const { teasers, isLoading, isFetching } = useDrawnContent(content);
  const teaserType = getRowTeaserType(teaserSpecs);
  const snapToInterval = useSnapInterval(verticalItem, teaserType);
  const flatRef = useRef<RailHandle>(null);

  // Does nothing while no rail is attached to the ref, for example during loading.
  const scrollToFirstItem = (): void => flatRef.current?.scrollTo(0, false);
  useObservableEffect(DiscoverScreenRefreshObservable, scrollToFirstItem);

  // Depends on teasers, so that the reported indexes are looked up in the list that is currently
  // drawn.
  const onViewableItemsChanged = useCallback(
    (viewable: number[]) => publishViewable(id, teasers, viewable),
    [id, teasers],
  );

  const itemLength = teasers.length;
  // Worked out before the loading check, because the skeleton needs the key too.
  const templateKey = getRowTemplateKey({
    row: verticalItem,
    // While the teasers load, the page's own data tells how many to expect.
    itemLength: isLoading ? verticalItem.documents.length : itemLength,
    isNextGeneration: isNGEnabled(),
  });
  // Reused until the row or its teasers change, so that other renders don't look like new data to
  // the template.
  const horizontalListData = useMemo(() => ({ ...verticalItem, teasers }), [teasers, verticalItem]);

  if (isLoading) {
    return (
      <RowSkeleton
        row={verticalItem}
        indexv={indexv}
        templateKey={templateKey}
        teaserType={teaserType}
      />
    );
  }
  // Comes after the loading check, so 0 means that there is nothing to draw, not that the teasers
  // are still on their way. All hooks have run by this point.
  if (itemLength === 0) return null;
  const Template = templates[templateKey];
  return (
    <Template
      horizontalListData={horizontalListData}
      itemLength={itemLength}
      teaserType={teaserType}
      snapToInterval={snapToInterval}
      refreshing={isFetching}
      handleOnEndReached={handleOnEndReached}
      onViewableItemsChanged={onViewableItemsChanged}
      flatRef={flatRef}
      lastHorizontalList={indexv === lengthv - 1}
      indexv={indexv}
      prominence={prominence}
      render={render}
    />
  );
});
// The function given to memo is anonymous, so React's tools would have no name to show without
// this.
HorizontalList.displayName = 'HorizontalList';
