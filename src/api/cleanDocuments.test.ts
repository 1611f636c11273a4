/*
 * Checks that nulls vanish at every depth, while 0 and false survive because only null counts as
 * missing.
 */
import { cleanDocuments } from './cleanDocuments';

it('leaves out what is null, and keeps a single text readable', () => {
  const documents = [
    null,
    { uuid: 'a', title: null, teaserText: null, containsMedia: { x: null, y: { url: 'u' } } },
    { uuid: 'b', teaserText: 'Ein Satz', broadcastTime: 0, isSubscribable: false },
  ];
  expect(cleanDocuments(documents)).toEqual([
    { uuid: 'a', containsMedia: { y: { url: 'u' } } },
    { uuid: 'b', teaserText: ['Ein Satz'], broadcastTime: 0, isSubscribable: false },
  ]);
});

// An empty record is no list either, so callers get an array they can map over.
it.each([null, undefined, {}, 'x'])('takes %p for no documents', (value) => {
  expect(cleanDocuments(value)).toEqual([]);
});
