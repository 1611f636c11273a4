/*
 * Plays sequences of player events into the tracker and compares the analytics records that come
 * out. The client's `send` is replaced by one that collects records in `sent`, and `report` moves
 * a fake clock between events, so that elapsed times are exact. The tracker remembers its track
 * and last event between calls, and so also between tests; the setup before each test therefore
 * ends any playback and then empties `sent`.
 */
import { CDSStreamTypeEnum } from '@/api/model';
import { getLocalEbboConfig } from '@/config/localProfile';
import { updateEbboConfig } from '@/config/ebboConfigSlice';
import { analyticsClient } from '@/platform/analyticsClient';
import { type AnalyticsRecord } from '@/platform/analyticsClient/types';
import { type PlayerTrack } from '@/player/types';
import { updateSettingsState } from '@/store/slices/appSettingsSlice';
import { updateHistory } from '@/store/slices/playerHistorySlice';
import { store } from '@/store/store';
import { AVTrackState, PlayerTrackerEvent$ } from '@/player/playing/trackerEvents';
import { followPlayerEvents, getPrevoiusAVEvent, trackPlayerEventPiano } from './avEvents';
import { trackPageDisplay } from './screens';

type Step = [
  state: Parameters<typeof trackPlayerEventPiano>[0]['state'],
  position: number,
  waitMs?: number,
];

/**
 * In seconds, while the records hold milliseconds: a position of 10 is reported as 10000.
 */
const DURATION = 60;

const createTrack = (clip: string, streamType: PlayerTrack['streamType']): PlayerTrack => ({
  id: clip,
  url: 'https://media.test/a.mp3',
  title: `Titel ${clip}`,
  streamType,
  trackerData: { trackerClipId: clip },
});
const podcast = createTrack('folge', CDSStreamTypeEnum.Ondemand);
const other = createTrack('andere', CDSStreamTypeEnum.Ondemand);
const live = createTrack('live', CDSStreamTypeEnum.Live);

let sent: AnalyticsRecord[] = [];

const report = (track: PlayerTrack, steps: Step[]): void =>
  steps.forEach(([state, position, waitMs = 0]) => {
    // The wait passes before the event, so it becomes that record's `av_duration`: pausing 10_000
    // ms after the start gives 10000.
    jest.advanceTimersByTime(waitMs);
    const duration = track.streamType === CDSStreamTypeEnum.Ondemand ? DURATION : 0;
    trackPlayerEventPiano({ state, track, progress: { position, duration } });
  });

/** Each media event as "name content position/duration<previous". */
const summary = (): string[] =>
  sent
    .filter(({ name }) => name !== 'setMediaProps')
    .map(({ name, data }) =>
      name === 'createMediaInstance'
        ? `new ${String(data.contentId)}`
        : [name, data.av_content_id, data.av_position, data.av_duration, data.av_previous_event]
            .filter((part) => part !== '')
            .join(' '),
    );

const switchTracking = (active: boolean) =>
  store.dispatch(updateSettingsState({ property: 'TRACKING', value: active }));

beforeEach(() => {
  jest.useFakeTimers({ now: 1_700_000_000_000 });
  jest.spyOn(analyticsClient, 'start').mockImplementation(() => undefined);
  // Reads `sent` at each call, so records still arrive in the right array after it has been
  // replaced.
  jest.spyOn(analyticsClient, 'send').mockImplementation((records) => void sent.push(...records));
  store.dispatch(updateEbboConfig(getLocalEbboConfig()));
  switchTracking(true);
  // Stops a track that an earlier test may have left running.
  report(podcast, [
    ['Started', 0],
    ['Stopped', 0],
  ]);
  // Must come last, because the start and stop above send records of their own.
  sent = [];
});
afterEach(() => jest.useRealTimers());

