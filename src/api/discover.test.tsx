/** @jest-environment ./src/testing/fetchEnvironment.js */
import { onlineManager } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react';
import { Frame } from './testing/Frame';
import { updateEbboConfig } from '@/config/ebboConfigSlice';
import { store } from '@/store/store';
import { fetchDiscoverQuery, getDiscover, prefetchDiscover } from './discover';
import {
  getDocumentByUUID,
  getDocumentsByUUIDs,
  useDocumentByUUIDQuery,
  useDocumentsByUUIDsQuery,
} from './documents';
import { type DocumentList, invalidateEpisodes, useDocumentsByQueryQuery } from './lists';
import type { CDSDocument } from './model';
import { queryClient } from './queryClient';
import { useRelatedContent } from './relatedContent';
import {
  fetchDocumentsFromOverviewQuery,
  getCuratedDocuments,
  useDocumentsFromOverviewQuery,
} from './sections';
import { runContentService } from './testing/contentService';

/**
 * Tests set a reply for a whole endpoint or, with more of the path, for a single document or row,
 * and then look at the requests that arrived.
 */
const { answer, getRequests, getUrl, reset } = runContentService();

describe('the discover page', () => {
  it('holds every row with its first documents, in the order of the page', async () => {
    const page = await getDiscover(3);
    expect(page.title).toBe('Entdecken');
    expect(page.items.length).toBeGreaterThan(12);
    expect(page.items[0]?.teaserSpecs?.teaserType).toBe('bannerteaserliste');
    // Rows without documents must not appear, and 3 is the page size asked for above.
    expect(page.items.every(({ documents }) => documents.length > 0 && documents.length <= 3)).toBe(
      true,
    );
  });

  // Two halves with the same start: first the configuration stays as it is, then it changes
  // between the prefetch and the fetch.
  it('is prefetched, and fetched again only if the configuration changes its address', async () => {
    prefetchDiscover();
    const page = await fetchDiscoverQuery();
    expect(page?.title).toBe('Entdecken');
    // One request for both calls: the fetch takes over what the prefetch has begun.
    expect(await getRequests('getDocumentByUuid')).toHaveLength(1);

    // The second half needs an empty cache, or the page of the first half would answer the
    // prefetch.
    queryClient.clear();
    prefetchDiscover();
    const { endpointConfiguration } = store.getState().ebboConfig;
    // With both flags off the page comes from getDiscover instead of getDocumentByUuid, so the
    // prefetched page belongs to the wrong address.
    const enableNextTeaserGeneration = { phone: false, tablet: false };
    const configFlags = { ...endpointConfiguration.configFlags, enableNextTeaserGeneration };
    store.dispatch(
      updateEbboConfig({ endpointConfiguration: { ...endpointConfiguration, configFlags } }),
    );
    await fetchDiscoverQuery();
    // Restored before the check, so that a failed expectation doesn't leave the changed flags to
    // the tests that follow.
    store.dispatch(updateEbboConfig({ endpointConfiguration }));
    expect(await getRequests('getDiscover')).toHaveLength(1);
  });

  it('leaves out a row that fails, but fails itself if all rows do', async () => {
    const { items } = await getDiscover(3);
    // Without this the row would come from the cache in spite of its failure, as the next test
    // shows.
    queryClient.clear();
    await answer(`getDocumentsBySection/${items[1]?.id}`, { status: 500 });
    const rest = await getDiscover(3);
    // Only the row at index 1 is missing; the others keep their order.
    expect(rest.items.map(({ id }) => id)).toEqual(
      items.filter((_item, index) => index !== 1).map(({ id }) => id),
    );
    expect(rest.isIncomplete).toBe(true);
    queryClient.clear();
    // A row that isn't found counts as gone, not as failed, so the page without it is complete. A
    // status of 500 above made it incomplete.
    await answer(`getDocumentsBySection/${items[1]?.id}`, { status: 404 });
    expect((await getDiscover(3)).isIncomplete).toBe(false);
    queryClient.clear();
    // Now the reply holds for every row, and a page without any row would be useless, so the call
    // is rejected.
    await answer('getDocumentsBySection', { status: 500 });
    await expect(getDiscover(3)).rejects.toMatchObject({ level: 'warning' });
  });

  it('keeps a row whose refresh fails', async () => {
    // Fills the cache with rows of up to 3 documents, which the failing refresh has to fall back
    // on.
    const page = await fetchDiscoverQuery({ pageSize: 3 });
    const row = page?.items[1];
    await answer(`getDocumentsBySection/${row?.id}`, { status: 500 });
    const { items } = await getDiscover(2);
    expect(items).toHaveLength(page?.items.length ?? 0);
    // The earlier row comes back as it was, although this call asked for only 2 documents per row.
    expect(items[1]).toEqual(row);
  });

  it('leaves out broken rows and broken fields, and keeps the rest', async () => {
    const { items } = await getDiscover(3);
    // Taken from an intact page, so that the replies below can mix real rows and documents with
    // broken ones.
    const [first, second] = items;
    queryClient.clear();
    // Two entries that are no records, one row whose apiUrl is a record instead of a text, and one
    // whose address lacks a host.
    const broken = [null, 'x', { id: 5, teaserSpecs: null, apiUrl: {} }, { apiUrl: '/relative' }];
    // The only row with a usable address, and therefore the only one expected to remain.
    const data = [...broken, { ...first, apiUrl: first?.contentUrl }];
    await answer('getDocumentByUuid', { body: { mediaType: null, data } });
    // The null must go entirely, while "a" only loses its title, which is a record instead of a
    // text.
    const documents = [null, { uuid: 'a', title: {} }, ...(second?.documents ?? [])];
    await answer('getDocumentsBySection', { body: { data: documents, numFound: 9 } });
    const page = await getDiscover(3);
    expect(page.items.map(({ id }) => id)).toEqual([first?.id]);
    expect(page.items[0]?.documents).toEqual([{ uuid: 'a' }, ...(second?.documents ?? [])]);
  });

  it('is rejected if the answer is another kind of document', async () => {
    // The request itself succeeds here; the media type alone must lead to the error.
    await answer('getDocumentByUuid', { body: { mediaType: 'audio' } });
    await expect(getDiscover()).rejects.toThrow('Wrong mediaType for getDiscover: audio');
  });
});

