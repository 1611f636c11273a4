/** @jest-environment ./src/testing/fetchEnvironment.js */
import { act, cleanup, renderHook, waitFor } from '@testing-library/react';
import { QueryClientProvider } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { updateEbboConfig } from '@/config/ebboConfigSlice';
import { getEndpointConfig } from '@/config/getters';
import { store } from '@/store/store';
import { type Services, startServices } from '../../services/server';
import {
  fetchDiscoverQuery,
  fetchDocumentsFromOverviewQuery,
  getCuratedDocuments,
  getDiscover,
  prefetchDiscover,
  useDocumentsFromOverviewQuery,
} from './discover';
import { getDocumentByUUID, useDocumentByUUIDQuery, useDocumentsByUUIDsQuery } from './documents';
import { useDocumentsByQueryQuery } from './lists';
import type { CDSDocument } from './model';
import { queryClient } from './queryClient';
import { useRelatedContent } from './relatedContent';

/** The first answers are slow, because the services create all their data for them. */
jest.setTimeout(60_000);

const SERVICE = '/ContentDeliveryServicev2';
let services: Services;

beforeAll(async () => {
  services = await startServices({ port: 0 });
  const endpoints = getEndpointConfig();
  const ContentDeliveryService = {
    ...endpoints.ContentDeliveryService,
    url: `${services.url}${SERVICE}`,
  };
  store.dispatch(
    updateEbboConfig({ endpointConfiguration: { ...endpoints, ContentDeliveryService } }),
  );
});

const Screen = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);

afterEach(async () => {
  cleanup();
  queryClient.clear();
  await fetch(`${services.url}/__scenario`, { method: 'DELETE' });
});
afterAll(() => services.close());

const answer = (path: string, reply: object): Promise<Response> =>
  fetch(`${services.url}/__scenario`, {
    method: 'POST',
    body: JSON.stringify({ match: { path: `${SERVICE}/${path}` }, reply }),
  });

const requests = async (path: string): Promise<string[]> => {
  const response = await fetch(`${services.url}/__requests?path=${SERVICE}/${path}`);
  return ((await response.json()) as { path: string }[]).map((request) => request.path);
};

describe('the discover page', () => {
  it('holds every row with its first documents, in the order of the page', async () => {
    const page = await getDiscover(3);
    expect(page.title).toBe('Entdecken');
    expect(page.items.length).toBeGreaterThan(12);
    expect(page.items[0]?.teaserSpecs?.teaserType).toBe('bannerteaserliste');
    expect(page.items.every(({ documents }) => documents.length > 0 && documents.length <= 3)).toBe(
      true,
    );
  });

  it('is asked for ahead of the configuration, and again only where that names another', async () => {
    prefetchDiscover();
    const page = await fetchDiscoverQuery();
    expect(page?.title).toBe('Entdecken');
    expect(await requests('getDocumentByUuid')).toHaveLength(1);

    queryClient.clear();
    prefetchDiscover();
    const { endpointConfiguration } = store.getState().ebboConfig;
    const enableNextTeaserGeneration = { phone: false, tablet: false };
    const configFlags = { ...endpointConfiguration.configFlags, enableNextTeaserGeneration };
    store.dispatch(
      updateEbboConfig({ endpointConfiguration: { ...endpointConfiguration, configFlags } }),
    );
    await fetchDiscoverQuery();
    store.dispatch(updateEbboConfig({ endpointConfiguration }));
    expect(await requests('getDiscover')).toHaveLength(1);
  });

  it('does without a row that fails, but not without all of them', async () => {
    const { items } = await getDiscover(3);
    queryClient.clear();
    await answer(`getDocumentsBySection/${items[1]?.id}`, { status: 500 });
    const rest = await getDiscover(3);
    expect(rest.items.map(({ id }) => id)).toEqual(
      items.filter((_item, index) => index !== 1).map(({ id }) => id),
    );
    queryClient.clear();
    await answer('getDocumentsBySection', { status: 500 });
    await expect(getDiscover(3)).rejects.toMatchObject({ level: 'warning' });
  });

  it('loses no row to a broken one, and no document to a broken neighbour', async () => {
    const { items } = await getDiscover(3);
    const [first, second] = items;
    queryClient.clear();
    const broken = [null, 'x', { id: 5, teaserSpecs: null, apiUrl: {} }, { apiUrl: '/relative' }];
    const data = [...broken, { ...first, apiUrl: first?.contentUrl }];
    await answer('getDocumentByUuid', { body: { mediaType: 'uebersicht', data } });
    const documents = [null, { uuid: 'a', title: {} }, ...(second?.documents ?? [])];
    await answer('getDocumentsBySection', { body: { data: documents, numFound: 9 } });
    const page = await getDiscover(3);
    expect(page.items.map(({ id }) => id)).toEqual([first?.id]);
    expect(page.items[0]?.documents).toEqual([{ uuid: 'a' }, ...(second?.documents ?? [])]);
  });

  it('is no page when the answer is something else', async () => {
    await answer('getDocumentByUuid', { body: { mediaType: 'audio' } });
    await expect(getDiscover()).rejects.toThrow('Wrong mediaType for getDiscover: audio');
  });
});

