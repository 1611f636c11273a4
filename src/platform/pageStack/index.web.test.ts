/*
 * Checks which stack of pages comes back for the current history entry. The tests write raw text
 * to the session storage or let `keep` fill it, set the entry's id through `history.replaceState`,
 * and then compare what `restore` returns.
 */
import { pageStack } from './index.web';

const page = { id: 'page', state: { routes: [] } };

// A window with a name counts as one that the browser hasn't restored, so `restore` leaves the
// stacks whole unless a test empties the name.
beforeEach(() => {
  window.name = 'app';
});

// `null` and an object have no `filter`, so reading them throws and yields no stacks. In the last
// row, `null` and `[null]` are dropped as malformed, and `[page]` is found by its id.
test.each([
  ['null', undefined],
  ['{"stacks":[]}', undefined],
  [JSON.stringify([null, [null], [page]]), [page]],
])('pages stored as %s leave the app able to start', (stored, restored) => {
  history.replaceState({ id: 'page' }, '');
  sessionStorage.setItem('pageStacks', stored);
  expect(pageStack.restore()).toEqual(restored);
});

test('pages are stored while the tab is in the background, where the browser may end it', () => {
  const visibility = jest.spyOn(document, 'visibilityState', 'get');
  const change = (state: DocumentVisibilityState): void => {
    visibility.mockReturnValue(state);
    document.dispatchEvent(new Event('visibilitychange'));
  };
  history.replaceState({ id: 'page' }, '');
  // `keep` first replaces the stack of this entry with an empty one, so what is restored below can
  // only come from the change to hidden.
  pageStack.keep(() => [page]);
  change('hidden');
  expect(pageStack.restore()).toEqual([page]);
  // Otherwise a page that fails later would be restored when the app is redrawn.
  change('visible');
  expect(pageStack.restore()).toBeUndefined();
});

// The stored stack holds two pages. The first `restore` splits it into `[below]` and `[page]` and
// names the window, so the second one finds `below` alone without splitting again.
test('in a tab that the browser has restored, no step leads to an earlier page', () => {
  const below = { id: 'below' };
  sessionStorage.setItem('pageStacks', JSON.stringify([[below, page]]));
  window.name = '';
  history.replaceState({ id: 'page' }, '');
  expect(pageStack.restore()).toEqual([page]);
  history.replaceState({ id: 'below' }, '');
  expect(pageStack.restore()).toEqual([below]);
});