describe('a row', () => {
  it('wraps the football leagues and leaves out programme documents', async () => {
    const section = `getDocumentsBySection/football`;
    // The address ends with the first position and the number of documents, here 1 and 10. Both
    // get replaced when a page is requested.
    const contentUrl = `${getUrl()}/${section}/1/10?app=x`;
    const league = { mediaType: 'include', service: 'wellenappsFussballTeaser' };
    const data = [{ mediaType: 'sendungDoc' }, { ...league, uuid: 'a' }, { ...league, uuid: 'b' }];
    await answer(section, { body: { data, numFound: 12 } });
    // Both leagues become one entry that has the fields of the first and holds the two in its
    // data. The 12 documents found make 3 pages of 5.
    expect(await getCuratedDocuments({ pageSize: 5, pageParam: 3, contentUrl })).toEqual({
      data: [{ ...league, uuid: 'a', data: data.slice(1) }],
      numberOfPages: 3,
      pageParam: 3,
      moreLink: '',
    });
    // Page 3 with 5 documents each starts at position 2 * 5 + 1 = 11.
    expect(await getRequests(section)).toMatchObject([{ path: `${section}/11/5` }]);
  });

  it('ends with an empty page, even if the service counts more documents', async () => {
    const contentUrl = `${getUrl()}/getDocumentsBySection/empty/1/10?app=x`;
    // By this count there would be 2500 pages of 2, and a list that trusted it would go on asking
    // for more.
    await answer('getDocumentsBySection/empty', { body: { data: [], numFound: 5000 } });
    expect(await getCuratedDocuments({ pageSize: 2, pageParam: 6, contentUrl })).toMatchObject({
      data: [],
      numberOfPages: 0,
    });
  });

  it('shows all football leagues, even if the page came with only the first ones', async () => {
    const section = 'getDocumentsBySection/football';
    const contentUrl = `${getUrl()}/${section}/1/10?app=x`;
    const league = { mediaType: 'include', service: 'wellenappsFussballTeaser' };
    const leagues = ['a', 'b', 'c', 'd'].map((uuid) => ({ ...league, uuid }));
    // The first answer holds 3 of the 4 leagues, as it does when the discover page asks for only 3
    // documents per row.
    await answer(section, { body: { data: leagues.slice(0, 3), numFound: 4 } });
    const page = await getCuratedDocuments({ pageSize: 3, contentUrl });
    await answer(section, { body: { data: leagues, numFound: 4 } });
    // The row as the discover page would hand it over, with the size it was loaded with.
    const row = { ...page, documents: page.data, pageSize: 3 };
    const { result } = renderHook(
      () => useDocumentsFromOverviewQuery({ pageSize: 2, contentUrl, row }),
      { wrapper: Frame },
    );
    // The list may start with the three known leagues, so the test waits until the fourth has
    // arrived.
    await waitFor(() => expect(result.current.data?.pages[0]?.data[0]?.data).toEqual(leagues));
    // All leagues share one entry, so there is nothing left to load, although 4 were found and a
    // page holds 2.
    expect(result.current.hasNextPage).toBe(false);
  });

  it('never shows the documents of a row whose address differs only in its query', async () => {
    // Both addresses have the same path, so only the query can tell the two lists apart.
    const address = (query: string) => `${getUrl()}/getList/x/1/10?${query}`;
    await answer('getList', { body: { data: [{ uuid: 'a' }], numFound: 1 } });
    // Leaves "a" in the cache. If the query were not part of what identifies a list, the second
    // call could return it.
    await fetchDocumentsFromOverviewQuery(2, 1, address('q=a'));
    await answer('getList', { body: { data: [{ uuid: 'b' }], numFound: 1 } });
    const { pages } = await fetchDocumentsFromOverviewQuery(2, 1, address('q=b'));
    expect(pages[0]?.data).toEqual([{ uuid: 'b' }]);
  });

  it('is loaded page by page', async () => {
    const { items } = await getDiscover(3);
    const archive = items.find(({ display }) => display === 'Hör nochmal rein');
    // The discover page has already asked for documents of its rows; those requests must not count
    // below.
    await reset();
    const { result } = renderHook(
      () => useDocumentsFromOverviewQuery({ pageSize: 2, contentUrl: archive?.contentUrl }),
      { wrapper: Frame },
    );
    await waitFor(() => expect(result.current.hasNextPage).toBe(true));
    while (result.current.hasNextPage) await act(() => result.current.fetchNextPage());
    const asked = await getRequests('getDocumentsBySection');
    // Only the last two parts matter, position and size. Each page starts where the one before
    // ended: 1, then 1 + 2 = 3, then 5 and 7.
    expect(asked.map(({ path }) => path.split('/').slice(-2).join('/'))).toEqual([
      '1/2',
      '3/2',
      '5/2',
      '7/2',
    ]);
  });
});

