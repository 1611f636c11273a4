/** @jest-environment ./src/testing/fetchEnvironment.js */
import { getCollections } from './collections';
import { runContentService } from './testing/contentService';

const { answer } = runContentService();

// The entry without a uuid disappears too, and the repeated "a" keeps its first place, so the
// editors' order survives.
test('a programme that the service names twice is listed once', async () => {
  const body = [{ uuid: 'a' }, { title: 'No id' }, { uuid: 'b' }, { uuid: 'a' }];
  await answer('getCollections', { body });
  expect((await getCollections()).map(({ uuid }) => uuid)).toEqual(['a', 'b']);
});
