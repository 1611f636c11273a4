/*
 * Draws the Discover page as a vertical list of rows. Page, loading flag and refresh come in as
 * props; this component adds what surrounds the rows: the storm warning as the list's header, a
 * skeleton during the first load, insets tied to the collapsible header, and a background colour
 * that depends on the first row.
 */
import { CDSTeaserTypeEnum, type DiscoverPage, type OverviewSection } from '@/api/model';
import { afterwards } from '@/components/lazily';
import { Page } from '@/components/layout/Page';
import { useHeaderInsets } from '@/components/layout/headerInsets';
import { selectGeneralScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { useCollapsibleHeader } from '@/navigation/CollapsibleHeader';
import { useTheme } from '@/theme/theme';
import { PageSkeleton } from './PageSkeleton';
import { type GetCardProps } from '@/rows/CuratedRow';
import { useListTop } from '@/rows/useListTop';
import { type PlacedRow, VerticalList } from '@/rows/VerticalList';

/** Storms are rare, so the first rows don't wait for this. */
const TeaserStormWarning = afterwards(
  async () => (await import('./TeaserStormWarning')).TeaserStormWarning,
);

/**
 * Defined outside of the component, so the list gets the same function on each render. A row that
 * doesn't set `showSeries` has its subtitle hidden, since `!undefined` is true.
 */
const getCardProps: GetCardProps = (row) => {
  const { prominence = 'default', showSeries, teaserShape } = row;
  return { prominence, showSeries, hideSubTitle: !showSeries, forcedShape: teaserShape };
};

type DiscoverScreenTemplateProps = {
  /**
   * Undefined until the page is there. If loading has failed, `isLoading` is false as well, and
   * the list gets neither rows nor a skeleton.
   */
  page?: DiscoverPage;
  /** True while the page loads for the first time. */
  isLoading: boolean;
  refresh: () => void;
};

/** The colour at the top of the page, also visible when it is pulled down. */
const usePageColor = (firstRow?: OverviewSection): string => {
  const { roundedBackgroundStart, appBackground } = useTheme().colors;
  const { hasRoundedBackground } = useAppSelector(selectGeneralScreenTexts);
  // Without a page there is no first row. The comparison is then false, and the plain app
  // background is used.
  const isBanner = firstRow?.teaserSpecs?.teaserType === CDSTeaserTypeEnum.BannerTeaserListe;
  return hasRoundedBackground && isBanner ? roundedBackgroundStart : appBackground;
};

export const DiscoverScreenTemplate = (props: DiscoverScreenTemplateProps) => {
  const { page, isLoading, refresh } = props;
  // Stays undefined while there is no page, which differs from a page with an empty list of rows.
  const items = page?.items;
  const insets = useHeaderInsets({ scrollViewOnScroll: useCollapsibleHeader() });
  const { listRef } = useListTop<PlacedRow>('Discover', insets);

  return (
    <Page>
      <VerticalList
        data={items}
        getCardProps={getCardProps}
        listRef={listRef}
        ListHeaderComponent={<TeaserStormWarning />}
        insets={insets}
        backgroundColor={usePageColor(items?.[0])}
        placeholder={isLoading ? <PageSkeleton /> : null}
        refresh={refresh}
      />
    </Page>
  );
};