describe('documents', () => {
  it('are requested once for five screens at the same time', async () => {
    await answer('getDocumentByUuid/a', { body: { uuid: 'a', title: 'A' } });
    // All five are mounted before the first answer is awaited, so they ask while the request is
    // still under way.
    const screens = Array.from({ length: 5 }, () =>
      renderHook(() => useDocumentByUUIDQuery('a'), { wrapper: Frame }),
    );
    for (const { result } of screens) {
      await waitFor(() => expect(result.current.data?.title).toBe('A'));
    }
    expect(await getRequests('getDocumentByUuid')).toHaveLength(1);
  });

  it('are also found by their external id', async () => {
    // Only the external id gets a reply, so the document can't have been found by its uuid.
    await answer('getDocumentByExternalId/a', { body: { uuid: 'b' } });
    expect(await getDocumentByUUID('a')).toEqual({ uuid: 'b' });
    // Nothing is known under "c" in either way, so the 404 reaches the caller, as a warning that
    // names the function.
    await expect(getDocumentByUUID('c')).rejects.toMatchObject({
      message: 'Error: getDocumentByUUID: Error: Request failed with status 404',
      level: 'warning',
    });
    // Its failure must not look like a document that is gone.
    await answer('getDocumentByUuid/d', { status: 500 });
    await expect(getDocumentByUUID('d')).rejects.toThrow('status 500');
  });

  it.each([{}, { error: 'The index is not available', status: 500 }])(
    'fail, alone and in lists, with an answer of %j',
    async (body) => {
      // An empty path sets this reply for every endpoint, so that no second attempt can succeed.
      // The error stands only in the body.
      await answer('', { body });
      await expect(getDocumentByUUID('a')).rejects.toThrow('No response');
      // As an empty list it would tell listeners that they have saved nothing.
      await expect(getDocumentsByUUIDs(['a'], 1)).rejects.toThrow('No response');
    },
  );

  it('keep their other media if one is broken', async () => {
    const audio = { mediaType: 'audio', url: 'https://a/b' };
    // The null medium comes first, so the code has to get past it to reach the audio.
    await answer('getDocumentByUuid/a', { body: { uuid: 'a', containsMedia: { x: null, audio } } });
    expect((await getDocumentByUUID('a')).containsMedia).toEqual({ audio });
  });

  it('are loaded by their ids in pages', async () => {
    // With 20 documents per request, 45 ids need three: 20, 20 and the last 5.
    const uuids = Array.from({ length: 45 }, (_item, index) => `id-${index}`);
    const { result } = renderHook(() => useDocumentsByUUIDsQuery(uuids), { wrapper: Frame });
    await waitFor(() => expect(result.current.hasNextPage).toBe(true));
    while (result.current.hasNextPage) await act(() => result.current.fetchNextPage());
    const asked = await getRequests('getDocumentsByUuids');
    // The last part of the path is the number of documents requested.
    expect(asked.map(({ path }) => path.split('/').at(-1))).toEqual(['20', '20', '5']);
  });

  it('from several pages form one list', async () => {
    const { result } = renderHook(
      () => useDocumentsByQueryQuery('videos', { filterQuery: { iTunesObjektTyp_s: 'TRAILER' } }),
      { wrapper: Frame },
    );
    // Without a start the page has no moreLink, which marks the end of the list.
    const page = (uuid: string, start?: number) => ({
      body: { data: [{ uuid }], moreLink: start ? { variables: { start } } : undefined },
    });
    // The list first succeeds with nothing in it; the replies with documents are set afterwards
    // and come in through refetch.
    await waitFor(() => expect(result.current.isSuccess).toBe(true));
    expect(result.current.data).toEqual([]);
    await answer('getDocumentsByQuery/1/10', page('a', 11));
    // The 11 in this path is the start that the first page names in its moreLink.
    await answer('getDocumentsByQuery/11/10', page('b'));
    await act(() => result.current.refetch());
    await act(() => result.current.fetchNextPage());
    await waitFor(() => expect(result.current.data).toEqual([{ uuid: 'a' }, { uuid: 'b' }]));
    expect(result.current.hasNextPage).toBe(false);
  });

  /** Opens a list and loads its second page. */
  const openTwoPages = async () => {
    // The delay keeps a request under way long enough for a second one to overlap with it.
    const page = (uuids: string[], start?: number) => ({
      body: { data: uuids.map((uuid) => ({ uuid })), moreLink: { variables: { start } } },
      delayMs: 50,
    });
    await answer('getDocumentsByQuery/1/10', page(['a'], 11));
    await answer('getDocumentsByQuery/11/10', page(['b'], 21));
    const { result } = renderHook(() => useDocumentsByQueryQuery('x'), { wrapper: Frame });
    const expectList = (...uuids: string[]) =>
      waitFor(() => expect(result.current.data.map(({ uuid }) => uuid)).toEqual(uuids));
    await expectList('a');
    await act(() => result.current.fetchNextPage());
    await expectList('a', 'b');
    return { page, result, expectList };
  };

  // Two ways to reload the same list: through the list itself, and through the call that reports a
  // new episode.
  it.each([
    ['a refresh', (list: DocumentList) => list.refresh()],
    ['the news of an episode', invalidateEpisodes],
  ])(
    'are up to date after %s, even if the end comes in sight meanwhile',
    async (_cause, reload) => {
      const { page, result, expectList } = await openTwoPages();
      // Only the first page changes; the second still answers with "b".
      await answer('getDocumentsByQuery/1/10', page(['new', 'a'], 11));
      // Both start together. If loading the next page cancelled the reload, "new" would be missing
      // from the list.
      await act(() => Promise.all([reload(result.current), result.current.fetchNextPage()]));
      await expectList('new', 'a', 'b');
    },
  );

  it('go on to the end, even if so many are new that the next page holds only known ones', async () => {
    const { page, result, expectList } = await openTwoPages();
    // After many additions the old documents have moved back, so position 21 yields only "a" and
    // "b", which the list already shows.
    await answer('getDocumentsByQuery/21/10', page(['a', 'b'], 31));
    await answer('getDocumentsByQuery/31/10', page(['b', 'c']));
    // A single call has to go on to position 31, because a page without anything new would look to
    // listeners like the end.
    await act(() => result.current.fetchNextPage());
    await expectList('a', 'b', 'c');
  });

  it('of several pages are not all loaded again when the connection returns', async () => {
    await openTwoPages();
    // Marks the lists as outdated without loading them, since only outdated queries are candidates
    // for a reload on reconnecting.
    await queryClient.invalidateQueries({ refetchType: 'none' });
    await act(async () => {
      // Going offline first makes the next line a real change, which is what triggers reloads.
      onlineManager.setOnline(false);
      onlineManager.setOnline(true);
    });
    expect(queryClient.isFetching()).toBe(0);
  });
});

