import { type RefObject } from 'react';
import { CDSStreamTypeEnum } from '@/api/model';
import { type ActionSheetHandle } from '@/components/player/NewActionSheetStreams';
import { tellAndReport } from '@/config/userMessages';
import { deviceFacts } from '@/platform/deviceFacts';
import { stop } from '@/player/facade';
import { loadStreamToPlayer } from '@/player/loadStream';
import { getNewestRequest } from '@/player/playRequest';
import { refuseStart } from '@/player/startRule';
import { isRegionMissing } from '@/player/streams';
import { GoogleCastState$, isWanted } from '@/player/subjects';
import { resetTrackPlayer } from '@/player/trackPlayer';
import { type StationStream } from '@/player/types';
import { ModalForceOpenObservable } from '@/signals/maxiPlayer';
import { selectHasRegionalStream } from '@/store/slices/stationStreamsSlice';
import { store } from '@/store/store';
import { type MediaTypeProviderProps } from '@/teasers/types';

/** Regional programmes, events excepted, are the listener's to choose. */
export const isRegionalTeaser = (
  { item, bubbleProps }: MediaTypeProviderProps,
  hasRegionalStream: boolean,
): boolean =>
  hasRegionalStream &&
  item.streamType === CDSStreamTypeEnum.Live &&
  bubbleProps?.isEventStream !== true;

type LivePress = {
  props: MediaTypeProviderProps;
  stream: StationStream | undefined;
  trackId: string;
  /** Asks for the region. A card without it plays what it shows. */
  sheet?: RefObject<ActionSheetHandle | null>;
};

/** False when the listener has to choose a region first. */
const start = async ({ props, stream, sheet }: LivePress): Promise<boolean> => {
  const isRegional = isRegionalTeaser(props, selectHasRegionalStream(store.getState()));
  if (sheet && isRegional && isRegionMissing()) {
    // It lies on the player, which may open now: the way back closes what has opened last.
    setTimeout(() => sheet.current?.show());
    return false;
  }
  await loadStreamToPlayer(stream, {
    playAfterLoading: true,
    isGeneric: false,
    resetTrack: true,
  });
  return true;
};

/** The phone's player forgets the stream at once on iOS; a cast device has a player of its own. */
const stopBubble = (): Promise<void> =>
  deviceFacts.os === 'ios' && !GoogleCastState$.value.connected ? resetTrackPlayer() : stop();

const report = ({ item, onPressTeaser }: MediaTypeProviderProps): void =>
  onPressTeaser?.(item, { trackingTitle: item.title });

/** A failure ends the press, and the listener reads why it stays silent. */
const guard = async (press: () => Promise<boolean>): Promise<boolean> => {
  try {
    return await press();
  } catch (error) {
    tellAndReport(error, { topic: 'MediaTypeAudioLiveProvider:press' });
    return false;
  }
};

/** Starts or stops a station's stream; true when it was started. */
export const pressLiveTeaser = (live: LivePress, shouldOpenPlayer: boolean): Promise<boolean> =>
  guard(async () => {
    if (isWanted(live.trackId)) {
      await stop();
      return false;
    }
    // The player would open on a stream that stays silent.
    if (refuseStart()) return false;
    const starting = start(live);
    const request = getNewestRequest();
    const hasStarted = await starting;
    // Whoever has asked for something else meanwhile, or for silence, isn't led to the player.
    if (request.isCurrent()) ModalForceOpenObservable.next(shouldOpenPlayer);
    report(live.props);
    live.props.bubbleProps?.callback?.();
    return hasStarted;
  });

/** The same for a bubble, which comes to the carousel's middle whatever it did. */
export const pressStreamBubble = (live: LivePress): Promise<boolean> =>
  guard(async () => {
    const isOn = isWanted(live.trackId);
    const hasStarted = isOn ? await stopBubble().then(() => false) : await start(live);
    report(live.props);
    live.props.bubbleProps?.callback?.();
    return hasStarted;
  });
