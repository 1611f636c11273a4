import { useMemo } from 'react';
import {
  debounce,
  debounceTime,
  distinctUntilChanged,
  map,
  merge,
  type Observable,
  scan,
  timer,
  withLatestFrom,
} from 'rxjs';
import {
  getOnDemandDefaultImage,
  getStreamDefaultImage,
  getStreamDelayedImage,
  getStreamImages,
  getTeaserImageUrl,
  qrxImageParser,
} from '@/api/images';
import { CDSStreamTypeEnum } from '@/api/model';
import { deviceFacts } from '@/platform/deviceFacts';
import { getRunning, useEpgOnAirQuery, usePlaylistTrackQuery } from '@/player/radio/nowPlaying';
import { updateTrackObj } from '@/player/radio/onAirTrack';
import { useStationStreamsQuery } from '@/player/radio/streams';
import { useHasInetConnection } from '@/signals/connectivity';
import { deepCompareProps } from '@/signals/deepCompareProps';
import { useLatest, useObservable } from '@/signals/useObservable';
import { useAppSelector } from '@/store/hooks';
import { trackIsLiveStream, trackIsSeekable, trackIsStream } from './predicates';
import {
  activityChanges$,
  CurrentTrackObservable,
  getActivity,
  PlayerDelay$,
  PlayerIsDisabledWifiObservable,
  PlayerProgress$,
} from './subjects';
import { PLAYER_IS_DELAYED_THRESHOLD } from './track';
import type { PlayerTrack, TrackActivity, TrackPlayState } from './types';

/**
 * A start passes through very short states; without a delay the buttons would flicker. Only the first
 * value comes at once: a player drawn anew, as after a turn, would offer to play what already plays.
 */
const PLAYING_QUIET_MS = 300;
const LOADING_QUIET_MS = 100;

const isIos = deviceFacts.os === 'ios';

export const usePlayerIsDisabled = (): boolean => {
  const isBlocked = useObservable(PlayerIsDisabledWifiObservable);
  const isOnline = useHasInetConnection();
  return isBlocked || !isOnline;
};

const activity$ = (trackId?: string) => activityChanges$.pipe(map(() => getActivity(trackId)));

const playing$ = (trackId?: string): Observable<boolean> =>
  activity$(trackId).pipe(
    map(({ isPlaying }) => isPlaying),
    distinctUntilChanged(),
    debounceTime(PLAYING_QUIET_MS),
  );

export const useTrackIsPlaying = (trackId?: string): boolean =>
  useLatest(() => playing$(trackId), getActivity(trackId).isPlaying, trackId);

/** "Loading" must end after "playing" begins, or the button would briefly show "play" again. */
const getLoadingQuiet = ({ isLoading, isPlaying }: TrackActivity): number =>
  !isLoading && isPlaying ? PLAYING_QUIET_MS + 1 : LOADING_QUIET_MS;

const loading$ = (trackId?: string): Observable<boolean> =>
  activity$(trackId).pipe(
    distinctUntilChanged((before, now) => before.isLoading === now.isLoading),
    debounce((activity) => timer(getLoadingQuiet(activity))),
    map(({ isLoading }) => isLoading),
  );

export const useTrackIsLoading = (trackId?: string): boolean =>
  useLatest(() => loading$(trackId), getActivity(trackId).isLoading, trackId);

const getTrackState = (trackId?: string): TrackPlayState => {
  const { duration, position } = PlayerProgress$.value;
  const delay = isIos ? PlayerDelay$.value : duration - position;
  return { ...getActivity(trackId), isDelayed: delay > PLAYER_IS_DELAYED_THRESHOLD, delay };
};

const state$ = (trackId?: string): Observable<TrackPlayState> =>
  merge(activity$(trackId), PlayerDelay$, PlayerProgress$).pipe(
    map(() => getTrackState(trackId)),
    distinctUntilChanged<TrackPlayState>(deepCompareProps),
    debounceTime(PLAYING_QUIET_MS),
  );

export const useTrackState = (trackId?: string): TrackPlayState =>
  useLatest(() => state$(trackId), getTrackState(trackId), trackId);

