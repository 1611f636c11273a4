/*
 * Renders teaser cards through `MediaTypeProvider` and checks what presses do to player, store and
 * navigation. Store and query cache are the app's own, while audio, files and tracking are
 * replaced. Player, store and `openings` outlive a single test, so `beforeEach` resets what the
 * tests rely on. Time moves just when a test calls `pass`, which is why a press that starts or
 * stops playback is followed by it before the expectations.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { type ComponentType } from 'react';
import { type CDSDocument } from '@/api/model';
import { queryClient } from '@/api/queryClient';
import { onPage } from '@/api/testing/Frame';
import { updateEbboConfig } from '@/config/ebboConfigSlice';
import { getEndpointConfig } from '@/config/getters';
import { stop } from '@/player/playing/facade';
import { CurrentTrackObservable, PlayerState$ } from '@/player/subjects';
import { audioPlayer as player } from '@/player/testing/fakeAudioPlayer';
import { startPlayer } from '@/player/testing/startPlayer';
import { ModalForceOpenObservable } from '@/signals/maxiPlayer';
import { getOfflineAudio, setOfflineAudio } from '@/store/slices/favoritesSlice';
import { setTextFactor } from '@/store/slices/globalSettingsSlice';
import { addUpdatedSendung, updatedProgrammesList } from '@/store/slices/subscriptionsSlice';
import { store } from '@/store/store';
import { MediaTypeProvider } from '@/teasers/MediaTypeProvider';
import { isTeaserSupported } from '@/teasers/supported';
import { type MediaTypeProviderProps } from '@/teasers/types';
import { trackTeaserClick } from '@/tracking/events';

// Lazy loading needs an import that this environment lacks.
jest.mock('@/components/lazily', () => ({
  // The arguments are ignored, so whatever is loaded lazily in these tests turns out to be
  // `Family`. The module is required at render time, when the other mocks are in place.
  lazily: () => (props: object) => {
    const { Family } = jest.requireActual<{ Family: ComponentType }>('./Family');
    return <Family {...props} />;
  },
}));
jest.mock('@/tracking/events', () => ({ trackTeaserClick: jest.fn() }));
jest.mock('@/platform/files', () => jest.requireActual('@/library/testing/fakeFiles'));
// The same module is imported above as `player`, so resetting that object resets the one the
// player code works with.
jest.mock('@/platform/audio', () => jest.requireActual('@/player/testing/fakeAudioPlayer'));

const navigate = jest.fn();

/**
 * The async variant lets promises settle between timers, and `act` has React apply the resulting
 * updates before the test goes on.
 */
const pass = (milliseconds = 500) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

/**
 * Index 1 and length 5 are the source of "Element 2 von 5" in the expected labels.
 */
const show = async (item: CDSDocument, props: Partial<MediaTypeProviderProps> = {}) => {
  render(<MediaTypeProvider index={1} item={item} itemLength={5} {...props} />, {
    wrapper: onPage({ navigate }),
  });
  await pass();
};

/**
 * The media entry is keyed by the item's own uuid. `validTo` is a time in milliseconds, and
 * leaving it out gives an audio that doesn't expire during a test. The ten minutes matter for the
 * remaining time expected below.
 */
const audio = (uuid: string, validTo?: number): CDSDocument => ({
  uuid,
  mediaType: 'audio',
  title: `Titel ${uuid}`,
  programmeName: 'Magazin',
  containsMedia: { [uuid]: { mediaType: 'audio', mediaDuration: '00:10:00', validTo } },
  jsonp: { mediaResource: { dflt: { audioURL: `https://media.example/${uuid}.mp3` } } },
});

/**
 * The uuid equals the stream type, which is why the track ids in the tests read `live-live` and
 * `loop-loop`.
 */
const streams = ['live', 'loop'].map((streamType) => ({
  uuid: streamType,
  streamType,
  jsonpUrl: `https://meta.example/${streamType}`,
}));

/**
 * Undefined while nothing plays, even if a current track is still set, so one helper tells both
 * which track runs and that it has stopped.
 */
const playing = (): string | undefined =>
  PlayerState$.value.isPlaying ? CurrentTrackObservable.value?.id : undefined;