describe('a row', () => {
  it('wraps the football leagues and leaves out programme documents', async () => {
    const section = `getDocumentsBySection/football`;
    const contentUrl = `${services.url}${SERVICE}/${section}/1/10?app=x`;
    const league = { mediaType: 'include', service: 'wellenappsFussballTeaser' };
    const data = [{ mediaType: 'sendungDoc' }, { ...league, uuid: 'a' }, { ...league, uuid: 'b' }];
    await answer(section, { body: { data, numFound: 12 } });
    expect(await getCuratedDocuments({ pageSize: 5, pageParam: 3, contentUrl })).toEqual({
      data: [{ ...league, uuid: 'a', data: data.slice(1) }],
      numberOfPages: 3,
      pageParam: 3,
      moreLink: '',
    });
    expect(await requests(section)).toEqual([`${SERVICE}/${section}/11/5`]);
  });

  it('has all football leagues, also if the page came with the first ones only', async () => {
    const section = 'getDocumentsBySection/football';
    const contentUrl = `${services.url}${SERVICE}/${section}/1/10?app=x`;
    const league = { mediaType: 'include', service: 'wellenappsFussballTeaser' };
    const leagues = ['a', 'b', 'c', 'd'].map((uuid) => ({ ...league, uuid }));
    await answer(section, { body: { data: leagues.slice(0, 3), numFound: 4 } });
    const page = await getCuratedDocuments({ pageSize: 3, contentUrl });
    await answer(section, { body: { data: leagues, numFound: 4 } });
    const row = { ...page, documents: page.data, pageSize: 3 };
    const { result } = renderHook(
      () => useDocumentsFromOverviewQuery({ pageSize: 2, contentUrl, row }),
      { wrapper: Screen },
    );
    await waitFor(() => expect(result.current.data?.pages[0]?.data[0]?.data).toEqual(leagues));
    expect(result.current.hasNextPage).toBe(false);
  });

  it('never shows the documents of one that differs only in its query', async () => {
    const address = (query: string) => `${services.url}${SERVICE}/getList/x/1/10?${query}`;
    await answer('getList', { body: { data: [{ uuid: 'a' }], numFound: 1 } });
    await fetchDocumentsFromOverviewQuery(2, 1, address('q=a'));
    await answer('getList', { body: { data: [{ uuid: 'b' }], numFound: 1 } });
    const { pages } = await fetchDocumentsFromOverviewQuery(2, 1, address('q=b'));
    expect(pages[0]?.data).toEqual([{ uuid: 'b' }]);
  });

  it('is asked for page by page', async () => {
    const { items } = await getDiscover(3);
    const archive = items.find(({ display }) => display === 'Hör nochmal rein');
    await fetch(`${services.url}/__scenario`, { method: 'DELETE' });
    const { result } = renderHook(
      () => useDocumentsFromOverviewQuery({ pageSize: 2, contentUrl: archive?.contentUrl }),
      { wrapper: Screen },
    );
    await waitFor(() => expect(result.current.hasNextPage).toBe(true));
    while (result.current.hasNextPage) await act(() => result.current.fetchNextPage());
    const asked = await requests('getDocumentsBySection');
    expect(asked.map((path) => path.split('/').slice(-2).join('/'))).toEqual([
      '1/2',
      '3/2',
      '5/2',
      '7/2',
    ]);
  });
});

