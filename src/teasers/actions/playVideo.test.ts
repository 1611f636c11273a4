/*
 * Checks what playVideo hands to the player through the store, and when it gives up instead.
 * Documents either bring their address along or have it answered by a query whose delay the test
 * chooses. Since time is fake, a press that depends on a timer is kept as a promise, the timers
 * are run, and only then is its result awaited.
 */
import { type CDSDocument } from '@/api/model';
import { queryClient } from '@/api/queryClient';
import { runRequest } from '@/player/playing/playRequest';
import { PlayerIsDisabledWifiObservable } from '@/player/subjects';
import { OpenLayers$, VideoPlayerIsReady$ } from '@/signals/layers';
import { RouteObservable } from '@/signals/navigation';
import { SnackbarObservable } from '@/signals/snackbar';
import {
  selectHeadlessState,
  setHeadlessPlayerItem,
} from '@/store/slices/videoPlayerRegistrySlice';
import { store } from '@/store/store';
import { playVideo } from './playVideo';

const META = 'https://meta.example/video.js';

const video = (changes: Partial<CDSDocument> = {}): CDSDocument => ({
  uuid: 'a',
  mediaType: 'video',
  title: 'Titel',
  videoSizeRatio: '16:9',
  containsMedia: { a: { mediaType: 'video', url: META } },
  ...changes,
});

/**
 * With an address inside the document, findVideo needs no loading, so such a press can be awaited
 * without running timers.
 */
const bringing = (videoURL: string, vtt?: string): Partial<CDSDocument> => ({
  jsonp: { mediaResource: { dflt: { videoURL }, captionsHash: { vtt } } },
});

/**
 * Starts the query right away. A load under the same key joins it while it is pending or takes its
 * stored answer, so the delay decides when playVideo can go on.
 */
const answer = (url: string, videoURL: string, delay = 0): void =>
  void queryClient.fetchQuery({
    queryKey: ['jsonPVideoQueryKey', url],
    queryFn: async () => {
      await new Promise((resolve) => setTimeout(resolve, delay));
      return `x({"mediaResource":{"dflt":{"videoURL":"${videoURL}"}}});`;
    },
    staleTime: Infinity,
  });

const shown = () => selectHeadlessState(store.getState());

beforeEach(() => {
  jest.useFakeTimers();
  // Ends the wait for the player at once; the tests about a late player set it to false
  // themselves.
  VideoPlayerIsReady$.next(true);
  queryClient.clear();
  // The store outlives each test. With an empty item, an undefined source proves that the test
  // opened nothing.
  store.dispatch(setHeadlessPlayerItem({}));
});

afterEach(() => jest.useRealTimers());

// The live row also brings a subtitle address, but its expected item has none: toPlayerItem
// returns early for a stream, with id and title in place of allowLandscape.
test.each<[string, CDSDocument, object]>([
  [
    'its own addresses, with a scheme where half of it is missing',
    video(bringing('//media.example/a.mp4', '//media.example/a.vtt')),
    {
      source: { uri: 'https://media.example/a.mp4' },
      metaData: { allowLandscape: true },
      subtitles: [{ vtt: 'https://media.example/a.vtt' }],
    },
  ],
  [
    'no address that phones refuse; an upright video keeps the phone upright',
    video({ ...bringing('http://media.example/a.mp4'), videoSizeRatio: '9:16' }),
    { source: { uri: 'https://media.example/a.mp4' }, metaData: { allowLandscape: false } },
  ],
  [
    'a live video by its title and without subtitles',
    video({ ...bringing('//media.example/a.m3u8', '//media.example/a.vtt'), streamType: 'live' }),
    {
      source: { uri: 'https://media.example/a.m3u8' },
      metaData: { externalId: 'a', title: 'Titel', isLiveStream: true },
    },
  ],
])('the player gets %s', async (_name, document, item) => {
  expect(await playVideo(document)).toBe(true);
  expect(shown()).toEqual(item);
});

