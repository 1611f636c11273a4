import { voidPromise } from '@radio/toolkit';
import { useCallback } from 'react';
import { View } from 'react-native';
import { useDiscoverQuery } from '@/api/discover';
import { getContentAddress } from '@/api/endpoints';
import { invalidateDocumentsFromOverviewQuery } from '@/api/sections';
import { type HeaderInsets } from '@/components/layout/headerInsets';
import { type GetCardProps } from '@/rows/CuratedRow';
import { RowSkeleton } from '@/rows/RowSkeleton';
import { useListTop } from '@/rows/useListTop';
import { type PlacedRow, VerticalList } from '@/rows/VerticalList';
import { TeaserTypeEnum } from '@/teasers/types';

/** Number of documents that the page loads for each row. */
const PAGE_SIZE = 20;

const getCardProps: GetCardProps = ({ prominence = 'default' }) => ({ prominence });

const Skeleton = () => (
  <View>
    <RowSkeleton templateKey="teaser" teaserType={TeaserTypeEnum.TEASER_NORMAL} />
    <RowSkeleton templateKey="teaser" teaserType={TeaserTypeEnum.TEASER_NORMAL_HIGHLIGHT} />
  </View>
);

/** The editors' suggestions for listeners who don't know yet what to search for. */
export const SearchOverview = ({ insets }: { insets: HeaderInsets }) => {
  const address = getContentAddress('getSearchOverview', {});
  const { data, isFetching, refetch } = useDiscoverQuery(PAGE_SIZE, address);
  const { listRef } = useListTop<PlacedRow>('SearchScreen', insets);
  const refresh = useCallback(() => {
    // The visible teasers are loaded by the rows, not by the page.
    voidPromise(invalidateDocumentsFromOverviewQuery());
    voidPromise(refetch());
  }, [refetch]);

  return (
    <VerticalList
      data={data?.items}
      getCardProps={getCardProps}
      listRef={listRef}
      insets={insets}
      placeholder={!data && isFetching ? <Skeleton /> : null}
      refresh={refresh}
      isLoading={data !== undefined && isFetching}
    />
  );
};
