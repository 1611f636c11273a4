/*
 * Checks which screens the app's links open, by turning each path into a navigation state with
 * linkingConfig and no mounted navigator. openedBy flattens the nested state into one line that a
 * table row can spell out.
 */
import { getStateFromPath, type NavigationState, type PartialState } from '@react-navigation/native';
import { linkingConfig } from './linking';

type State = PartialState<NavigationState>;

/** The routes from the outermost to the one on screen, and how many lie beneath each. */
const openedBy = (path: string) => {
  const names: string[] = [];
  let state: State | undefined = getStateFromPath(path, linkingConfig as never);
  let params: object | undefined;
  while (state) {
    const { routes }: State = state;
    // A parsed state may lack an index, and then its last route is the open one.
    const route: State['routes'][number] | undefined = routes[state.index ?? routes.length - 1];
    names.push(`${route?.name}${routes.length > 1 ? `+${routes.length - 1}` : ''}`);
    // Overwritten at each level, so the innermost route's parameters remain, such as the itemUUID
    // of SendungDetail.
    params = route?.params;
    state = route?.state as State | undefined;
  }
  return [names.join(' > '), params];
};

test.each([
  ['home/playlist', 'Home > PlaylistTab', undefined],
  ['home/sendung/abc', 'Home > DiscoverTab > SendungDetail+1', { itemUUID: 'abc' }],
  ['sendung/abc', 'Home > DiscoverTab > SendungDetail+1', { itemUUID: 'abc' }],
  ['home/meins/favoriten/sendungen', 'Home > SideMenuTab > SendungenFav+1', undefined],
  ['privacyPolicy', 'PrivacyPolicyNonModal+1', undefined],
  ['playlist-menu', 'PlaylistMenu+1', undefined],
])('the link %s opens %s with a way back', (path, routes, params) => {
  expect(openedBy(path)).toEqual([routes, params]);
});
