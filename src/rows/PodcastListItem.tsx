import { useMemo } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { type Programme } from '@/api/collections';
import { CDSMediaTypeEnum } from '@/api/model';
import { SwipeDelete } from '@/components/controls/SwipeDelete';
import { BadgeIcon } from '@/components/icons/BadgeIcon';
import { selectFavoritesScreenTextsV2 } from '@/config/screenSelectors';
import { deleteSendungFromFavoritesAndPushNotifications } from '@/library/subscriptions';
import { useAppSelector } from '@/store/hooks';
import { updatedProgrammesList } from '@/store/slices/subscriptionsSlice';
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

/** Browsers know no role "text", and without a role their screen readers ignore a label. */
const markRole = Platform.select({
  web: { role: 'img' } as const,
  default: { accessibilityRole: 'text' } as const,
});

/** Marks the picture of a followed programme that has a new episode. */
const NewsMark = ({ uuid }: { uuid: string }) => {
  const isNew = useAppSelector((state) => updatedProgrammesList(state).includes(uuid));
  const { newEpisode } = useAppSelector(selectFavoritesScreenTextsV2);
  return isNew ? (
    <View accessible accessibilityLabel={newEpisode} {...markRole} style={styles.mark}>
      <BadgeIcon containerStyle={styles.dot} />
    </View>
  ) : null;
};

export const PodcastListItem = (props: PodcastListItemProps) => {
  const { item, index, itemLength, rightThreshold } = props;
  // A series is another kind of document without a teaser, but it is treated as a programme.
  const programme = useMemo(() => ({ ...item, mediaType: CDSMediaTypeEnum.LabeledFilter }), [item]);
  const teaser = (
    <View>
      <MediaTypeProvider
        item={programme}
        index={index}
        itemLength={itemLength}
        manuallyEnableNG
        teaserType={
          props.shoudlDisplayTiles
            ? TeaserTypeEnum.TEASER_NORMAL_HIGHLIGHT
            : TeaserTypeEnum.TEASER_NORMAL
        }
      />
      <NewsMark uuid={item.uuid} />
    </View>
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

const styles = StyleSheet.create({
  mark: { position: 'absolute', top: 9, left: 9, pointerEvents: 'none' },
  // The usual dot would be hard to see on a picture.
  dot: { position: 'relative', top: 0, right: 0, transform: [{ scale: 1.6 }] },
});
