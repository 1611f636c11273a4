/*
 * Renders the hook for an audio teaser's screen-reader actions on a chosen route, then checks
 * which actions it offers and what running them does. `drawOn` supplies the app's store and both
 * navigation contexts, and `audio` builds a teaser whose medium is valid until a given time. No
 * element is drawn: the last test calls the returned handlers directly, as a screen reader's event
 * would.
 */
import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { renderHook } from '@testing-library/react';
import { type ComponentProps, type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { type CDSDocument } from '@/api/model';
import { store } from '@/store/store';
import { useA11yAudioTeaserActions } from './teaserActions';

const navigate = jest.fn();
const navigation = { navigate } as unknown as ComponentProps<
  typeof NavigationContext.Provider
>['value'];

/**
 * The wrapper takes the place of a navigator: navigation calls end in the `navigate` mock, and the
 * route has a key and a name but no params.
 */
const drawOn = (route: string) => {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <NavigationContext.Provider value={navigation}>
        <NavigationRouteContext.Provider value={{ key: route, name: route }}>
          {children}
        </NavigationRouteContext.Provider>
      </NavigationContext.Provider>
    </Provider>
  );
  return wrapper;
};

/**
 * `changes` is spread last, so a case can override a default. With `mediaType: 'video'` only the
 * outer type changes; the medium inside stays audio.
 */
const audio = (validTo: number, changes: CDSDocument = {}): CDSDocument => ({
  uuid: 'a1',
  title: 'Gespräch',
  mediaType: 'audio',
  shareLink: 'https://www.funkhaus.example/a1',
  isSubscribable: true,
  labeledFilterUuid: 'p1',
  containsMedia: { m: { mediaType: 'audio', url: 'https://m.example/a', validTo } },
  ...changes,
});

/**
 * 1e9 milliseconds are about eleven and a half days, so the running time of the tests can't turn a
 * valid medium into an expired one.
 */
const future = Date.now() + 1e9;
const past = Date.now() - 1e9;

// The order of the names counts, because `toEqual` compares arrays by position. On SendungDetail,
// 'podcast' appears only with the flag. Expired audio loses both playing and sharing, while an
// expired video can still be shared.
test.each([
  ['Discover', false, audio(future), ['play', 'podcast', 'shareAudio', 'active']],
  ['SendungDetail', false, audio(future), ['play', 'shareAudio', 'active']],
  ['SendungDetail', true, audio(future), ['play', 'podcast', 'shareAudio', 'active']],
  ['SendungDetail', false, audio(past), ['active']],
  ['SendungDetail', false, audio(past, { mediaType: 'video' }), ['shareVideo', 'active']],
])('on %s (flag %p) a teaser offers what applies', (route, flag, item, expected) => {
  const { result } = renderHook(() => useA11yAudioTeaserActions(item, flag), {
    wrapper: drawOn(route),
  });
  expect(result.current.accessibilityActions.map(({ name }) => name)).toEqual(expected);
});

test('an action runs by its name and the tap opens the teaser', () => {
  const open = jest.fn();
  const { result } = renderHook(
    () => useA11yAudioTeaserActions(audio(future), true, { label: 'Öffnen', action: open }),
    { wrapper: drawOn('SendungDetail') },
  );
  // The podcast is opened by the teaser's `labeledFilterUuid`, 'p1', and not by its own `uuid`,
  // 'a1'.
  result.current.onAccessibilityAction({ nativeEvent: { actionName: 'podcast' } });
  expect(navigate).toHaveBeenCalledWith('SendungDetail', { itemUUID: 'p1' });
  // A name that isn't in the set must do nothing, rather than fall back to opening the teaser.
  result.current.onAccessibilityAction({ nativeEvent: { actionName: 'unknown' } });
  expect(open).not.toHaveBeenCalled();
  result.current.onAccessibilityTap?.();
  expect(open).toHaveBeenCalledTimes(1);
});
