import { bubbleError, CustomError, voidPromise } from '@radio/toolkit';
import { getErrorMessageFromEbbo } from '@/config/userMessages';
import { raiseMissingStream, streamToTrack, streamUserMessage } from '@/player/converters';
import { getSelectedStream } from '@/player/radio/streams';
import {
  CurrentTrackObservable,
  PlayerDelay$,
  PlayerIsLoadingObservable,
  PlayerState$,
  publishTrack,
} from '@/player/subjects';
import type { PlayerTrack, StationStream } from '@/player/types';
import { hasConnection } from '@/signals/connectivity';
import { selectSelectedStreamUuid } from '@/store/slices/stationStreamsSlice';
import { store } from '@/store/store';
import { requestAndroidBatteryOptimization } from './batteryPrompt';
import { planToggleEvent, runStop, runToggle } from './facade';
import { notePosition } from './playerCommands';
import { type PlayRequest, runRequest } from './playRequest';
import { cancelStart } from './playSteps';
import { refuseBlocked } from './startRule';

export interface LoadStreamOptions {
  playAfterLoading?: boolean;
  isGeneric?: boolean;
  /** Seconds. */
  startPosition?: number;
}

/** Shows a stream as the current track without loading it into the player. */
export const setStream = async (stream: StationStream | null | undefined): Promise<void> => {
  if (!stream) {
    const extra = { location: 'initLivestreamToTrackObservable', file: 'playerHelper' };
    return bubbleError(new CustomError('No stream given', { extra }));
  }
  const shown = CurrentTrackObservable.value;
  const region = selectSelectedStreamUuid(store.getState());
  const track = await streamToTrack(stream);
  // The listener may have started another track during the request; it stays the current one.
  if (CurrentTrackObservable.value !== shown) return;
  const isSameRegion = selectSelectedStreamUuid(store.getState()) === region;
  if (isSameRegion) publishTrack(track);
  else await showSelectedStream();
};

/** Shows the stream of the listener's region, unless another track is shown meanwhile. */
export const showSelectedStream = async (): Promise<void> => {
  const shown = CurrentTrackObservable.value;
  const stream = await getSelectedStream();
  if (CurrentTrackObservable.value === shown) await setStream(stream);
};

const start = async (
  track: PlayerTrack,
  { startPosition }: LoadStreamOptions,
  request: PlayRequest,
): Promise<void> => {
  // Without an address the stream would seem to play, but stay silent.
  if (!track.url) raiseMissingStream('playerHelper:loadStreamToPlayer');
  if (refuseBlocked(track)) return;
  // What the player still holds of this stream may be old, or at an address that is gone.
  const options = { forceStart: true, resetTrack: true, position: startPosition };
  await request.after(notePosition());
  const event = planToggleEvent(track, options);
  publishTrack(track);
  PlayerDelay$.next(0);
  voidPromise(requestAndroidBatteryOptimization());
  await runToggle(track, options, event, request);
};

/** Stops another track that still plays, because the screens then show the new one. */
const show = async (track: PlayerTrack, request: PlayRequest): Promise<void> => {
  const isOther = CurrentTrackObservable.value?.id !== track.id;
  if (isOther && PlayerState$.value.isPlaying) await request.after(runStop(request));
  publishTrack(track);
  PlayerDelay$.next(0);
};

export const loadStreamToPlayer = (
  stream: StationStream | null | undefined,
  options: LoadStreamOptions = {},
): Promise<void> =>
  runRequest(async (request) => {
    try {
      await cancelStart(stream?.uuid, request);
      PlayerIsLoadingObservable.next(true);
      if (!stream || stream.jsonpUrl === undefined) {
        raiseMissingStream('playerHelper:loadStreamToPlayer');
      }
      const track = await request.afterFinding(streamToTrack(stream, options.isGeneric));
      if (options.playAfterLoading) await start(track, options, request);
      else await show(track, request);
    } catch (error) {
      if (!request.isCurrent()) throw error;
      bubbleError(error, {
        extra: { file: 'playerHelper', location: 'loadStreamToPlayer' },
        ...streamUserMessage,
        // Not every start is refused before, and the connection may have been lost since.
        ...(hasConnection() ? null : { userMessage: getErrorMessageFromEbbo('noInetConnection') }),
      });
    }
  });
