import { View } from 'react-native';
import { TeaserTypeEnum } from '@/teasers/types';
import { RowSkeleton } from '@/rows/RowSkeleton';

/** Stands for the page until its rows are known. */
export const PageSkeleton = () => (
  <View>
    <RowSkeleton templateKey="streamBanner" teaserType={TeaserTypeEnum.BASE} />
    <RowSkeleton templateKey="teaser" teaserType={TeaserTypeEnum.TEASER_NORMAL} />
    <RowSkeleton templateKey="teaser" teaserType={TeaserTypeEnum.TEASER_NORMAL_HIGHLIGHT} />
  </View>
);
