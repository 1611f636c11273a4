/*
 * Prepares the playback tests and gives them their helpers. Importing it registers hooks: once per
 * test file the player is started with canned answers for the streams, and before each test
 * playback is stopped and the track, history, message and `heard` are cleared. Tests then press
 * with `play`, move the fake clock with `pass` and read the outcome.
 */
import { CDSStreamTypeEnum, type CDSDocument } from '@/api/model';
import { queryClient } from '@/api/queryClient';
import { audioPlayer } from '@/platform/audio';
import { stop, togglePlay } from '@/player/playing/facade';
import { CurrentTrackObservable, PlayerProgress$ } from '@/player/subjects';
import { constructTrack } from '@/player/track';
import type { PlayerTrack, StationStream } from '@/player/types';
import { SnackbarObservable } from '@/signals/snackbar';
import { selectTrackFromHistory, updateHistory } from '@/store/slices/playerHistorySlice';
import { store } from '@/store/store';
import type { audioPlayer as FakePlayer } from './fakeAudioPlayer';
import { startPlayer } from './startPlayer';

/** The fake player that the test file has chosen. */
export const player = audioPlayer as typeof FakePlayer;

export const audio = (id: string, duration = 3600): PlayerTrack => {
  const url = `https://media.example/${id}.mp3`;
  // A test that sets its own entry for this address must do so after this call, and replaces the
  // duration too.
  player.media.set(url, { duration });
  return constructTrack({
    id,
    uuid: id,
    url,
    title: id,
    streamType: CDSStreamTypeEnum.Ondemand,
    trackerData: { trackerClipId: id },
  });
};

export const document = (uuid: string, audioURL?: string): CDSDocument => ({
  uuid,
  title: uuid,
  jsonp: { mediaResource: { dflt: { audioURL } } },
});

export const streams: StationStream[] = [
  { uuid: 'one', streamType: 'live', jsonpUrl: 'https://meta.example/one' },
  { uuid: 'event', streamType: 'live-generic', jsonpUrl: 'https://meta.example/event' },
  { uuid: 'mute', streamType: 'live', jsonpUrl: 'https://meta.example/mute' },
];

/**
 * Builds a script call around JSON, the form in which the cache holds a stream's metadata; the
 * address doubles as the clip id.
 */
const describeMedia = (audioURL: string): string =>
  `x({"trackerData":{"trackerClipId":"${audioURL}"},"mediaResource":{"dflt":{"audioURL":"${audioURL}"}}});`;

export const pass = (milliseconds: number): Promise<void> =>
  jest.advanceTimersByTimeAsync(milliseconds);

/**
 * This is a press, so it pauses a track that already plays. With the browser fake's defaults,
 * loading takes 50 ms and buffering 20, so the audio has sounded for about 130 ms on return.
 */
export const play = async (track: PlayerTrack): Promise<void> => {
  await togglePlay(track);
  await pass(200);
};

/**
 * Rounding hides the moment that `play` lets pass: 915.13 reads as 915.
 */
export const position = (): number => Math.round(PlayerProgress$.value.position);
export const stored = (id: string) => selectTrackFromHistory(store.getState(), id);
export const message = (): string => SnackbarObservable.value.title;
const clearMessage = (): void => SnackbarObservable.next({ title: '' });

/** Answers each request with the station's streams. */
const answer = async () => ({
  status: 200,
  headers: new Map(),
  text: async () => JSON.stringify({ streams }),
});

beforeAll(async () => {
  globalThis.fetch = answer as unknown as typeof fetch;
  await startPlayer(streams);
  queryClient.setQueryData(
    ['jsonPQueryKey', 'https://meta.example/one'],
    describeMedia('https://a/1'),
  );
  queryClient.setQueryData(
    ['jsonPQueryKey', 'https://meta.example/event'],
    describeMedia('https://a/2'),
  );
  queryClient.setQueryData(['jsonPQueryKey', 'https://meta.example/mute'], describeMedia(''));
});

beforeEach(async () => {
  // `PlayerIsDisabledWifiObservable` isn't reset in this hook, so a test that turns it on must
  // turn it off again.
  await stop();
  await player.reset();
  CurrentTrackObservable.next(null);
  store.dispatch(updateHistory({ history: [] }));
  clearMessage();
  player.heard = [];
});

afterEach(() => jest.restoreAllMocks());

afterAll(() => {
  jest.useRealTimers();
  queryClient.clear();
});
