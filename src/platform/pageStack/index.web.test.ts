import { pageStack } from './index.web';

const page = { id: 'page', state: { routes: [] } };

test.each([
  ['null', undefined],
  ['{"stacks":[]}', undefined],
  [JSON.stringify([null, [null], [page]]), [page]],
])('pages stored as %s leave the app able to start', (stored, restored) => {
  history.replaceState({ id: 'page' }, '');
  sessionStorage.setItem('pageStacks', stored);
  expect(pageStack.restore()).toEqual(restored);
});
