/** @jest-environment ./src/testing/fetchEnvironment.js */
import { act, cleanup, configure, renderHook, waitFor } from '@testing-library/react';
import { QueryClientProvider } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { updateEbboConfig } from '@/config/ebboConfigSlice';
import { getEndpointConfig } from '@/config/getters';
import { store } from '@/store/store';
import { type Services, startServices } from '../../services/server';
import { queryClient } from './queryClient';
import { formatFacetFilters, getSearchResult, useSearchQuery } from './search';

/** The first answers are slow, because the services create all their data for them. */
jest.setTimeout(60_000);
configure({ asyncUtilTimeout: 20_000 });

const SERVICE = '/ContentDeliveryServicev2';
const PATH = `${SERVICE}/searchDocuments`;
let services: Services;

beforeAll(async () => {
  services = await startServices({ port: 0 });
  const endpoints = getEndpointConfig();
  const url = `${services.url}${SERVICE}`;
  const ContentDeliveryService = { ...endpoints.ContentDeliveryService, url };
  store.dispatch(
    updateEbboConfig({ endpointConfiguration: { ...endpoints, ContentDeliveryService } }),
  );
});
afterEach(async () => {
  cleanup();
  queryClient.clear();
  await fetch(`${services.url}/__scenario`, { method: 'DELETE' });
});
afterAll(() => services.close());

type Asked = { path: string; query: Record<string, string> };

const getAsked = async (): Promise<Asked[]> =>
  (await (await fetch(`${services.url}/__requests?path=${PATH}`)).json()) as Asked[];

const Screen = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);

const open = (searchQuery: string) =>
  renderHook((text: string) => useSearchQuery({ searchQuery: text, pageSize: 15 }), {
    wrapper: Screen,
    initialProps: searchQuery,
  });

test('a search goes on to its last hit and no further', async () => {
  const { result } = open('leuchtturm');
  await waitFor(() => expect(result.current.resultEntries).toHaveLength(15));
  await act(() => result.current.fetchNextPage());
  await act(() => result.current.fetchNextPage());
  await waitFor(() => expect(result.current.resultEntries).toHaveLength(31));
  expect(result.current.hasNextPage).toBe(false);
  expect((await getAsked()).map(({ path }) => path)).toEqual(
    ['1/15', '16/15', '31/15'].map((place) => `${PATH}/${place}`),
  );
});

test('filters reach the service as it reads them', async () => {
  const filterQueries = formatFacetFilters([{ key: 'documentType_s', value: 'video' }]);
  const { numFound } = await getSearchResult({ searchQuery: 'leuchtturm', filterQueries });
  expect(numFound).toBe(7);
  const [asked] = await getAsked();
  expect(asked?.query).toEqual({
    app: 'orbela',
    q: 'leuchtturm',
    filterQueries: 'documentType_s:"video"',
  });
  expect(formatFacetFilters([])).toBeUndefined();
});

test('the findings before stay until the next are here, but not for who begins anew', async () => {
  const { result, rerender } = open('Nebelhörnchen');
  await waitFor(() => expect(result.current.numFound).toBe(1));
  rerender('leuchtturm');
  expect(result.current).toMatchObject({ numFound: 1, isPlaceholderData: true });
  await waitFor(() => expect(result.current.numFound).toBe(31));
  rerender('');
  expect(result.current.resultEntries).toEqual([]);
  rerender('Kattegatt');
  expect(result.current.resultEntries).toEqual([]);
  await waitFor(() => expect(result.current.numFound).toBe(1));
});

test.each([
  ['nothing but a number', { numFound: '2' }, { data: [], numFound: 2 }],
  [
    'odd hits and counts',
    { data: [null, { uuid: 7, title: null }], facet: { a: null, b: [3, { name: 'audio' }] } },
    { data: [{ uuid: '7' }], numFound: 0, facet: { b: [{ name: 'audio' }] } },
  ],
])('an answer with %s breaks nothing', async (_case, body, expected) => {
  await fetch(`${services.url}/__scenario`, {
    method: 'POST',
    body: JSON.stringify({ match: { path: PATH }, reply: { body } }),
  });
  expect(await getSearchResult({ searchQuery: 'abc' })).toMatchObject(expected);
});
