import { findKnownDocument } from './knownDocument';
import { queryClient } from './queryClient';

const document = (uuid: string) => ({ uuid, mediaType: 'video' });

test('a document is found in every kind of page and list, a stream of the same id isn’t', () => {
  queryClient.setQueryData(['streams'], [{ uuid: 'a' }, { uuid: 'stream' }]);
  queryClient.setQueryData(['home'], { items: [{ id: 'row', documents: [document('a')] }] });
  queryClient.setQueryData(['row'], { pages: [{ data: [document('b')] }], pageParams: [1] });
  queryClient.setQueryData(['page', 'c'], document('c'));
  const found = ['a', 'b', 'c', 'stream', ''].map((uuid) => findKnownDocument(uuid)?.uuid);
  expect(found).toEqual(['a', 'b', 'c', undefined, undefined]);
  queryClient.clear();
});

test('a document that the editors have changed comes from the newest list', () => {
  [1, 3, 2].forEach((updatedAt) =>
    queryClient.setQueryData(['list', updatedAt], [{ ...document('a'), title: `${updatedAt}` }], {
      updatedAt,
    }),
  );
  expect(findKnownDocument('a')?.title).toBe('3');
  queryClient.clear();
});
