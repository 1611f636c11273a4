import { useMemo } from 'react';
import { type Programme } from '@/api/collections';
import { CDSMediaTypeEnum } from '@/api/model';
import { SwipeDelete } from '@/components/controls/SwipeDelete';
import { deleteSendungFromFavoritesAndPushNotifications } from '@/library/subscriptions';
import { MediaTypeProvider } from '@/teasers/MediaTypeProvider';
import { TeaserTypeEnum } from '@/teasers/types';

type PodcastListItemProps = {
  item: Programme;
  index: number;
  itemLength: number;
  swipeDeletable: boolean;
  rightThreshold: number;
  shoudlDisplayTiles: boolean;
};

export const PodcastListItem = (props: PodcastListItemProps) => {
  const { item, index, itemLength, rightThreshold } = props;
  // A series comes as another kind of document, which has no teaser, but is a programme as well.
  const programme = useMemo(() => ({ ...item, mediaType: CDSMediaTypeEnum.LabeledFilter }), [item]);
  const teaser = (
    <MediaTypeProvider
      item={programme}
      index={index}
      itemLength={itemLength}
      manuallyEnableNG
      a11yDisplayedActiveItemIndex={-1}
      teaserType={
        props.shoudlDisplayTiles
          ? TeaserTypeEnum.TEASER_NORMAL_HIGHLIGHT
          : TeaserTypeEnum.TEASER_NORMAL
      }
    />
  );
  if (!props.swipeDeletable) return teaser;
  return (
    <SwipeDelete
      onSwipe={() => deleteSendungFromFavoritesAndPushNotifications(item.uuid)}
      rightThreshold={rightThreshold}
    >
      {teaser}
    </SwipeDelete>
  );
};