/**
 * Lists the tracked clicks in order, starting from the last `clearAllMocks`.
 */
const getClicks = () =>
  jest.mocked(trackTeaserClick).mock.calls.map(([{ clickAction }]) => clickAction);

/**
 * Filled by one subscription for the whole run, so it has to be emptied in place; a new array
 * wouldn't receive the values.
 */
const openings: boolean[] = [];
ModalForceOpenObservable.subscribe((isOpen) => openings.push(isOpen));

beforeAll(async () => {
  await startPlayer(streams);
  for (const { jsonpUrl } of streams) {
    // The cache holds the raw JSONP text, a call such as `x({...});`, and not a parsed object, so
    // the code reading it still has to unwrap it.
    const metadata = `{"mediaResource":{"dflt":{"audioURL":"${jsonpUrl}.mp3"}}}`;
    queryClient.setQueryData(['jsonPQueryKey', jsonpUrl], `x(${metadata});`);
  }
  const endpointConfiguration = getEndpointConfig();
  // Both levels are spread so that one flag changes and the rest of the endpoint's configuration
  // survives.
  const configFlags = {
    ...endpointConfiguration.configFlags,
    enableNextTeaserGeneration: { phone: false, tablet: false },
  };
  store.dispatch(
    updateEbboConfig({ endpointConfiguration: { ...endpointConfiguration, configFlags } }),
  );
});

beforeEach(async () => {
  // Playback stops before the fake player is reset and the current track cleared, so `playing()`
  // is undefined when a test begins.
  await stop();
  await player.reset();
  CurrentTrackObservable.next(null);
  store.dispatch(setTextFactor(1));
  openings.length = 0;
  // Comes last, so that calls caused by the resetting don't show up in `getClicks`.
  jest.clearAllMocks();
});

afterAll(() => {
  jest.useRealTimers();
  queryClient.clear();
});

// `min` appears twice on purpose: it has no picture at text size 1 but gets one at 1.5, so the
// text size alone makes the difference. `default` has its picture at size 1 already.
test.each([
  ['min', 1, false],
  ['default', 1, true],
  ['special', 1, false],
  ['min', 1.5, true],
])('an audio in a row of shape %s, at text size %d: picture %p', async (shape, factor, isShown) => {
  store.dispatch(setTextFactor(factor));
  await show(audio('a'), { forcedShape: shape });
  expect(screen.queryByTestId('playable-image') !== null).toBe(isShown);
});

// If a press also reached the element around it, the audio would toggle twice or the page would
// open. The state after each press and the unused `navigate` rule that out.
test('picture and button each toggle the audio once; the card around them opens its page', async () => {
  const onPressTeaser = jest.fn();
  await show(audio('a'), { onPressTeaser });
  fireEvent.click(screen.getByTestId('playable-image'));
  await pass();
  expect(playing()).toBe('a');
  fireEvent.click(screen.getByRole('button', { name: 'Audio pausieren' }));
  await pass();
  expect(playing()).toBeUndefined();
  expect(navigate).not.toHaveBeenCalled();
  // Only the press on the button is reported.
  expect(getClicks()).toEqual(['Play Audio']);

  // The audio has played for a moment by now, so the remaining time is just under the full ten
  // minutes.
  const name =
    'Element 2 von 5, Audio Beitrag, MAGAZIN - Titel a - verbleibende Zeit 9 Minuten, 59 Sekunden';
  fireEvent.click(screen.getByRole('link', { name }));
  expect(navigate).toHaveBeenCalledWith('AudioDetail', { itemUUID: 'a' });
  // Once, for the card: the presses on picture and button didn't call it.
  expect(onPressTeaser).toHaveBeenCalledTimes(1);
});

test('what ends while it is on screen goes from the device, and can’t be played or shared', async () => {
  // Valid for five seconds from now. `show` uses up half a second, so the download is still there
  // at the first check; the following six seconds go past the end.
  const item = {
    ...audio('old', Date.now() + 5000),
    shareLink: 'https://www.funkhaus.example/old',
  };
  const meta = { downloadSize: 1, offlinePathAudio: 'file:///documents/old.mp3' };
  // Stands in the store like a finished download, so the test can watch the entry disappear.
  store.dispatch(setOfflineAudio({ item, meta }));
  await show(item);
  expect(getOfflineAudio(store.getState(), 'old')).toBeDefined();
  await pass(6000);
  expect(getOfflineAudio(store.getState(), 'old')).toBeUndefined();
  expect(screen.getByText('Nicht mehr verfügbar')).toBeTruthy();
  expect(screen.queryByRole('button', { name: 'Audio Abspielen' })).toBeNull();
  expect(screen.queryByRole('button', { name: 'Teilen' })).toBeNull();
});

