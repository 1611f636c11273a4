/*
 * Follows presses on play buttons, station cards, stream bubbles and menus down to a fake player,
 * and checks what plays, what opens and which message appears. Starts are left pending and fake
 * time is moved by pass, so a second action can fall between a press and its effect. The player,
 * subjects and store are shared by the tests and set back before each one; within a test, state
 * carries over from press to press.
 */
import { type CDSDocument } from '@/api/model';
import { queryClient } from '@/api/queryClient';
import { files } from '@/platform/files';
import { setConnection } from '@/platform/shared/simulation';
import { stop } from '@/player/playing/facade';
import * as streams from '@/player/radio/streams';
import {
  CurrentTrackObservable,
  PlayerIsDisabledWifiObservable,
  PlayerState$,
} from '@/player/subjects';
import { audioPlayer as player } from '@/player/testing/fakeAudioPlayer';
import { createSlowAudio } from '@/player/testing/slowAudio';
import { startPlayer } from '@/player/testing/startPlayer';
import { type StationStream } from '@/player/types';
import { ModalForceOpenObservable } from '@/signals/maxiPlayer';
import { RouteObservable } from '@/signals/navigation';
import { SnackbarObservable } from '@/signals/snackbar';
import { deleteOfflineAudio, setOfflineAudio } from '@/store/slices/favoritesSlice';
import { setHasRegionalStream, setSelectedStreamUuid } from '@/store/slices/stationStreamsSlice';
import { store } from '@/store/store';
import { type DocumentFacts } from './documentFacts';
import { handlers } from './handlers';
import { pressLiveTeaser, handleStreamBubblePress } from './livePress';
import { playOnDemand } from './playOnDemand';
import { type MediaTypeProviderProps } from '@/teasers/types';

jest.mock('@/platform/audio', () => jest.requireActual('@/player/testing/fakeAudioPlayer'));

/**
 * The default of 500 ms is long enough for a start whose address is at hand, yet shorter than the
 * 1000 ms of the slow audios below.
 */
const pass = (milliseconds = 500): Promise<void> => jest.advanceTimersByTimeAsync(milliseconds);

const audio = (uuid: string): CDSDocument => ({
  uuid,
  title: uuid,
  mediaType: 'audio',
  jsonp: { mediaResource: { dflt: { audioURL: `https://media.example/${uuid}.mp3` } } },
});

/**
 * Undefined for a paused track as well as for none, so this alone can't tell a pause from a stop.
 */
const playing = (): string | undefined =>
  PlayerState$.value.isPlaying ? CurrentTrackObservable.value?.id : undefined;

beforeAll(() => startPlayer());

beforeEach(async () => {
  await stop();
  await player.reset();
  CurrentTrackObservable.next(null);
  // Emptied so that a title found later stems from the test's own press.
  SnackbarObservable.next({ title: '' });
  PlayerIsDisabledWifiObservable.next(false);
});

afterAll(() => {
  jest.useRealTimers();
  queryClient.clear();
});

describe('the play button, with playback over mobile data forbidden', () => {
  // Tells whether the press was allowed, not whether something plays: a pause counts too, since
  // playOnDemand calls onAllowed for whatever refuseStart lets through.
  const press = async (item: CDSDocument): Promise<boolean> => {
    const onAllowed = jest.fn();
    void playOnDemand(item, onAllowed);
    await pass();
    return onAllowed.mock.calls.length > 0;
  };

  beforeEach(async () => {
    await press(audio('a'));
    expect(playing()).toBe('a');
    // Switched on only after "a" has started, so each test begins with an audio playing under a
    // ban on new starts.
    PlayerIsDisabledWifiObservable.next(true);
  });

  test('another audio says why it stays silent, and leaves alone what plays', async () => {
    expect(await press(audio('b'))).toBe(false);
    expect(SnackbarObservable.value.title).not.toBe('');
    expect(playing()).toBe('a');
  });

  test('a paused audio stays paused', async () => {
    PlayerIsDisabledWifiObservable.next(false);
    // This second press on "a" pauses it. The ban is lifted around it, so that only the press on
    // "b" meets the ban.
    await press(audio('a'));
    PlayerIsDisabledWifiObservable.next(true);
    expect(await press(audio('b'))).toBe(false);
    expect(playing()).toBeUndefined();
  });

  test('the audio that plays can be paused', async () => {
    expect(await press(audio('a'))).toBe(true);
    expect(playing()).toBeUndefined();
  });

  test('a downloaded audio plays', async () => {
    // The store entry alone only names a file; this makes the file system report that it exists.
    const exists = jest.spyOn(files, 'exists').mockResolvedValue(true);
    const meta = { downloadSize: 1, offlinePathAudio: 'file:///documents/b.mp3' };
    store.dispatch(setOfflineAudio({ item: audio('b'), meta }));
    expect(await press(audio('b'))).toBe(true);
    expect(playing()).toBe('b');
    // The store and the spy outlive this test, and "b" has to count as not downloaded in the
    // others.
    store.dispatch(deleteOfflineAudio('b'));
    exists.mockRestore();
  });
});

