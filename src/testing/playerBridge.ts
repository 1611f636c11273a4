/*
 * Puts playback commands and a readable state on the global object for browser tests. Documents,
 * streams, videos and bare tracks are started through `tap`, which turns a failure into the app's
 * own message. A test therefore learns the outcome from the state or the screen, not from a
 * rejected promise. `getState` gathers its values from the player's subjects at the moment of the
 * call, while `waitForPlaying` follows them until the given track plays.
 */
import { combineLatest, filter, firstValueFrom, map } from 'rxjs';
import { fetchDocumentByUUIDQuery } from '@/api/documents';
import { tellAndReport } from '@/config/userMessages';
import { audioPlayer } from '@/platform/audio';
import {
  pause,
  playTeaser,
  seekByTime,
  seekToTime,
  stop,
  togglePlay,
} from '@/player/playing/facade';
import { loadStreamToPlayer, type LoadStreamOptions } from '@/player/playing/loadStream';
import { fetchStationStreamsQuery } from '@/player/radio/streams';
import {
  CurrentTrackObservable,
  GoogleCastState$,
  PlayerIsLoadingObservable,
  PlayerProgress$,
  PlayerState$,
} from '@/player/subjects';
import { constructTrack } from '@/player/track';
import type { PlayerTrack, TogglePlayOptions } from '@/player/types';
import { getVideoPreviewImageUrl, getVideoUrl, loadVideoData } from '@/player/media/videoData';
import { updateSettingsState } from '@/store/slices/appSettingsSlice';
import { setTextFactor } from '@/store/slices/globalSettingsSlice';
import { setHeadlessPlayerItem } from '@/store/slices/videoPlayerRegistrySlice';
import { store } from '@/store/store';

/** Acts like a tap on a control, including its error messages. */
const tap = async (work: Promise<unknown>): Promise<void> => {
  // The `await` is what brings a rejection into the `catch`; returning the promise directly would
  // let it pass by.
  try {
    await work;
  } catch (error) {
    tellAndReport(error, { topic: 'playerBridge' });
  }
};

/**
 * An unknown uuid hands undefined to the loader. The options are spread last, so a test can pass
 * `playAfterLoading: false` to load without starting.
 */
const playStream = async (uuid: string, options?: LoadStreamOptions): Promise<void> => {
  const streams = await fetchStationStreamsQuery();
  await loadStreamToPlayer(
    streams.find((stream) => stream.uuid === uuid),
    { playAfterLoading: true, ...options },
  );
};

/**
 * Goes from the document to the address of its video data and from there to the video itself.
 * Without a `videoUrl` it ends quietly and leaves the store untouched.
 */
const playVideo = async (uuid: string): Promise<void> => {
  const document = await fetchDocumentByUUIDQuery(uuid);
  const video = await loadVideoData(getVideoUrl(document));
  if (!video?.videoUrl) return;
  store.dispatch(
    setHeadlessPlayerItem({
      source: { uri: video.videoUrl },
      metaData: { title: document.title, previewImageUrl: getVideoPreviewImageUrl(document) },
      subtitles: [{ vtt: video.vttSubtitle }],
    }),
  );
};

/** Gives browser tests access to the playback engine, so that they need no screens. */
export const engine = {
  playDocument: (uuid: string, options?: TogglePlayOptions) =>
    tap(fetchDocumentByUUIDQuery(uuid).then((document) => playTeaser(document, options))),
  /** Loads the document in advance, as a page that shows it does. */
  getDocument: fetchDocumentByUUIDQuery,
  playStream: (uuid: string, options?: LoadStreamOptions) => tap(playStream(uuid, options)),
  // The default comes before the spread, so a `streamType` in the given track replaces it.
  playTrack: (track: Partial<PlayerTrack> & { url: string }, options?: TogglePlayOptions) =>
    tap(togglePlay(constructTrack({ streamType: 'ondemand', ...track }), options)),
  playVideo: (uuid: string) => tap(playVideo(uuid)),
  toggle: (options?: TogglePlayOptions) => tap(togglePlay(undefined, options)),
  pause,
  stop,
  seekToTime,
  seekByTime,
  // Asks the platform's audio player directly, whereas `getState` reads the app's subjects; a test
  // can compare the two.
  getLocalState: () => audioPlayer.getState(),
  setSetting: (property: string, value: boolean) =>
    void store.dispatch(updateSettingsState({ property, value })),
  setTextFactor: (factor: number) => void store.dispatch(setTextFactor(factor)),
  // Without a current track, `id` and `title` are undefined.
  getState: () => ({
    ...PlayerState$.value,
    ...PlayerProgress$.value,
    isStarting: PlayerIsLoadingObservable.value,
    isCasting: GoogleCastState$.value.connected,
    id: CurrentTrackObservable.value?.id,
    title: CurrentTrackObservable.value?.title,
  }),
  /** Resolves as soon as the track counts as playing. */
  waitForPlaying: (id: string) =>
    firstValueFrom(
      combineLatest([CurrentTrackObservable, PlayerState$]).pipe(
        filter(([track, { isPlaying }]) => isPlaying && track?.id === id),
        map(() => undefined),
      ),
    ),
};

Object.assign(globalThis, { engine });