describe('documents', () => {
  it('are asked for once by five screens at the same time', async () => {
    await answer('getDocumentByUuid/a', { body: { uuid: 'a', title: 'A' } });
    const screens = Array.from({ length: 5 }, () =>
      renderHook(() => useDocumentByUUIDQuery('a'), { wrapper: Screen }),
    );
    for (const { result } of screens) {
      await waitFor(() => expect(result.current.data?.title).toBe('A'));
    }
    expect(await requests('getDocumentByUuid')).toHaveLength(1);
  });

  it('are found by the id that another system gave them', async () => {
    await answer('getDocumentByExternalId/a', { body: { uuid: 'b' } });
    expect(await getDocumentByUUID('a')).toEqual({ uuid: 'b' });
    await expect(getDocumentByUUID('c')).rejects.toMatchObject({
      message: 'Error: getDocumentByUUID: Error: Request failed with status 404',
      level: 'warning',
    });
  });

  it('lose a broken medium, not the others', async () => {
    const audio = { mediaType: 'audio', url: 'https://a/b' };
    await answer('getDocumentByUuid/a', { body: { uuid: 'a', containsMedia: { x: null, audio } } });
    expect((await getDocumentByUUID('a')).containsMedia).toEqual({ audio });
  });

  it('of a known list come in pages of it', async () => {
    const uuids = Array.from({ length: 45 }, (_item, index) => `id-${index}`);
    const { result } = renderHook(() => useDocumentsByUUIDsQuery(uuids), { wrapper: Screen });
    await waitFor(() => expect(result.current.hasNextPage).toBe(true));
    while (result.current.hasNextPage) await act(() => result.current.fetchNextPage());
    const asked = await requests('getDocumentsByUuids');
    expect(asked.map((path) => path.split('/').at(-1))).toEqual(['20', '20', '5']);
  });

  it('of a programme are joined to one list, its filter in the query', async () => {
    const { result } = renderHook(
      () => useDocumentsByQueryQuery('videos', { filterQuery: { iTunesObjektTyp_s: 'TRAILER' } }),
      { wrapper: Screen },
    );
    const page = (uuid: string, start?: number) => ({
      body: { data: [{ uuid }], moreLink: start ? { variables: { start } } : undefined },
    });
    await waitFor(() => expect(result.current.isSuccess).toBe(true));
    expect(result.current.data).toEqual([]);
    await answer('getDocumentsByQuery/1/10', page('a', 11));
    await answer('getDocumentsByQuery/11/10', page('b'));
    await act(() => result.current.refetch());
    await act(() => result.current.fetchNextPage());
    await waitFor(() => expect(result.current.data).toEqual([{ uuid: 'a' }, { uuid: 'b' }]));
    expect(result.current.hasNextPage).toBe(false);
  });
});

describe('what goes with a document', () => {
  const related = { body: { data: [null, { uuid: 'related' }, {}] } };
  const nothing = { body: { data: [] } };
  const audio = { uuid: 'a', mediaType: 'audio', sophoraSendereiheUuid: 'series' } as const;
  const relatedContentUrl = 'https://a/b';
  const cases: [string, CDSDocument, object, string][] = [
    ['is what the editors chose', { ...audio, relatedContentUrl }, related, 'related'],
    ['is the next episodes when they chose none', { ...audio, relatedContentUrl }, nothing, 'next'],
    ['is the next episodes, unasked', audio, related, 'next'],
    ['is other videos', { uuid: 'a', mediaType: 'video', relatedContentUrl }, nothing, 'video'],
  ];
  it.each(cases)('%s', async (_name, item, reply, expected) => {
    await answer('getRelatedDocumentsById', reply);
    await answer('getDocumentsBySendereihe/series', { body: { data: [{ uuid: 'next' }] } });
    await answer('getDocumentsByQuery', { body: { data: [{ uuid: 'video' }] } });
    const { result } = renderHook(() => useRelatedContent(item), { wrapper: Screen });
    await waitFor(() => expect(result.current.data).toEqual([{ uuid: expected }]));
    const asked = await requests('getRelatedDocumentsById');
    expect(asked).toHaveLength(item.relatedContentUrl ? 1 : 0);
  });
});

it('a failed start is reported, not thrown, and can be made good', async () => {
  await answer('getDocumentByUuid', { body: '<html></html>' });
  expect(await fetchDiscoverQuery()).toBeUndefined();
  await fetch(`${services.url}/__scenario`, { method: 'DELETE' });
  expect((await fetchDiscoverQuery())?.items.length).toBeGreaterThan(12);
});
