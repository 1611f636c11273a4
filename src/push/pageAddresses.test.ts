/*
 * Reads links with the app's linking configuration, writes addresses from navigation states, and
 * compares both directions. describeState flattens the nested state that read returns into one
 * line of text, while open builds such a state from route names. The pages for the reload test
 * come from linkingConfig itself, so a page added there is tested without a change here.
 */
import {
  getPathFromState,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import { SERVICES_URL } from '@/config/buildSettings';
import { linking } from './links';
import { linkingConfig } from './pageAddresses';

type State = PartialState<NavigationState>;

const read = (path: string): State | undefined =>
  linking.getStateFromPath(path, linkingConfig as never);

/** The routes from the outermost to the one on screen, and how many lie beneath each. */
const describeState = (start: State | undefined) => {
  const names: string[] = [];
  let state = start;
  let params: object | undefined;
  while (state) {
    const { routes }: State = state;
    // A state that was parsed from a link may have no index; its last route is then the one on
    // screen.
    const route: State['routes'][number] | undefined = routes[state.index ?? routes.length - 1];
    // For 'sendung/abc', SendungDetail lies above Discover, so two routes give "SendungDetail+1".
    // A lone route gets no number.
    names.push(`${route?.name}${routes.length > 1 ? `+${routes.length - 1}` : ''}`);
    params = route?.params;
    state = route?.state as State | undefined;
  }
  return [names.join(' > '), params];
};

// In the last row the offset -2 gives the path "vor-2" and the name "Epg-" followed by "-2", hence
// the two dashes.
test.each([
  ['home/playlist', 'Home > PlaylistTab > Playlist > Playlist-0', undefined],
  ['home/sendung/abc', 'Home > DiscoverTab > SendungDetail+1', { itemUUID: 'abc' }],
  ['sendung/abc', 'Home > DiscoverTab > SendungDetail+1', { itemUUID: 'abc' }],
  ['home/meins/favoriten/sendungen', 'Home > SideMenuTab > SendungenFav+1', undefined],
  ['home/meins/favoriten', 'Home > SideMenuTab > SendungenFav+1', undefined],
  ['privacyPolicy', 'PrivacyPolicyNonModal+1', undefined],
  ['playlist-menu', 'PlaylistMenu+1 > Playlist-0', undefined],
  ['home/programm/vor-2', 'Home > ProgrammTab > Epg > Epg--2', undefined],
])('the link %s opens %s with a way back', (path, routes, params) => {
  expect(describeState(read(path))).toEqual([routes, params]);
});

const OURS = `${SERVICES_URL}/rows?app=orbela`;
const STRANGE = 'https://stranger.example/rows';

// The host counts as the URL parser sees it, and the parsed form is handed on, with the backslash
// turned into a slash. The "data:" address names the right host but fails for its scheme, "rows"
// alone can't be parsed, and a repeated parameter is dropped whole although its first address
// would pass.
test.each([
  [[OURS], OURS],
  [[STRANGE], undefined],
  [[`${SERVICES_URL}@stranger.example/rows`], undefined],
  // An iPhone takes what stands before the "@" for a user's name.
  [[`${SERVICES_URL}\\@stranger.example/rows`], `${SERVICES_URL}/@stranger.example/rows`],
  [[`data://${new URL(SERVICES_URL).host}/,{"data":[]}`], undefined],
  [['rows'], undefined],
  [[OURS, STRANGE], undefined],
])('a link to a page of rows from %s brings those from %s', (addresses, apiUrl) => {
  const query = new URLSearchParams(addresses.map((address) => ['apiUrl', address]));
  const state = read(`home/uebersicht?${query.toString()}`);
  expect(describeState(state)).toEqual(['Home > DiscoverTab > Overview+1', { apiUrl }]);
});

type Screens = Readonly<Record<string, string | { path?: string; screens?: Screens }>>;

/** Every page that has an address, as the route names that lead to it. */
const listPages = (screens: Screens): string[][] =>
  Object.entries(screens).flatMap(([name, page]) =>
    typeof page === 'object' && page.screens
      ? listPages(page.screens).map((names) => [name, ...names])
      : [[name]],
  );

const open = ([name = '', ...inner]: string[]): State => ({
  routes: [inner.length > 0 ? { name, state: open(inner) } : { name, params: { itemUUID: 'abc' } }],
});

test.each(listPages(linkingConfig.screens).map((names) => [names.join(' > '), names] as const))(
  '%s is still there after a reload',
  (routes, names) => {
    const path = getPathFromState(open([...names]), linkingConfig as never);
    const [reloaded] = describeState(read(path));
    // Reading a link adds first pages beneath, which the built state lacks, so the counts are
    // removed before comparing.
    expect(String(reloaded).replace(/\+\d/g, '')).toBe(routes);
  },
);

test('parameters for a single action stay out of the address', () => {
  const params = { itemUUID: 'abc', focusFirstItem: true };
  const state = {
    routes: [
      {
        name: 'Home',
        state: {
          routes: [{ name: 'DiscoverTab', state: { routes: [{ name: 'SendungDetail', params }] } }],
        },
      },
    ],
  };
  // Without its stringify entry, focusFirstItem would follow as "?focusFirstItem=true".
  expect(getPathFromState(state, linkingConfig as never)).toBe('/home/sendung/abc');
});