test('what a document doesn’t bring along is asked for', async () => {
  answer(META, '//media.example/b.mp4');
  const press = playVideo(video());
  // Awaiting the press before this would never end, because even a delay of 0 needs the fake clock
  // to move.
  await jest.runAllTimersAsync();
  expect(await press).toBe(true);
  expect(shown().source?.uri).toBe('https://media.example/b.mp4');
});

// The second row makes a newer request during the wait, so the request that playVideo noted at the
// press is no longer current.
test.each([
  ['opens with it', () => undefined, true],
  ['doesn’t interrupt an audio tapped since', () => runRequest(async () => undefined), false],
])('a video tapped before its player is there %s', async (_result, goOn, isOpened) => {
  VideoPlayerIsReady$.next(false);
  const press = playVideo(video(bringing('//media.example/a.mp4')));
  await goOn();
  // The address is known by now, but playVideo waits for both the address and the player before it
  // dispatches.
  expect(shown().source).toBeUndefined();
  VideoPlayerIsReady$.next(true);
  expect(await press).toBe(isOpened);
  expect(shown().source !== undefined).toBe(isOpened);
});

test('"only on Wi-Fi" starts no video and says why', async () => {
  PlayerIsDisabledWifiObservable.next(true);
  const handleAllowed = jest.fn();
  const press = playVideo(video(bringing('//a/b.mp4')), { onAllowed: handleAllowed });
  expect(await press).toBe(false);
  // The subject is shared by all tests here, so leaving it on would refuse the later videos too.
  PlayerIsDisabledWifiObservable.next(false);
  expect(SnackbarObservable.value.title).not.toBe('');
  // The refusal comes before onAllowed, so a caller never reports a press that starts nothing.
  expect(handleAllowed).not.toHaveBeenCalled();
  expect(shown().source).toBeUndefined();
});

describe('while its address is late', () => {
  // Runs after the outer beforeEach, so the query starts on fake timers and in an emptied cache,
  // and answers after 5000 ms.
  beforeEach(() => answer(META, 'https://media.example/slow.mp4', 5000));

  test('another video tapped later wins', async () => {
    const slow = playVideo(video());
    // This video brings its address and opens without any timer. It also replaces newestPress, so
    // the slow one is turned away when its address comes.
    expect(await playVideo(video(bringing('https://media.example/quick.mp4')))).toBe(true);
    await jest.runAllTimersAsync();
    expect(await slow).toBe(false);
    expect(shown().source?.uri).toBe('https://media.example/quick.mp4');
  });

  test.each([
    ['left the page', () => RouteObservable.next({ key: 'elsewhere', name: 'AudioDetail' })],
    ['opened a menu', () => OpenLayers$.next(1)],
  ])('a listener who has %s isn’t disturbed', async (_step, goOn) => {
    const slow = playVideo(video());
    // playVideo notes the place before its first await, so a move directly after the call already
    // counts.
    goOn();
    await jest.runAllTimersAsync();
    expect(await slow).toBe(false);
    expect(shown().source).toBeUndefined();
  });

  test('an audio tapped later isn’t disturbed', async () => {
    const slow = playVideo(video());
    // No other video was pressed and the page is the same; only the check of the request can stop
    // this one.
    await runRequest(async () => undefined);
    await jest.runAllTimersAsync();
    expect(await slow).toBe(false);
    expect(shown().source).toBeUndefined();
  });
});

test.each([
  ['waits', 'Das Video konnte nicht geladen werden', 'here'],
  ['has left', '', 'elsewhere'],
])('if there is no video, a listener who %s reads "%s"', async (_who, title, key) => {
  answer(META, '', 5000);
  // Clears the message that an earlier test may have left, so the title read below belongs to this
  // press.
  SnackbarObservable.next({ title: '' });
  RouteObservable.next({ key: 'here', name: 'Discover' });
  const press = playVideo(video());
  // Both pages have the same name; only the key tells them apart. With "here" the listener has
  // stayed, and with "elsewhere" the place check returns before the message is shown.
  RouteObservable.next({ key, name: 'Discover' });
  await jest.runAllTimersAsync();
  expect(await press).toBe(false);
  expect(SnackbarObservable.value.title).toBe(title);
});
