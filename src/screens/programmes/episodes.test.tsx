/** @jest-environment ./src/testing/fetchEnvironment.js */
import { act, renderHook, waitFor } from '@testing-library/react';
import { type CDSDocument } from '@/api/model';
import { queryClient } from '@/api/queryClient';
import { Frame } from '@/api/testing/Frame';
import { runContentService } from '@/api/testing/contentService';
import { setOfflineAudio } from '@/store/slices/favoritesSlice';
import { store } from '@/store/store';
import { getDownloadedEpisodes, Tabs, useEpisodes } from './episodes';
import { useProgramme } from './useProgramme';

const { answer, getRequests, getUrl, reset } = runContentService();

let programmes: CDSDocument[];

// Fetched once for all tests, so that they work with complete documents, including the fields that
// tell where the episodes are.
beforeAll(async () => {
  programmes = (await (await fetch(`${getUrl()}/getCollections/orbela`)).json()) as CDSDocument[];
});

/**
 * Throws if the service has no such programme, so a test stops with a clear message. The copy
 * narrows the type to one whose uuid is certain.
 */
const find = (mediaType: string): CDSDocument & { uuid: string } => {
  const found = programmes.find((programme) => programme.mediaType === mediaType);
  if (!found?.uuid) throw new Error(`There is no ${mediaType}`);
  return { ...found, uuid: found.uuid };
};

/**
 * Hands the programme over directly, so the episode lists are tested without loading the document
 * first, unlike in the tests that render useProgramme.
 */
const open = (programme: CDSDocument, tab: Tabs = Tabs.AllEpisodes) =>
  renderHook(() => useEpisodes(programme.uuid, programme, tab), { wrapper: Frame }).result;

/**
 * The path must not be empty, because getDownloadedEpisodes leaves out entries without one.
 */
const download = (item: CDSDocument): void =>
  void store.dispatch(setOfflineAudio({ item, meta: { downloadSize: 1, offlinePathAudio: 'a' } }));

// The two media types take different ways through useList: the first is read by a query, the
// second as a series.
test.each(['labeledFilter', 'sendereihenDoc'])('a %s lists its episodes', async (mediaType) => {
  const result = open(find(mediaType));
  await waitFor(() => expect(result.current.data.length).toBeGreaterThan(3));
  expect(result.current.data.every(({ iTunesType }) => iTunesType !== 'TRAILER')).toBe(true);
});

/** The programmes' lists that are stored as a query. */
const LIST = 'getDocumentsByQuery/';

test('when the last trailer is withdrawn, its open tab gives way to the episodes', async () => {
  const result = open(find('labeledFilter'), Tabs.Trailer);
  await waitFor(() => expect(result.current.activeTab).toBe(Tabs.Trailer));
  expect(result.current.data).toHaveLength(1);
  await answer(LIST, { body: { data: [] } }, 1);
  // With the trailers' tab open, list is the trailers' list, so only that one is reloaded. Its
  // empty result makes hasTrailers false, and activeTab falls back to the episodes, which were
  // loaded alongside.
  await act(() => result.current.list.refetch());
  await waitFor(() => expect(result.current.activeTab).toBe(Tabs.AllEpisodes));
  expect(result.current.data.length).toBeGreaterThan(3);
});

test('downloads stand in for a list that didn’t come, not for one that has expired', async () => {
  const programme = find('labeledFilter');
  const mine = { uuid: 'mine', labeledFilterUuid: programme.uuid };
  download(mine);
  await answer(LIST, { status: 500 });
  const failed = open(programme);
  await waitFor(() => expect(failed.current.list.isError).toBe(true));
  // A failed first request leaves list.data empty, so useEpisodes turns to the downloads of this
  // programme.
  expect(failed.current.data).toEqual([mine]);

  // Without this the second hook would find the failed query still in the cache. The download
  // isn't removed here, so it could still turn up below if the fallback were used wrongly.
  queryClient.clear();
  // A validTo of 1 lies far in the past, so audioIsValid drops this document although the list
  // itself isn't empty.
  const gone = { uuid: 'gone', containsMedia: { gone: { mediaType: 'audio', validTo: 1 } } };
  // A service that repeats its pages must not keep the listener waiting.
  await answer(LIST, { body: { data: [gone], moreLink: { variables: { start: 11 } } } });
  const expired = open(programme);
  // Both conditions are needed: the list can succeed while the search for a valid episode goes on,
  // and until that ends an empty result proves nothing.
  await waitFor(() => {
    const { list, isSearching } = expired.current;
    expect([list.isSuccess, isSearching]).toEqual([true, false]);
  });
  expect(expired.current.data).toEqual([]);
});