/** Only position and duration, so that a change of `connected` alone doesn't re-render. */
const progress = {
  get value() {
    const { position, duration } = PlayerProgress$.value;
    return { position, duration };
  },
  subscribe: (onChange: () => void) => PlayerProgress$.subscribe(onChange),
};

export const usePlayerProgress = (): { position: number; duration: number } =>
  useObservable(progress);

export const useCurrentTrack = () => {
  const currentTrack = useObservable(CurrentTrackObservable);
  return {
    currentTrack,
    isLiveStream: trackIsLiveStream(currentTrack),
    isStream: trackIsStream(currentTrack),
    isSeekable: trackIsSeekable(currentTrack),
  };
};

const getMinutesBehind = (): number => {
  const { isDelayed, delay } = getTrackState();
  return trackIsLiveStream(CurrentTrackObservable.value) && isDelayed
    ? Math.max(Math.round(delay / 60), 1)
    : 0;
};

const minutesBehind$ = merge(CurrentTrackObservable, state$()).pipe(map(getMinutesBehind));

/** Minutes that the listener is behind a live stream; 0 at live, and for everything else. */
export const useMinutesBehind = (): number => useLatest(() => minutesBehind$, getMinutesBehind());

/**
 * Programme and song of the current stream. The service only knows the song that is on air now, so
 * a delayed stream has none.
 */
const useOnAir = (track: PlayerTrack | null) => {
  const minutesBehind = useMinutesBehind();
  const { data: onAir } = useEpgOnAirQuery({ streamUUID: track?.uuid, minutesBehind });
  const { data: title } = usePlaylistTrackQuery({ streamUUID: track?.uuid });
  return { onAir, title: minutesBehind > 0 ? undefined : title };
};

export const useCurrentTrackEPG = (): PlayerTrack | null => {
  const { currentTrack } = useCurrentTrack();
  const { onAir, title } = useOnAir(currentTrack);
  return useMemo(() => updateTrackObj(currentTrack, onAir, title), [currentTrack, onAir, title]);
};

/** The copy of its picture is deleted with a download, while the audio may go on playing. */
const useArtwork = (track: PlayerTrack | null): string | undefined => {
  const teaserImage = useAppSelector(() => getTeaserImageUrl(track?.audioTeaser));
  return track?.artwork?.startsWith('file:') ? teaserImage : track?.artwork;
};

type Playback = { id?: string; isPlaying: boolean; isDelayed: boolean };

/** A jump that has to load doesn't end the playback, or the picture would change for a moment. */
const isDelayedPlaying$ = state$().pipe(
  withLatestFrom(CurrentTrackObservable),
  scan(
    (last: Playback, [{ isPlaying, isLoading, isDelayed }, track]): Playback => {
      const goesOn = isLoading && last.isPlaying && last.id === track?.id;
      return { id: track?.id, isPlaying: isPlaying || goesOn, isDelayed };
    },
    { isPlaying: false, isDelayed: false },
  ),
  map(({ isPlaying, isDelayed }) => isPlaying && isDelayed),
);

export const useMaxiPlayerImage = (): string => {
  const now = getTrackState();
  const isDelayed = useLatest(() => isDelayedPlaying$, now.isPlaying && now.isDelayed);
  const { currentTrack: track, isStream } = useCurrentTrack();
  const { onAir, title } = useOnAir(track);
  const { data: streams = [] } = useStationStreamsQuery();
  const artwork = useArtwork(track);
  if (isDelayed && isStream) return getStreamDelayedImage();
  const stream = streams.find(({ uuid }) => uuid === track?.uuid);
  const teaserImage = track?.audioTeaser?.teaserImage?.url;
  if (!stream && track?.streamType !== CDSStreamTypeEnum.Ondemand && teaserImage) {
    return qrxImageParser(teaserImage);
  }
  const streamImage = stream && getStreamImages(stream, getRunning(onAir), title).artwork;
  const defaultImage = isStream ? getStreamDefaultImage() : getOnDemandDefaultImage();
  return streamImage || artwork || defaultImage;
};
