import { pageStack } from './index.web';

const page = { id: 'page', state: { routes: [] } };

beforeEach(() => {
  window.name = 'app';
});

test.each([
  ['null', undefined],
  ['{"stacks":[]}', undefined],
  [JSON.stringify([null, [null], [page]]), [page]],
])('pages stored as %s leave the app able to start', (stored, restored) => {
  history.replaceState({ id: 'page' }, '');
  sessionStorage.setItem('pageStacks', stored);
  expect(pageStack.restore()).toEqual(restored);
});

test('the pages of a tab that the browser ends in the background are restored', () => {
  history.replaceState({ id: 'page' }, '');
  pageStack.keep(() => [page]);
  document.dispatchEvent(new Event('visibilitychange'));
  expect(pageStack.restore()).toEqual([page]);
});

test('in a tab that the browser has restored, no step leads to an earlier page', () => {
  const below = { id: 'below' };
  sessionStorage.setItem('pageStacks', JSON.stringify([[below, page]]));
  window.name = '';
  history.replaceState({ id: 'page' }, '');
  expect(pageStack.restore()).toEqual([page]);
  history.replaceState({ id: 'below' }, '');
  expect(pageStack.restore()).toEqual([below]);
});
