import { CDSStreamTypeEnum } from '@/api/model';
import { CurrentTrackObservable, isWanted } from '@/player/subjects';
import { type StationStream } from '@/player/types';
import { ModalForceOpenObservable } from '@/signals/maxiPlayer';
import { pressLiveTeaser } from '@/teasers/actions/livePress';
import { trackButton } from '@/teasers/actions/trackButton';
import { type LegacyTeaserProps } from '@/teasers/Teaser';

type StreamPress = Pick<LegacyTeaserProps, 'item' | 'onPressTeaser'> & {
  stream: StationStream;
  trackId: string;
};

/** Reports nothing: the caller has already done so. */
const toggle = ({ item, stream, trackId }: StreamPress, shouldOpenPlayer: boolean) =>
  pressLiveTeaser({ item, stream, trackId }, shouldOpenPlayer);

const isLive = ({ item }: StreamPress): boolean => item.streamType === CDSStreamTypeEnum.Live;

/** Starts the stream and opens the full player on it, or stops it. */
export const pressStreamCard = async (press: StreamPress): Promise<boolean> => {
  const { item, onPressTeaser, stream, trackId } = press;
  if (isLive(press)) {
    onPressTeaser?.(item, { trackingTitle: item.title });
  } else if (!isWanted(trackId) && CurrentTrackObservable.value?.uuid === stream.uuid) {
    // A loop that the listener has stopped is shown in the player, but not started.
    ModalForceOpenObservable.next(true);
    return false;
  }
  return toggle(press, true);
};

/** Starts or stops the stream, and stays on the page. */
export const pressStreamButton = (
  press: StreamPress,
  click: 'PLAY_AUDIO' | 'LIVESTREAM_CLICK',
): Promise<boolean> => {
  if (isLive(press)) trackButton(press.item, click);
  return toggle(press, false);
};
