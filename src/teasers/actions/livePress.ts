import { type RefObject } from 'react';
import { CDSStreamTypeEnum } from '@/api/model';
import { type ActionSheetHandle } from '@/components/player/NewActionSheetStreams';
import { tellAndReport } from '@/config/userMessages';
import { deviceFacts } from '@/platform/deviceFacts';
import { stop } from '@/player/playing/facade';
import { loadStreamToPlayer } from '@/player/playing/loadStream';
import { isLastWish } from '@/player/playing/playRequest';
import { refuseStart } from '@/player/playing/startRule';
import { AVTrackState, reportPlayerEvent } from '@/player/playing/trackerEvents';
import { isEventStream, isRegionMissing } from '@/player/radio/streams';
import { CurrentTrackObservable, GoogleCastState$, isWanted } from '@/player/subjects';
import { resetTrackPlayer } from '@/player/playing/trackPlayer';
import { type StationStream } from '@/player/types';
import { ModalForceOpenObservable } from '@/signals/maxiPlayer';
import { watchPage } from '@/signals/navigation';
import { selectHasRegionalStream } from '@/store/slices/stationStreamsSlice';
import { store } from '@/store/store';
import { type MediaTypeProviderProps } from '@/teasers/types';

type LivePress = Pick<MediaTypeProviderProps, 'item' | 'onPressTeaser' | 'bubbleProps'> & {
  stream: StationStream | undefined;
  trackId: string;
  /** The sheet that asks for the region. Without it the card plays its own stream. */
  sheet?: RefObject<ActionSheetHandle | null>;
};

/** True if the listener has to choose a region. Events have none. */
export const isRegionalTeaser = (
  { item, stream }: Pick<LivePress, 'item' | 'stream'>,
  hasRegionalStream: boolean,
): boolean =>
  hasRegionalStream && item.streamType === CDSStreamTypeEnum.Live && !isEventStream(stream);

/** False when the listener has to choose a region first. */
const start = async (live: LivePress): Promise<boolean> => {
  const { stream, sheet } = live;
  const isRegional = isRegionalTeaser(live, selectHasRegionalStream(store.getState()));
  if (sheet && isRegional && isRegionMissing()) {
    // The player may open now. The sheet must follow, because "back" closes the latest one first.
    setTimeout(() => sheet.current?.show());
    return false;
  }
  await loadStreamToPlayer(stream, { playAfterLoading: true, isGeneric: false });
  return true;
};

/** On iOS a reset drops the stream at once; a cast device has its own player. */
const stopBubble = async (): Promise<void> => {
  if (deviceFacts.os !== 'ios' || GoogleCastState$.value.connected) {
    await stop();
    return;
  }
  const track = CurrentTrackObservable.value;
  await resetTrackPlayer();
  reportPlayerEvent(AVTrackState.Stopped, track);
};

/** Tells the list around the card of the press. */
const report = ({ item, onPressTeaser, bubbleProps }: LivePress): void => {
  onPressTeaser?.(item, { trackingTitle: item.title });
  bubbleProps?.callback?.();
};

/** An error ends the press, and the listener sees a message. */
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
    // Otherwise the full player would open without any sound.
    if (refuseStart()) return false;
    const starting = start(live);
    const isSamePage = watchPage();
    // Stays closed if the listener has gone on, started something else or stopped in the meantime.
    if ((await isLastWish(starting)) && isSamePage()) {
      ModalForceOpenObservable.next(shouldOpenPlayer);
    }
    report(live);
    return starting;
  });

const toggleBubble = async (live: LivePress): Promise<boolean> => {
  if (!isWanted(live.trackId)) return !refuseStart() && (await start(live));
  await stopBubble();
  return false;
};

/** The same for a bubble, which always moves to the middle of the carousel. */
export const handleStreamBubblePress = (live: LivePress): Promise<boolean> =>
  guard(async () => {
    const toggling = toggleBubble(live);
    // The carousel must not turn back to it from one that was pressed meanwhile.
    if (await isLastWish(toggling)) report(live);
    return toggling;
  });