test('older episodes are shown even if a whole page of newer ones has expired', async () => {
  const gone = { uuid: 'gone', containsMedia: { gone: { mediaType: 'audio', validTo: 1 } } };
  const moreLink = { variables: { start: 11 } };
  // The first page has only an expired episode and points to start 11, so the hook must go on to
  // the next page by itself.
  await answer(`${LIST}1/`, { body: { data: [gone], moreLink } });
  const older = { uuid: 'older' };
  await answer(`${LIST}11/`, { body: { data: [older] } });
  await answer(`${LIST}11/`, { status: 500 }, 1);
  const result = open(find('labeledFilter'));
  // The first page answers, so this error comes from the second and shows that it was asked for.
  // The refetch then gets the older episode.
  await waitFor(() => expect(result.current.list.isError).toBe(true));
  await act(() => result.current.list.refetch());
  await waitFor(() => expect(result.current.data).toEqual([older]));
});

// Any one of the three fields is enough to match "p"; an item with none of them belongs to no
// programme.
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

test('the newest download comes first, in whatever order they were downloaded', () => {
  // A missing broadcast time is sorted as 0, so that download lands behind the one with time 1.
  const downloads = [2, undefined, 3, 1].map((broadcastTime) => ({
    item: { labeledFilterUuid: 'p', broadcastTime },
    meta: { downloadSize: 1, offlinePathAudio: 'a' },
  }));
  const times = getDownloadedEpisodes(downloads, 'p').map(({ broadcastTime }) => broadcastTime);
  expect(times).toEqual([3, 2, 1, undefined]);
});

test('one retry loads both a programme that a list knew already and its episodes', async () => {
  const { uuid } = find('labeledFilter');
  queryClient.setQueryData(['list'], { data: programmes });
  await answer('get', { status: 500 });
  const { result } = renderHook(() => useProgramme(uuid), { wrapper: Frame });
  // The first of the two failures already sets hasFailed, perhaps while the other request is
  // running, so the end of loading is awaited as well.
  await waitFor(() => expect(result.current.hasFailed && !result.current.isLoading).toBe(true));
  await reset();
  act(() => result.current.retry());
  await waitFor(() => expect(result.current.data.length).toBeGreaterThan(3));
  // Data and failure flag are awaited separately, because the list may arrive before the programme
  // has recovered.
  await waitFor(() => expect(result.current.hasFailed).toBe(false));
});

/** What a list may know about a programme: not where its episodes are. */
const toCard = ({ uuid, mediaType, title }: CDSDocument): CDSDocument => ({
  uuid,
  mediaType,
  title,
});

test('a programme known only from its card waits for its episodes, and asks for no others', async () => {
  const programme = find('labeledFilter');
  const { uuid } = programme;
  // The card has no labeledFilterDocumentsUuid, so the episodes' query doesn't know yet what to
  // ask for.
  queryClient.setQueryData(['list'], { data: [toCard(programme)] });
  // The singular matters: this text isn't contained in "getDocumentsBy", the start of the lists'
  // requests checked below.
  await answer('getDocumentBy', { status: 500 });
  const { result } = renderHook(() => useProgramme(uuid), { wrapper: Frame });
  // The card counts as initial data, so programme.isLoading is false. The page still loads because
  // dataUpdatedAt is 0 during the fetch and no list has answered.
  expect(result.current.isLoading).toBe(true);
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  expect(result.current.hasFailed).toBe(true);
  await act(() => result.current.refresh());
  expect(await getRequests('getDocumentsBy')).toEqual([]);

  await reset();
  // The programme is in error, so refresh fetches it again; the full document then lets the
  // episodes' query start.
  await act(() => result.current.refresh());
  await waitFor(() => expect(result.current.data.length).toBeGreaterThan(3));
});
