/*
 * Runs impressions and clicks through the app's store and gates, replacing just the analytics
 * client, whose records are collected in a list. The tests share one store, so the setup has to
 * undo what the previous test left on screen. Fake timers let the delayed click reports run on
 * demand.
 */
import { type CDSDocument } from '@/api/model';
import { updateEbboConfig } from '@/config/ebboConfigSlice';
import { getLocalEbboConfig } from '@/config/localProfile';
import { analyticsClient } from '@/platform/analyticsClient';
import { type AnalyticsRecord } from '@/platform/analyticsClient/types';
import { updateSettingsState } from '@/store/slices/appSettingsSlice';
import { store } from '@/store/store';
import { trackTeaserClick } from './events';
import { trackVisibleTeasers } from './impressions';
import { TEASERCLICKACTION_TYPE } from './tables';

let sent: AnalyticsRecord[] = [];

/** "name category type content row/column" of each teaser event. */
const summary = (): string[] =>
  sent.map(({ data }) =>
    [
      data.teaser_name,
      data.teaser_category,
      data.teaser_type,
      data.teaser_content_type,
      `${String(data.teaser_vertical_position)}/${String(data.teaser_horizontal_position)}`,
    ].join(' | '),
  );

const teaser = (uuid: string, mediaType: string): CDSDocument =>
  ({ uuid, mediaType, title: `Titel ${uuid}` }) as CDSDocument;

/**
 * Indexes count from 0, reports from 1. The first row's heading differs from its id and becomes
 * the category; the second's equals its id, so the teaser's media type is used instead.
 */
const rows = [
  { item: { id: 'neu', display: 'Neu' }, vIndex: 0 },
  {
    item: {
      id: 'b',
      display: 'b',
      teaserSpecs: { teaserType: 'teaserliste', teaserhighlighting: 'ja' },
    },
    vIndex: 1,
  },
];
/**
 * "eins" stands in two rows at once. "below" has no entry in rows, so "drei" is never reported.
 */
const teasers = {
  neu: [{ item: teaser('eins', 'audio'), hIndex: 0 }],
  b: [
    { item: teaser('zwei', 'sendungDoc'), hIndex: 2 },
    { item: teaser('eins', 'audio'), hIndex: 3 },
  ],
  below: [{ item: teaser('drei', 'audio'), hIndex: 0 }],
};

const see = (visible: typeof rows): void =>
  trackVisibleTeasers(visible, teasers, 'Keine {{index}}');

beforeEach(() => {
  jest.useFakeTimers();
  sent = [];
  jest.spyOn(analyticsClient, 'start').mockImplementation(() => undefined);
  jest.spyOn(analyticsClient, 'send').mockImplementation((records) => void sent.push(...records));
  store.dispatch(updateEbboConfig(getLocalEbboConfig()));
  // Clears the stored list of visible teasers. Otherwise the next test's first call would find the
  // same ids as before and report nothing.
  see([]);
});
afterEach(() => jest.useRealTimers());

test('a teaser counts once for each time that it comes on screen, with its place', () => {
  see(rows);
  see(rows);
  // Three events from two calls: the second call sees unchanged ids and stops early.
  expect(summary()).toEqual([
    'Titel eins | Neu | base | Audio | 1/1',
    'Titel zwei | sendungDoc | teaserliste_highlighted | AV-Feed | 2/3',
    'Titel eins | audio | teaserliste_highlighted | Audio | 2/4',
  ]);
  see([]);
  // "eins" had left the screen, so its return is the fourth event.
  see(rows.slice(0, 1));
  expect(sent).toHaveLength(4);
  // One has stayed on screen.
  see(rows);
  // Just "zwei" is new. "eins" is recognized by its uuid, so its second place in row "b" adds no
  // event.
  expect(sent).toHaveLength(5);
  // Two places in the first call plus one return make 3.
  expect(store.getState().tracking.trackedTeasers.Entdecken?.eins?.numTrackedInSession).toBe(3);
});

test('a click is reported with the teaser’s position, even if that is stored only later', () => {
  const click = (trackingId: string, fallback?: Parameters<typeof trackTeaserClick>[1]) =>
    trackTeaserClick(
      {
        trackingId,
        trackingTitle: trackingId,
        clickAction: TEASERCLICKACTION_TYPE.TEASER_CLICK,
      },
      fallback,
    );
  // Four clicks lead to three reports: one finds its stored place later, one finds nothing, one
  // uses its fallback, and the empty id is dropped.
  click('zwei');
  click('anderswo');
  click('mehr', { vPos: 3, hPos: 0 });
  click('');
  jest.advanceTimersByTime(100);
  // Positions are also stored if the listener has switched analytics off.
  store.dispatch(updateSettingsState({ property: 'TRACKING', value: false }));
  see(rows);
  expect(sent).toEqual([]);
  store.dispatch(updateSettingsState({ property: 'TRACKING', value: true }));
  // Lets the waiting clicks fire. Permission is checked now and not at the tap, which is why the
  // setting had to be switched on again first.
  jest.advanceTimersByTime(5000);
  expect(summary()).toEqual([
    'zwei | sendungDoc | teaserliste_highlighted | AV-Feed | 2/3',
    'anderswo | no info | no info | no info | no info/no info',
    'mehr | no info | no info | no info | 3/0',
  ]);
});
