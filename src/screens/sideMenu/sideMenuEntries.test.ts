/*
 * Checks how configured rows and the app's own rows become the menu, and which greeting belongs to
 * which hour. Most cases go through build, which feeds a configuration to buildSideMenu together
 * with the real sideMenuConfig, so a change to those rows shows up here. Labels and the built-in
 * configuration are read from the real store, while opening a web page is replaced by a mock.
 */
import { profiles } from '@/config/profiles/all';
import { type SideMenuItem } from '@/config/types';
import { selectSideMenuScreenConfiguration } from '@/config/screenSelectors';
import { selectSideMenuConfigurationV2 } from '@/config/selectors';
import { store } from '@/store/store';
import { getGreetingKey } from './greeting';
import { sideMenuConfig } from './sideMenuConfig';
import { buildSideMenu, groupEntries } from './sideMenuEntries';

// Jest moves this call above the imports, so sideMenuEntries already receives the mock when it is
// loaded.
jest.mock('@/components/links/openUrl', () => ({ openUrl: jest.fn() }));
const { openUrl } = jest.requireMock<{ openUrl: jest.Mock }>('@/components/links/openUrl');

/**
 * Taken from the store's initial state once; the tests that need other labels spread a copy and
 * leave this object as it is.
 */
const { sideMenuLabels: labels } = selectSideMenuScreenConfiguration(store.getState());
const build = (configured: readonly SideMenuItem[]) =>
  buildSideMenu(configured, sideMenuConfig, labels);

test('the built-in menu has the station’s rows in its order, below their headings', () => {
  const groups = groupEntries(build(selectSideMenuConfigurationV2(store.getState())), labels);
  expect(
    groups.map(({ heading, entries }) => [heading, ...entries.map((entry) => entry.displayText)]),
  ).toEqual([
    [undefined, 'Gemerkte Audios', 'Abonnierte Sendungen'],
    ['Einstellungen', 'App-Einstellungen', 'Profil', 'Schriftgröße'],
    ['Hilfe & Legales', 'Tipps anzeigen', 'Barrierefreiheit', 'Impressum', 'Datenschutz'],
  ]);
  // The position of each group's first row in the flat list: 2 rows, then 3, give 0, 2 and 5.
  expect(groups.map(({ firstIndex }) => firstIndex)).toEqual([0, 2, 5]);
});

test('a category without a text has no heading, one that is unknown has its id', () => {
  const rows = build([
    { id: 'hilfe', categoryId: 'category_settings' },
    { id: 'impressum', categoryId: 'category_new' },
  ]);
  // An empty text is kept as the heading because groupEntries falls back with ??, which passes
  // over undefined only. For category_new there is no label, so its id is used.
  const groups = groupEntries(rows, { ...labels, category_settings: '' });
  expect(groups.map(({ heading }) => heading)).toEqual(['', 'category_new']);
});

test('a page of the app comes before the same page on the web', () => {
  const navigation = { navigate: jest.fn(), popToTop: jest.fn() };
  const externalLink = 'https://station.example/page';
  const rows = build([
    { id: 'impressum', externalLink },
    { id: 'weather', externalLink },
    { id: 'fontSize' },
    { id: 'unknown', externalLink },
  ]);
  // The row with the id 'unknown' is dropped although it has a link, because sideMenuConfig has no
  // entry for it.
  expect(rows.map(({ id }) => id)).toEqual(['impressum', 'weather', 'fontSize']);
  // The font size row has neither a page nor a link nor an action, hence the optional call.
  rows.forEach(({ onPress }) => onPress?.(navigation));
  // The undefined is the params argument, which this row doesn't have. Its external link must not
  // show up in the calls below.
  expect(navigation.navigate.mock.calls).toEqual([['Imprint', undefined]]);
  expect(openUrl.mock.calls).toEqual([[externalLink]]);
});

test('a row that is listed twice is the first one both times', () => {
  const [first, again] = build([
    { id: 'weather', categoryId: 'category_settings', externalLink: 'https://station.example/a' },
    { id: 'weather', externalLink: 'https://station.example/b' },
  ]);
  // Compared as JSON because each row gets a press handler of its own, and JSON leaves functions
  // out. The link of the first listing has to appear in both.
  expect(JSON.stringify(again)).toBe(JSON.stringify(first));
});

test.each(Object.entries(profiles))(
  'each row of %s’ menu is shown and does something',
  (...row) => {
    const { sideMenuConfigurationV2: configured } = row[1];
    const rows = build(configured).filter(({ onPress, component }) => onPress ?? component);
    // An id that the app doesn't know, or a row with neither an action nor a component, is absent
    // from the left side, so the comparison fails and names it.
    expect(rows.map(({ id }) => id)).toEqual(configured.map(({ id }) => id));
  },
);

// With an offset of its own, so that the test's time zone doesn't matter.
test.each([
  ['04:59', 'greeting_night'],
  ['05:00', 'greeting_morning'],
  ['09:59', 'greeting_morning'],
  ['10:00', 'greeting_day'],
  ['17:59', 'greeting_day'],
  ['18:00', 'greeting_evening'],
  ['23:59', 'greeting_evening'],
  ['00:00', 'greeting_night'],
])('at the station’s %s the greeting is %s, wherever the listener is', (time, key) =>
  expect(getGreetingKey(Date.parse(`2026-07-01T${time}+02:00`))).toBe(key),
);
