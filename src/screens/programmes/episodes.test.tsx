/** @jest-environment ./src/testing/fetchEnvironment.js */
import { act, cleanup, renderHook, waitFor } from '@testing-library/react';
import { QueryClientProvider } from '@tanstack/react-query';
import { type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { type CDSDocument } from '@/api/model';
import { queryClient } from '@/api/queryClient';
import { updateEbboConfig } from '@/config/ebboConfigSlice';
import { getEndpointConfig } from '@/config/getters';
import { setOfflineAudio } from '@/store/slices/favoritesSlice';
import { store } from '@/store/store';
import { type Services, startServices } from '../../../services/server';
import { getDownloadedEpisodes, Tabs, useEpisodes } from './episodes';

jest.setTimeout(60_000);

const SERVICE = '/ContentDeliveryServicev2';
let services: Services;
let programmes: CDSDocument[];

beforeAll(async () => {
  services = await startServices({ port: 0 });
  const url = `${services.url}${SERVICE}`;
  const endpoints = getEndpointConfig();
  const ContentDeliveryService = { ...endpoints.ContentDeliveryService, url };
  store.dispatch(
    updateEbboConfig({ endpointConfiguration: { ...endpoints, ContentDeliveryService } }),
  );
  programmes = (await (await fetch(`${url}/getCollections/orbela`)).json()) as CDSDocument[];
});
afterEach(async () => {
  cleanup();
  queryClient.clear();
  await fetch(`${services.url}/__scenario`, { method: 'DELETE' });
});
afterAll(() => services.close());

const App = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>
    <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
  </Provider>
);

const find = (mediaType: string): CDSDocument & { uuid: string } => {
  const found = programmes.find((programme) => programme.mediaType === mediaType);
  if (!found?.uuid) throw new Error(`There is no ${mediaType}`);
  return { ...found, uuid: found.uuid };
};

const open = (programme: CDSDocument, tab: Tabs = Tabs.AllEpisodes) =>
  renderHook(() => useEpisodes(programme.uuid, programme, tab), { wrapper: App }).result;

const download = (item: CDSDocument): void =>
  void store.dispatch(setOfflineAudio({ item, meta: { downloadSize: 1, offlinePathAudio: 'a' } }));

test.each(['labeledFilter', 'sendereihenDoc'])('a %s lists its episodes', async (mediaType) => {
  const result = open(find(mediaType));
  await waitFor(() => expect(result.current.data.length).toBeGreaterThan(3));
  expect(result.current.data.every(({ iTunesType }) => iTunesType !== 'TRAILER')).toBe(true);
});

/** Overrides the lists of programmes that are stored as a query, or only their page from `start`. */
const answer = (reply: object, times?: number, start = '') =>
  fetch(`${services.url}/__scenario`, {
    method: 'POST',
    body: JSON.stringify({
      match: { path: `${SERVICE}/getDocumentsByQuery/${start}` },
      reply,
      times,
    }),
  });

test('when the last trailer is withdrawn, its open tab gives way to the episodes', async () => {
  const result = open(find('labeledFilter'), Tabs.Trailer);
  await waitFor(() => expect(result.current.activeTab).toBe(Tabs.Trailer));
  expect(result.current.data).toHaveLength(1);
  await answer({ body: { data: [] } }, 1);
  await act(() => result.current.list.refetch());
  await waitFor(() => expect(result.current.activeTab).toBe(Tabs.AllEpisodes));
  expect(result.current.data.length).toBeGreaterThan(3);
});

test('downloads stand in for a list that didn’t come, not for one that has expired', async () => {
  const programme = find('labeledFilter');
  const mine = { uuid: 'mine', labeledFilterUuid: programme.uuid };
  download(mine);
  await answer({ status: 500 });
  const failed = open(programme);
  await waitFor(() => expect(failed.current.list.isError).toBe(true));
  expect(failed.current.data).toEqual([mine]);

  queryClient.clear();
  const gone = { uuid: 'gone', containsMedia: { gone: { mediaType: 'audio', validTo: 1 } } };
  // A service that repeats its pages must not keep the listener waiting.
  await answer({ body: { data: [gone], moreLink: { variables: { start: 11 } } } });
  const expired = open(programme);
  await waitFor(() => {
    const { list, isSearching } = expired.current;
    expect([list.isSuccess, isSearching]).toEqual([true, false]);
  });
  expect(expired.current.data).toEqual([]);
});

test('older episodes are shown even if a whole page of newer ones has expired', async () => {
  const gone = { uuid: 'gone', containsMedia: { gone: { mediaType: 'audio', validTo: 1 } } };
  const moreLink = { variables: { start: 11 } };
  await answer({ body: { data: [gone], moreLink } }, undefined, '1/');
  const older = { uuid: 'older' };
  await answer({ body: { data: [older] } }, undefined, '11/');
  await answer({ status: 500 }, 1, '11/');
  const result = open(find('labeledFilter'));
  await waitFor(() => expect(result.current.list.isError).toBe(true));
  await act(() => result.current.list.refetch());
  await waitFor(() => expect(result.current.data).toEqual([older]));
});

test.each([
  ['the programme', { labeledFilterUuid: 'p' }, 1],
  ['the series', { sophoraSendereiheUuid: 'p' }, 1],
  ['the older field', { labeledFilterDocumentsUuid: 'p' }, 1],
  ['another programme', { labeledFilterUuid: 'q' }, 0],
  ['nothing', {}, 0],
])('a download that names %s', (_name, item, count) => {
  const meta = { downloadSize: 1, offlinePathAudio: 'a' };
  expect(getDownloadedEpisodes([{ item, meta }], 'p')).toHaveLength(count);
});