describe('an address that is late', () => {
  beforeEach(() => {
    player.heard = [];
  });

  test('of two audios tapped quickly the last one plays', async () => {
    void playOnDemand(createSlowAudio('slow', 1000));
    // The slow address needs 1000 ms, so "b" is tapped while it is on its way. The 3000 ms that
    // follow would be ample for the slow one to start if it were still wanted.
    await pass(50);
    void playOnDemand(audio('b'));
    await pass(3000);
    expect(player.heard).toEqual(['b']);
  });

  test('a second tap ends the start and leaves alone what plays, a third one starts it', async () => {
    void playOnDemand(audio('a'));
    await pass();
    const slow = createSlowAudio('given-up', 1000);
    void playOnDemand(slow);
    await pass(50);
    // The same audio is still awaited, so this toggle cancels its start instead of adding another,
    // and "a" plays on.
    void playOnDemand(slow);
    await pass(3000);
    expect(playing()).toBe('a');
    void playOnDemand(slow);
    // The 1000 ms of the address have long passed, so the default 500 ms are enough for the third
    // tap to be heard.
    await pass();
    expect(player.heard).toEqual(['a', 'given-up']);
  });
});

describe('a station’s stream', () => {
  const stream: StationStream = {
    uuid: 'one',
    streamType: 'live',
    jsonpUrl: 'https://meta.example/one',
  };
  // Collects each value that the subject emits, so a test can check that the player was opened
  // once and not closed or opened again.
  const openings: boolean[] = [];
  const subscription = ModalForceOpenObservable.subscribe((isOpen) => openings.push(isOpen));
  const sheet = { current: { show: jest.fn(), hide: jest.fn() } };
  const onPressTeaser = jest.fn();
  const callback = jest.fn();

  // The changes are spread last, so a test can swap the stream. The track id "live-one" differs
  // from the document's "one"; what plays is compared with the former.
  const build = (changes: { stream?: StationStream } = {}) => {
    const props = {
      item: { uuid: 'one', mediaType: 'audio', streamType: 'live', title: 'Eins' },
      onPressTeaser,
      bubbleProps: { a11yLabel: '', callback },
    } as unknown as MediaTypeProviderProps;
    return { ...props, stream, trackId: 'live-one', sheet, ...changes };
  };

  beforeAll(() => {
    const metadata = '{"mediaResource":{"dflt":{"audioURL":"https://media.example/one"}}}';
    // The list of streams and the stream's metadata both come from the cache, so a start needs no
    // answer from outside.
    queryClient.setQueryData(['stationStreamsQueryKey'], [stream]);
    queryClient.setQueryData(['jsonPQueryKey', stream.jsonpUrl], `x(${metadata});`);
  });

  beforeEach(() => {
    // Emptied in place, because the subscription keeps pushing into this same array.
    openings.length = 0;
    // Forgets the recorded calls but keeps what the mocks do.
    jest.clearAllMocks();
    store.dispatch(setHasRegionalStream(false));
    store.dispatch(setSelectedStreamUuid(null));
  });

  afterAll(() => subscription.unsubscribe());

  test('a press on the card plays it and opens the player; the next one only stops it', async () => {
    void pressLiveTeaser(build(), true);
    await pass();
    expect(playing()).toBe('live-one');
    expect(openings).toEqual([true]);
    expect(onPressTeaser).toHaveBeenCalledTimes(1);
    // The same press now meets a playing stream and stops it. The unchanged list and count below
    // show that stopping neither opens the player nor reports a press.
    void pressLiveTeaser(build(), true);
    await pass();
    expect(playing()).toBeUndefined();
    expect(openings).toEqual([true]);
    expect(onPressTeaser).toHaveBeenCalledTimes(1);
  });

  test('the menu of its card plays and stops it as well', async () => {
    const facts = { item: build().item, trackId: 'live-one' } as DocumentFacts;
    const place = { openProgramme: jest.fn(), getShareTexts: () => [] as never };
    // No reset happens between the rounds: the first finds silence and starts the stream, the
    // second finds it playing and stops it.
    for (const expected of ['live-one', undefined]) {
      void handlers.play(facts, place);
      await pass();
      expect(playing()).toBe(expected);
    }
  });

  test('the menu plays a stream of others too, also where the station’s were not known yet', async () => {
    const item = { ...audio('event'), streamType: 'live' } as CDSDocument;
    const place = { openProgramme: jest.fn(), getShareTexts: () => [] as never };
    void handlers.play({ item, trackId: 'live-event' } as DocumentFacts, place);
    await pass();
    // The track carries the document's own id, "event", and not the "live-event" from the facts,
    // unlike the station's stream above.
    expect(playing()).toBe('event');
  });

  test('what is tapped while the menu’s choice still loads the list of streams plays on', async () => {
    const facts = { item: build().item, trackId: 'live-one' } as DocumentFacts;
    const place = { openProgramme: jest.fn(), getShareTexts: () => [] as never };
    // The third argument of setTimeout is passed to resolve, so the list arrives after 400 ms.
    const late = new Promise<StationStream[]>((resolve) => setTimeout(resolve, 400, [stream]));
    jest.spyOn(streams, 'fetchStationStreamsQuery').mockReturnValueOnce(late);
    void handlers.play(facts, place);
    // Tapped in the same tick, long before the list is there. The 1000 ms below outlast its
    // arrival, so a late start of "live-one" would show.
    void playOnDemand(audio('b'));
    await pass(1000);
    expect(playing()).toBe('b');
  });

  test('a bubble never opens the player, and comes to the middle also when it stops', async () => {
    for (const expected of ['live-one', undefined]) {
      void handleStreamBubblePress(build());
      await pass();
      expect(playing()).toBe(expected);
    }
    expect(openings).toEqual([]);
    // Once for the start and once for the stop.
    expect(callback).toHaveBeenCalledTimes(2);
  });

  test('a bubble stays at the side if another audio was pressed while its stream was on its way', async () => {
    void handleStreamBubblePress(build());
    // No time passes between the two presses, so the bubble's stream is overtaken before it can
    // start.
    void playOnDemand(audio('b'));
    await pass();
    expect(playing()).toBe('b');
    expect(callback).not.toHaveBeenCalled();
  });

  test('without a connection a bubble says so, and comes to the middle all the same', async () => {
    setConnection('none');
    void handleStreamBubblePress(build());
    await pass();
    // Set back before the assertions, so that a failing one doesn't leave the later tests without
    // a connection.
    setConnection('wifi');
    expect(playing()).toBeUndefined();
    expect(SnackbarObservable.value.title).toMatch(/^Bitte prüfe die Verbindung/);
    expect(callback).toHaveBeenCalledTimes(1);
  });

  test.each([
    ['a region is asked for first', {}, true],
    [
      'an event belongs to no region',
      { stream: { ...stream, parameters: { eventStream: 'true' } } },
      false,
    ],
  ])('%s', async (_name, changes, isAsked) => {
    store.dispatch(setHasRegionalStream(true));
    void handleStreamBubblePress(build(changes));
    await pass();
    expect(sheet.current.show).toHaveBeenCalledTimes(isAsked ? 1 : 0);
    // While the question is open nothing plays; the event stream skips the question and starts at
    // once.
    expect(playing()).toBe(isAsked ? undefined : 'live-one');
  });

  test('the question for the region lies on the player that the card has opened', async () => {
    store.dispatch(setHasRegionalStream(true));
    let before: boolean[] = [];
    sheet.current.show.mockImplementationOnce(() => {
      // Copies the list at the moment the sheet is shown. Read after the test's wait, the list
      // would hold the opening in either order.
      before = [...openings];
    });
    void pressLiveTeaser(build(), true);
    await pass();
    expect(before).toEqual([true]);
  });

  test('the player stays closed when something else was asked for while the stream was on its way', async () => {
    void pressLiveTeaser(build(), true);
    void playOnDemand(audio('b'));
    await pass();
    // The card's opening depends on its stream really becoming what plays; "b" overtook it, so the
    // list stays empty.
    expect([playing(), openings]).toEqual(['b', []]);
    void pressLiveTeaser(build(), true);
    // A stop counts as a newer wish just like another audio: the stream that was on its way
    // neither plays nor opens the player.
    void stop();
    await pass();
    expect([playing(), openings]).toEqual([undefined, []]);
  });

  test('the player doesn’t cover another page that the listener has opened meanwhile', async () => {
    void pressLiveTeaser(build(), true);
    RouteObservable.next({ key: 'elsewhere', name: 'AudioDetail' });
    await pass();
    // Only the opening is bound to the page. The stream itself was asked for and plays on.
    expect([playing(), openings]).toEqual(['live-one', []]);
  });

  test('one that may not start says so, and nothing opens', async () => {
    PlayerIsDisabledWifiObservable.next(true);
    void pressLiveTeaser(build(), true);
    await pass();
    expect(SnackbarObservable.value.title).not.toBe('');
    expect([playing(), openings]).toEqual([undefined, []]);
  });

  test('one that fails because the connection is lost says that', async () => {
    void pressLiveTeaser(build({ stream: { uuid: 'gone', streamType: 'live' } }), true);
    // The connection goes only after the press, so the start isn't turned down beforehand. The
    // stream has no metadata address and fails, and the message then names the connection.
    setConnection('none');
    await pass();
    setConnection('wifi');
    expect(SnackbarObservable.value.title).toMatch(/^Bitte prüfe die Verbindung/);
  });

  test('one that can’t be loaded says so, and nothing opens', async () => {
    // The same stream as in the test before, now with a connection, so the failure lies with the
    // stream alone.
    void pressLiveTeaser(build({ stream: { uuid: 'gone', streamType: 'live' } }), true);
    await pass();
    expect(SnackbarObservable.value.title).not.toBe('');
    expect(openings).toEqual([]);
    // In the first test of this group a successful start reports the press once; a failed one must
    // not be reported.
    expect(onPressTeaser).not.toHaveBeenCalled();
  });
});
