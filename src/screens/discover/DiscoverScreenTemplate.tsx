import { type FlashListRef } from '@shopify/flash-list';
import { type ReactNode, useCallback, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { CDSTeaserTypeEnum, type DiscoverPage, type OverviewSection } from '@/api/model';
import {
  useAnimations,
  useIsAccessbilityHidden,
  useScreenReader,
} from '@/components/a11y/screenReader';
import { Background } from '@/components/layout/Background';
import { useHeaderInsets } from '@/components/layout/headerInsets';
import { selectGeneralScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { useNavigationTabTrigger } from '@/navigation/useNavigationTabTrigger';
import { MediaTypeProvider } from '@/teasers/MediaTypeProvider';
import { type PressTeaser } from '@/teasers/types';
import { useTheme } from '@/theme/theme';
import { trackTeaserClick } from '@/tracking/events';
import { TEASERCLICKACTION_TYPE } from '@/tracking/tables';
import { useCollapsibleHeader } from './CollapsibleHeader';
import { PageSkeleton } from './PageSkeleton';
import { HorizontalList } from '@/rows/HorizontalList';
import { type HorizontalListRenderArgs, type RenderTeaser } from '@/rows/types';
import { type PlacedRow, VerticalList } from '@/rows/VerticalList';

const reportPress: PressTeaser = (item, click) =>
  trackTeaserClick({
    trackingId: item.uuid,
    clickAction: TEASERCLICKACTION_TYPE.TEASER_CLICK,
    ...click,
  });

type RowProps = { indexv: number; lengthv: number; verticalItem: OverviewSection };

const DiscoverRow = ({ indexv, lengthv, verticalItem }: RowProps) => {
  const isScreenReaderOn = useScreenReader();
  const { id, prominence = 'default', showSeries, teaserShape } = verticalItem;
  const renderTeaser: RenderTeaser = useCallback(
    (args: HorizontalListRenderArgs) => (
      <MediaTypeProvider
        {...args}
        a11yDisplayedActiveItemIndex={isScreenReaderOn ? args.a11yDisplayedActiveItemIndex : -1}
        prominence={prominence}
        showSeries={showSeries}
        hideSubTitle={!showSeries}
        forcedShape={teaserShape}
        extraData={{ groupId: id, index: args.index, itemLength: args.itemLength }}
        onPressTeaser={reportPress}
      />
    ),
    [id, isScreenReaderOn, prominence, showSeries, teaserShape],
  );
  return (
    <HorizontalList
      indexv={indexv}
      lengthv={lengthv}
      verticalItem={verticalItem}
      prominence={prominence}
      render={renderTeaser}
    />
  );
};

type DiscoverScreenTemplateProps = {
  page?: DiscoverPage;
  /** The first page is on its way. */
  isLoading: boolean;
  refresh: () => void;
};

/** The colour that the page begins with, also when it is pulled down. */
const usePageColor = (firstRow?: OverviewSection): string => {
  const { roundedBackgroundStart, appBackground } = useTheme().colors;
  const { hasRoundedBackground } = useAppSelector(selectGeneralScreenTexts);
  const isBanner = firstRow?.teaserSpecs?.teaserType === CDSTeaserTypeEnum.BannerTeaserListe;
  return hasRoundedBackground && isBanner ? roundedBackgroundStart : appBackground;
};

export const DiscoverScreenTemplate = (props: DiscoverScreenTemplateProps) => {
  const { page, isLoading, refresh } = props;
  const items = page?.items;
  const lengthv = items?.length ?? 0;
  const insets = useHeaderInsets();
  const handleScroll = useCollapsibleHeader();
  const a11yHidden = useIsAccessbilityHidden();
  const listRef = useRef<FlashListRef<PlacedRow>>(null);
  const { y } = insets.scrollViewProps.contentOffset;
  const animated = useAnimations();
  const scrollToTop = (): void => listRef.current?.scrollToOffset({ offset: y, animated });
  useNavigationTabTrigger(scrollToTop, 0, 'Discover');

  const renderRow = useCallback(
    (indexv: number, verticalItem: OverviewSection): ReactNode => (
      <DiscoverRow indexv={indexv} lengthv={lengthv} verticalItem={verticalItem} />
    ),
    [lengthv],
  );

  return (
    <View style={styles.screen} {...a11yHidden}>
      <Background />
      <VerticalList
        data={items}
        render={renderRow}
        listRef={listRef}
        insets={insets}
        onScroll={handleScroll}
        backgroundColor={usePageColor(items?.[0])}
        placeholder={isLoading ? <PageSkeleton /> : null}
        refresh={refresh}
      />
    </View>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1 } });
