/*
 * Renders the audio teaser's action hook on a given route and checks which actions it offers, in
 * which order and under which labels. The sample item has one id for itself and another for its
 * programme, and the last test saves both in the real store to see the labels change.
 */
import { act, renderHook } from '@testing-library/react';
import { type CDSDocument } from '@/api/model';
import { onPage } from '@/api/testing/Frame';
import { store } from '@/store/store';
import { addAudioToFavorites, addSendungToFavorites } from '@/store/slices/favoritesSlice';
import { useA11yAudioTeaserActions } from './screenReaderActions';

const audio: CDSDocument = {
  uuid: 'a1',
  title: 'Gespräch',
  mediaType: 'audio',
  isSubscribable: true,
  series: 'Magazin',
  programme: { uuid: 'p1', title: 'Magazin' },
  labeledFilterUuid: 'p1',
};

/**
 * Returns the live `result` object, so each read of `.current` sees the latest render. An `open`
 * of undefined falls back to a fresh mock.
 */
const draw = (route: string, hasProgrammeLink: boolean, open = jest.fn(), item = audio) =>
  renderHook(
    () => useA11yAudioTeaserActions(item, hasProgrammeLink, { label: 'Öffnen', action: open }),
    { wrapper: onPage({}, route) },
  ).result;

// The flag can only add the programme: Discover offers it even with false, while SendungDetail,
// the page it would lead to, needs true.
test.each([
  ['Discover', false, true],
  ['AudioFav', false, true],
  ['SendungDetail', false, false],
  ['SendungDetail', true, true],
])('on %s (flag %p) a way to the programme is offered: %p', (route, flag, expected) => {
  const names = draw(route, flag).current.accessibilityActions.map(({ name }) => name);
  expect(names.includes('podcast')).toBe(expected);
  expect(names.at(-1)).toBe('active');
});

test('only a programme with a uuid of its own can be followed and opened', () => {
  // `programme.uuid` is still 'p1' here, so it is the missing `labeledFilterUuid` that removes
  // both actions.
  const item = { ...audio, labeledFilterUuid: undefined };
  const { accessibilityActions } = draw('Discover', true, undefined, item).current;
  const names = accessibilityActions.map(({ name }) => name);
  expect(names).toContain('audioToggle');
  expect(names).not.toContain('program');
  expect(names).not.toContain('podcast');
});

test('the tap opens the teaser, an action that is gone does nothing', () => {
  const open = jest.fn();
  const actions = draw('SendungDetail', true, open);
  actions.current.onAccessibilityAction({ nativeEvent: { actionName: 'unknown' } });
  expect(open).not.toHaveBeenCalled();
  actions.current.onAccessibilityTap?.();
  expect(open).toHaveBeenCalledTimes(1);
});

test('labels say what the next press does', () => {
  const actions = draw('Discover', false);
  const read = () => actions.current.accessibilityActions.map(({ label }) => label);
  expect(read()).toEqual(expect.arrayContaining(['Podcast abonnieren', 'Merken']));
  // Nothing here resets the store, so both favourites would still be set for a test added below.
  act(() => {
    store.dispatch(addAudioToFavorites('a1'));
    store.dispatch(addSendungToFavorites('p1'));
  });
  expect(read()).toEqual(
    expect.arrayContaining(['Podcast nicht mehr abonnieren', 'Nicht mehr merken']),
  );
});
