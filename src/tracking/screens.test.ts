/*
 * Checks page tracking from the call or route change down to the records handed to the analytics
 * client, whose `start` and `send` are replaced so that nothing leaves the test. Sent records
 * gather in `sent`, which is emptied before each test together with a reset of the clock. The
 * store is not reset, so the analytics switch set by one test still holds in the next ones, and
 * the later tests that expect events don't set it themselves.
 */
import {
  buildPagePropertiesPiano,
  sentryHelper,
  setCrashReportClient,
  setSourceOfEntryPiano,
} from '@radio/toolkit';
import { updateEbboConfig } from '@/config/ebboConfigSlice';
import { getLocalEbboConfig } from '@/config/localProfile';
import { analyticsClient } from '@/platform/analyticsClient';
import { type AnalyticsRecord } from '@/platform/analyticsClient/types';
import { RouteObservable } from '@/signals/navigation';
import { store } from '@/store/store';
import { trackNavigationChange } from './navigation';
import {
  coverPage,
  getSourceScreenProperties,
  lastPageDisplayParams,
  trackPageDisplay,
} from './screens';

let sent: AnalyticsRecord[] = [];
/**
 * The joined page names, in the order of sending.
 */
const pages = (): unknown[] => sent.map(({ data }) => data.page);

/**
 * Spreads the local configuration at both levels so that only `enableATI` changes and values such
 * as the site name in the expected pages remain.
 */
const setEnabled = (enableATI: boolean): void => {
  const { endpointConfiguration } = getLocalEbboConfig();
  const trackingConfiguration = { ...endpointConfiguration.trackingConfiguration, enableATI };
  store.dispatch(
    updateEbboConfig({
      endpointConfiguration: { ...endpointConfiguration, trackingConfiguration },
    }),
  );
};

beforeEach(() => {
  // Late on a Sunday in Berlin, while it is still Sunday afternoon in America.
  jest.useFakeTimers({ now: new Date('2024-12-15T23:30:00+01:00') });
  sent = [];
  jest.spyOn(analyticsClient, 'start').mockImplementation(() => undefined);
  // `send` takes a list, so its records are spread into `sent`. `void` drops the number that
  // `push` returns.
  jest.spyOn(analyticsClient, 'send').mockImplementation((records) => void sent.push(...records));
});
afterEach(() => jest.useRealTimers());

test('no event is sent until a configuration switches analytics on', () => {
  setEnabled(false);
  trackPageDisplay('Entdecken');
  expect(sent).toEqual([]);
  setEnabled(true);
  trackPageDisplay('Entdecken');
  expect(analyticsClient.start).toHaveBeenCalledTimes(1);
  expect(sent[0]?.data).toMatchObject({ page: 'Orbela App_Entdecken', platform: 'App' });
});

// Each row holds the route, the playlist's selection and the expected page name, or undefined if
// the route must not send anything. The "-0" row makes sure that a negative zero still counts as
// today.
test.each([
  [
    { name: 'Playlist-1' },
    { playlistStation: 'X', dayDiff: '-1' },
    'Orbela App_Playlist_X_Gestern_Sa. 14.12.',
  ],
  [{ name: 'Playlist-0' }, { dayDiff: '-0' }, 'Orbela App_Playlist_Heute_So. 15.12.'],
  [
    { name: 'Epg-1', params: { trackingScreenName: 'Epg' } },
    undefined,
    'Orbela App_Programm_Orbela_Morgen_Mo. 16.12.',
  ],
  [
    { name: 'Köln', params: { trackingScreenName: 'WeatherDetail' } },
    undefined,
    'Orbela App_Wetter_Köln',
  ],
  [
    // The second of two places with the same name.
    { name: 'Neustadt 4711', params: { trackingScreenName: 'WeatherDetail', label: 'Neustadt' } },
    undefined,
    'Orbela App_Wetter_Neustadt',
  ],
  [{ name: 'Overview', params: { title: 'Tipps' } }, undefined, 'Orbela App_Entdecken_Übersicht'],
  [{ name: 'SearchScreen' }, undefined, undefined],
])('the route %j is reported as a page', (route, playlist, page) => {
  setEnabled(true);
  trackNavigationChange(route, playlist, { name: 'Discover' });
  expect(pages()).toEqual(page ? [page] : []);
});

test('the page beneath an overlay counts again, unless the overlay closes for a new page', () => {
  trackPageDisplay('Entdecken');
  RouteObservable.next({ key: 'discover', name: 'Discover' });
  // Taken after the route is published, so that "discover" is the page being watched.
  const reportReturn = coverPage();
  reportReturn();
  expect(pages()).toEqual(['Orbela App_Entdecken', 'Orbela App_Entdecken']);
  // The new page reports itself as soon as its document has come.
  RouteObservable.next({ key: 'programme', name: 'SendungDetail' });
  // The route key has changed since `coverPage`, so this second call must add nothing and the
  // count stays at 2.
  reportReturn();
  expect(pages()).toHaveLength(2);
});

test('an unknown page is reported once, and breaks nothing', () => {
  const report = jest.fn();
  const ignore = jest.fn();
  setCrashReportClient({
    init: ignore,
    setTag: ignore,
    captureException: report,
    addBreadcrumb: ignore,
    close: ignore,
  });
  sentryHelper.initSentry('https://key@crash.test/1', 'live', 1);
  // The empty first chapter is still joined, hence the underscore at the end. This call already
  // reports the name, so the display of "Neuland" below must not report it again.
  expect(getSourceScreenProperties('Neuland').page).toBe('Orbela App_');
  trackPageDisplay('Entdecken');
  trackPageDisplay('Neuland');
  expect(report).toHaveBeenCalledTimes(1);
  // "Neuland" isn't a known screen name, so the remembered page stays the one before it.
  expect(lastPageDisplayParams()?.title).toBe('Entdecken');
});

test('the source of entry is sent with the first page only, and empty values never', () => {
  setSourceOfEntryPiano({ medium: 'Link' });
  trackPageDisplay('Entdecken');
  trackPageDisplay('Entdecken');
  expect(sent.map(({ data }) => data.src_medium)).toEqual(['Link', undefined]);
  // "Entdecken" has no second chapter; its empty text must be dropped, not sent.
  expect(sent[0]?.data).not.toHaveProperty('page_chapter2');
});

// Both times are 36 hours from the faked now, which is 1.5 days. The result is cut towards zero,
// giving -1 and 1; rounding down would give -2 for the past, and counting calendar dates would
// give 2 for the future.
test('publication days count whole days, the past below zero', () => {
  const days = (publicationTime: string) =>
    buildPagePropertiesPiano({ additionalInfo: { publicationTime } }).days_since_publication;
  expect(days('2024-12-14T11:30:00+01:00')).toBe('-1');
  expect(days('2024-12-17T11:30:00+01:00')).toBe('1');
});