// Each case has a title, the events and the expected summary. A repeated `Paused` or `Stopped`
// adds no line. The last word of a line is the event before it, and is missing at a start. In the
// second case 59.5 of 60 seconds is within the last second, so the pause is reported as a stop and
// the resume opens a new media instance.
test.each<[string, () => void, string[]]>([
  [
    'a podcast heard to its end, with a pause and a jump',
    () =>
      report(podcast, [
        ['Started', 0],
        ['Paused', 10, 10_000],
        ['Paused', 10],
        ['Resumed', 10, 5_000],
        ['SeekStart', 12, 2_000],
        ['SeekForward', 27],
        ['Stopped', 60, 33_000],
        ['Stopped', 60],
      ]),
    [
      'new folge',
      'mediaPlaybackStart folge 0 0',
      'mediaPlaybackPause folge 10000 10000 av.start',
      'mediaPlaybackResumed folge 10000 5000 av.pause',
      'mediaSeekStart folge 12000 2000 av.resume',
      'mediaSeek folge 27000 0 av.seek.start',
      'mediaPlaybackStop folge 60000 33000 av.forward',
    ],
  ],
  [
    'a pause in the last second is the end',
    () =>
      report(podcast, [
        ['Started', 0],
        ['Paused', 59.5],
        ['Resumed', 0],
      ]),
    [
      'new folge',
      'mediaPlaybackStart folge 0 0',
      'mediaPlaybackStop folge 59500 0 av.start',
      'new folge',
      'mediaPlaybackStart folge 0 0',
    ],
  ],
  [
    'a short jump right after the start isn’t reported',
    () =>
      report(podcast, [
        ['Started', 0],
        ['SeekForward', 0.4],
        ['Paused', 5],
      ]),
    ['new folge', 'mediaPlaybackStart folge 0 0', 'mediaPlaybackPause folge 5000 0 av.start'],
  ],
  [
    'a second audio interrupts the first',
    () => {
      report(podcast, [['Started', 0]]);
      // The first audio is stopped before the second one starts, so the second start has no
      // previous event.
      report(podcast, [['Stopped', 7, 7_000]]);
      report(other, [['Started', 0]]);
    },
    [
      'new folge',
      'mediaPlaybackStart folge 0 0',
      'mediaPlaybackStop folge 7000 7000 av.start',
      'new andere',
      'mediaPlaybackStart andere 0 0',
    ],
  ],
  [
    'a live stream begins whatever is reported, and its place is the time of day',
    () => report(live, [['Resumed', 2.5]]),
    ['new live', 'mediaPlaybackStart live 1700002500 0'],
  ],
  [
    'an audio whose player is still at 0 begins at its saved position',
    () => {
      // The saved position is used because the player reports 0; 12.3456 seconds are cut, not
      // rounded, to 12345 ms.
      const entry = { id: 'begonnen', duration: DURATION, type: 'audio' } as const;
      store.dispatch(updateHistory({ history: [{ ...entry, position: 12.3456, progress: 0.2 }] }));
      report(createTrack('begonnen', CDSStreamTypeEnum.Ondemand), [['Started', 0]]);
    },
    ['new begonnen', 'mediaPlaybackStart begonnen 12345 0'],
  ],
])('%s', (_title, listen, expected) => {
  listen();
  expect(summary()).toEqual(expected);
});

test('without consent no event is sent, but the last one is still known', () => {
  switchTracking(false);
  trackPageDisplay('Entdecken');
  report(podcast, [['Started', 0]]);
  // Neither the page nor the start may have been sent.
  expect(sent).toEqual([]);
  expect(getPrevoiusAVEvent().av_previous_event).toBe('av.start');
  switchTracking(true);
  report(podcast, [['Paused', 5]]);
  // The pause continues the playback that began without consent: it names the unsent start as its
  // previous event, and no new media instance is created.
  expect(summary()).toEqual(['mediaPlaybackPause folge 5000 0 av.start']);
});

test('an audio counts for its programme, with its length; a live stream has neither', () => {
  report({ ...podcast, programme: { title: 'Reihe' } }, [['Started', 0]]);
  report(live, [['Started', 0]]);
  // Only start records are compared; the 60 seconds of `DURATION` appear as 60_000.
  const contents = sent
    .filter(({ name }) => name === 'mediaPlaybackStart')
    .map(({ data }) => [data.av_show, data.av_content_duration]);
  expect(contents).toEqual([
    ['Reihe', 60_000],
    ['Ohne Sendereihe', 0],
  ]);
});

test('playback is counted for the page on which it was started', () => {
  trackPageDisplay('Entdecken');
  report(podcast, [['Started', 0]]);
  trackPageDisplay('Einstellungen');
  report(podcast, [['Paused', 5]]);
  // The prefix leaves out the records of the page displays themselves, which would carry the
  // second page's name.
  const pages = sent.filter(({ name }) => name.startsWith('media')).map(({ data }) => data.page);
  expect(pages).toEqual(['Orbela App_Entdecken', 'Orbela App_Entdecken']);
});

test('a second start of the same running app reports nothing twice', () => {
  followPlayerEvents();
  followPlayerEvents();
  const progress = { position: 0, duration: DURATION };
  // Goes through the event stream instead of calling the tracker as `report` does, because the
  // test is about following that stream twice.
  PlayerTrackerEvent$.next({ state: AVTrackState.Started, track: podcast, progress });
  expect(sent.filter(({ name }) => name === 'mediaPlaybackStart')).toHaveLength(1);
});