test('a live stream’s card opens the player, its picture doesn’t; a second press stops it', async () => {
  // `as const` keeps the literal types, without which `mediaType` and `streamType` would widen to
  // plain strings and no longer fit the item.
  const item = { uuid: 'live', mediaType: 'audio', streamType: 'live', title: 'Live' } as const;
  await show(item);
  const card = screen.getByRole('button', { name: /^livestream - Element 2 von 5 - Live/ });
  // Each target is pressed twice, to start and to stop. The picture emits an explicit `false`, so
  // the expected list is `[false]` and not empty; it is still the same after the second press,
  // which shows that stopping emits nothing.
  for (const [target, opened] of [
    [screen.getByTestId('playable-image'), false],
    [card, true],
  ] as const) {
    fireEvent.click(target);
    await pass();
    expect(playing()).toBe('live-live');
    expect(openings).toEqual([opened]);
    fireEvent.click(target);
    await pass();
    expect(playing()).toBeUndefined();
    expect(openings).toEqual([opened]);
    // Lets the second target begin without the entry left by the first.
    openings.length = 0;
  }
  // Four presses in all leave two entries.
  expect(getClicks()).toEqual(['Livestream click', 'Livestream click']);
});

test('lists leave out a stream that isn’t the station’s, whose card would be a gap', () => {
  const isKept = (uuid: string, streamType: CDSDocument['streamType']): boolean =>
    isTeaserSupported({ uuid, mediaType: 'audio', streamType }, {});
  expect(isKept('live', 'live')).toBe(true);
  // No stream in `streams` has the uuid `guest`, so there would be no card for it. The next line
  // shows that this matters for live streams but not for an item on demand.
  expect(isKept('guest', 'live')).toBe(false);
  expect(isKept('guest', 'ondemand')).toBe(true);
});

test('a loop that was stopped is only looked at; its button starts it again', async () => {
  await show({ uuid: 'loop', mediaType: 'audio', streamType: 'loop', title: 'Schleife' });
  const button = screen.getByRole('button', { name: 'Audio Abspielen' });
  const card = screen.getByRole('button', { name: /Schleife/ });
  fireEvent.click(button);
  await pass();
  expect(playing()).toBe('loop-loop');
  // The loop is running at this point, so this first press on the card stops it.
  fireEvent.click(card);
  await pass();
  // Drops whatever the presses so far have emitted, so the next expectation covers the second
  // press on the card alone.
  openings.length = 0;
  fireEvent.click(card);
  await pass();
  // The player opens while the loop stays silent; on a live stream, the same press would start
  // playback.
  expect(openings).toEqual([true]);
  expect(playing()).toBeUndefined();
  fireEvent.click(button);
  await pass();
  expect(playing()).toBe('loop-loop');
});

test('a programme’s news are no longer new when it was opened', async () => {
  // Puts the programme on the list of updated ones, which is what `News` looks at for the badge.
  store.dispatch(addUpdatedSendung('p'));
  const item: CDSDocument = { uuid: 'p', mediaType: 'labeledFilter', title: 'Magazin' };
  // The shape is forced because the `min` layout shows a date even when there is a new episode.
  await show(item, { forcedShape: 'default' });
  expect(screen.getByText('NEUE FOLGE')).toBeTruthy();
  fireEvent.click(screen.getByRole('link', { name: /Magazin/ }));
  expect(navigate).toHaveBeenCalledWith('SendungDetail', { itemUUID: 'p' });
  // The entry has left the store and isn't merely hidden; the badge then goes without the test
  // rendering again.
  expect(updatedProgrammesList(store.getState())).toEqual([]);
  expect(screen.queryByText('NEUE FOLGE')).toBeNull();
});