describe('related content', () => {
  // The null and the document without a uuid must not be shown, so just one of the three entries
  // is expected.
  const related = { body: { data: [null, { uuid: 'related' }, {}] } };
  const nothing = { body: { data: [] } };
  const audio = { uuid: 'a', mediaType: 'audio', sophoraSendereiheUuid: 'series' } as const;
  const relatedContentUrl = 'https://a/b';
  // Each case has a name, the document, the reply for its related content and the uuid expected in
  // the end.
  const cases: [string, CDSDocument, object, string][] = [
    ['is what the editors have chosen', { ...audio, relatedContentUrl }, related, 'related'],
    [
      'is other episodes if they have chosen none',
      { ...audio, relatedContentUrl },
      nothing,
      'next',
    ],
    ['is other episodes at once if the service has none', audio, related, 'next'],
    [
      'is recommended videos for a video',
      { uuid: 'a', mediaType: 'video', relatedContentUrl },
      nothing,
      'video',
    ],
  ];
  it.each(cases)('%s', async (_name, item, reply, expected) => {
    await answer('getRelatedDocumentsById', reply);
    // Each source answers with a uuid of its own, so the result reveals which one was used.
    await answer('getDocumentsBySendereihe/series', { body: { data: [{ uuid: 'next' }] } });
    await answer('getDocumentsByQuery', { body: { data: [{ uuid: 'video' }] } });
    const { result } = renderHook(() => useRelatedContent(item), { wrapper: Frame });
    await waitFor(() => expect(result.current.data).toEqual([{ uuid: expected }]));
    const asked = await getRequests('getRelatedDocumentsById');
    // A document without a relatedContentUrl must not cost a request that can only come back
    // empty.
    expect(asked).toHaveLength(item.relatedContentUrl ? 1 : 0);
  });
});

it('a failed discover page is reported, not thrown, and can be fetched again', async () => {
  // A web page instead of JSON, which can't be read as a document.
  await answer('getDocumentByUuid', { body: '<html></html>' });
  expect(await fetchDiscoverQuery()).toBeUndefined();
  // Brings back the normal replies. The failure must not stay in the cache, or the second call
  // would return it again.
  await reset();
  expect((await fetchDiscoverQuery())?.items.length).toBeGreaterThan(12);
});
