/*
 * Looks up what is on air for one stream and passes the teaser on to MediaTypeProvider as a stream
 * bubble. The picture is built from the stream and the on-air data, but none is forced for an
 * event or when the stream is unknown. Props that aren't used here, such as the offset and the
 * callback, travel on in bubbleProps.
 */
import { getImageUrlForStreamBanner } from '@/api/images';
import { type CDSDocument, CDSStreamTypeEnum } from '@/api/model';
import { type SharedValue } from '@/platform/motion/types';
import { useEpgOnAirQuery } from '@/player/radio/nowPlaying';
import { isEventStream } from '@/player/radio/streams';
import { type StationStream } from '@/player/types';
import { MediaTypeProvider } from '@/teasers/MediaTypeProvider';
import { TeaserTypeEnum } from '@/teasers/types';

type HorizontalBubbleListItemProps = {
  index: number;
  item: CDSDocument;
  /**
   * Undefined if no station stream matches the teaser.
   */
  stream?: StationStream;
  animatedOffset: SharedValue<number>;
  stationTag?: string;
  a11yLabel: string;
  itemsLength: number;
  isActiveItem: boolean;
  callback: () => void;
};

/** One stream of the banner, with the picture of what is on air. */
export const HorizontalBubbleListItem = (props: HorizontalBubbleListItemProps) => {
  const { index, item, stream, itemsLength, ...bubble } = props;
  const { data: onAir, isLoading } = useEpgOnAirQuery({ streamUUID: stream?.uuid });
  const isEvent = isEventStream(stream);
  // Just a live stream that isn't an event waits for its picture; for others the flag stays false
  // even while the query loads.
  const isLive = stream?.streamType === CDSStreamTypeEnum.Live && !isEvent;
  return (
    <MediaTypeProvider
      index={index}
      item={item}
      itemLength={itemsLength}
      teaserType={TeaserTypeEnum.STREAM_BUBBLE}
      manuallyEnableNG
      forceImageUrl={stream && !isEvent ? getImageUrlForStreamBanner(stream, onAir) : undefined}
      bubbleProps={{ ...bubble, isPictureToCome: isLive && isLoading }}
    />
  );
};
