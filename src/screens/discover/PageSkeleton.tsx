import { View } from 'react-native';
import { TeaserTypeEnum } from '@/teasers/types';
import { RowSkeleton } from '@/rows/RowSkeleton';

/** Shown until the page's rows are known. */
export const PageSkeleton = () => (
  <View>
    <RowSkeleton templateKey="streamBanner" teaserType={TeaserTypeEnum.BASE} />
    <RowSkeleton templateKey="teaser" teaserType={TeaserTypeEnum.TEASER_NORMAL} />
    <RowSkeleton templateKey="teaser" teaserType={TeaserTypeEnum.TEASER_NORMAL_HIGHLIGHT} />
  </View>
);
