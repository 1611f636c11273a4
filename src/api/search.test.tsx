/** @jest-environment ./src/testing/fetchEnvironment.js */
import { act, renderHook, waitFor } from '@testing-library/react';
import { formatFacetFilters, getSearchResult, useSearchQuery } from './search';
import { Frame } from './testing/Frame';
import { runContentService } from './testing/contentService';

const { answer, getRequests } = runContentService();

const PATH = 'searchDocuments';

/**
 * The search text is the hook's prop, so `rerender` with another text changes the search as typing
 * would.
 */
const open = (searchQuery: string) =>
  renderHook((text: string) => useSearchQuery({ searchQuery: text, pageSize: 15 }), {
    wrapper: Frame,
    initialProps: searchQuery,
  });

test('a search loads every page and then stops', async () => {
  const { result } = open('leuchtturm');
  await waitFor(() => expect(result.current.resultEntries).toHaveLength(15));
  // The two calls run one after the other, because each needs the page before it: 15, then 30,
  // then 31 documents.
  await act(() => result.current.fetchNextPage());
  await act(() => result.current.fetchNextPage());
  await waitFor(() => expect(result.current.resultEntries).toHaveLength(31));
  expect(result.current.hasNextPage).toBe(false);
  // The path holds the position of the first document, counted from 1, and the page size. Page 3
  // starts at 1 + 2 * 15 = 31.
  expect((await getRequests(PATH)).map(({ path }) => path)).toEqual(
    ['1/15', '16/15', '31/15'].map((place) => `${PATH}/${place}`),
  );
});

test('the next page follows a first one that is being loaded again', async () => {
  const { result } = open('leuchtturm');
  await waitFor(() => expect(result.current.resultEntries).toHaveLength(15));
  // The changed first page has one document, so 16 entries prove that it was combined with the 15
  // of the second page. `numFound` stays at 31, or there would be no second page to load.
  await answer(`${PATH}/1/15`, { body: { data: [{ uuid: 'new' }], numFound: 31 } });
  // Neither call waits for the other, so the next page is requested while the first is still
  // loading.
  await act(() => Promise.all([result.current.refetch(), result.current.fetchNextPage()]));
  await waitFor(() => expect(result.current.resultEntries).toHaveLength(16));
});

test('filters are sent in the format of the service', async () => {
  const filterQueries = formatFacetFilters([{ key: 'documentType_s', value: 'video' }]);
  const { numFound } = await getSearchResult({ searchQuery: 'leuchtturm', filterQueries });
  expect(numFound).toBe(7);
  const [asked] = await getRequests(PATH);
  expect(asked?.query).toEqual({
    app: 'orbela',
    q: 'leuchtturm',
    filterQueries: 'documentType_s:"video"',
  });
  // An empty list gives `undefined` rather than an empty text.
  expect(formatFacetFilters([])).toBeUndefined();
});

test('the previous results stay until the next ones arrive, unless the search was cleared', async () => {
  const { result, rerender } = open('Nebelhörnchen');
  await waitFor(() => expect(result.current.numFound).toBe(1));
  rerender('leuchtturm');
  expect(result.current).toMatchObject({ numFound: 1, isPlaceholderData: true });
  await waitFor(() => expect(result.current.numFound).toBe(31));
  // The cleared search has a result of its own, an empty one. It is then the previous result for
  // "Kattegatt", so the documents for "leuchtturm" don't come back while that search loads.
  rerender('');
  expect(result.current.resultEntries).toEqual([]);
  rerender('Kattegatt');
  expect(result.current.resultEntries).toEqual([]);
  await waitFor(() => expect(result.current.numFound).toBe(1));
});

// `toMatchObject` ignores additional fields but compares the length of lists. So the `null` hit
// and the 3 among the counts must be gone, while a missing `numFound` becomes 0.
test.each([
  ['nothing but a number', { numFound: '2' }, { data: [], numFound: 2 }],
  [
    'odd hits and counts',
    { data: [null, { uuid: 7, title: null }], facet: { a: null, b: [3, { name: 'audio' }] } },
    { data: [{ uuid: '7' }], numFound: 0, facet: { b: [{ name: 'audio' }] } },
  ],
])('an answer with %s breaks nothing', async (_case, body, expected) => {
  await answer(PATH, { body });
  expect(await getSearchResult({ searchQuery: 'abc' })).toMatchObject(expected);
});
