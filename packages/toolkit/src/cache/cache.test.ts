/** @jest-environment node */
import {
  BLOCKNAME1,
  BLOCKNAME2,
  type CacheConfig,
  CacheQRX,
  type CacheResponse,
  type ConfigUnit,
  STATUS_ERRPOR,
  STATUS_FETCHED,
  STATUS_FROMCACHE,
} from '.';

// The store judges age by the clock, so tests let blocks expire by advancing it instead of
// waiting.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

interface Article {
  id: number;
  title: string;
}

interface Page {
  items: Article[];
  following: number;
}

const unit = (changes: Partial<ConfigUnit> = {}): ConfigUnit => ({
  blockConfig: { Block1: { size: 10, detail: false }, Block2: { size: 4, detail: true } },
  getDataArray: ({ items }: Page) => items,
  getDataSize: ({ items }: Page) => items.length,
  getMore: ({ following }: Page) => following,
  getDetailId: ({ id }: Article) => id,
  getBlockMustBeFilled: () => false,
  getTextForDebugging: ({ data }) => (data as Article).title,
  ...changes,
});

const create = (articles: Partial<ConfigUnit> = {}, changes: Partial<CacheConfig> = {}) =>
  new CacheQRX({
    max: 200,
    maxAge: 60_000,
    cacheActive: true,
    createStatusInfo: true,
    blocks: { articles: unit(articles) },
    ...changes,
  });

/** A server with a list of articles, the first of which has the index `first`. */
const serve = (count: number, first = 0) => {
  // `fetchPage` reads this object at each call, so a test can change `edition` halfway.
  // `Object.assign` below returns the same object; with a copy, such changes wouldn't reach the
  // answers.
  const server = { count, edition: 1, asked: [] as string[] };
  const fetchPage = async (start: number, size: number): Promise<CacheResponse> => {
    server.asked.push(`${start}/${size}`);
    // `end` is exclusive and counted from `first`: with 13 articles from 0, the request 10/10
    // gives `end` 13, three items and 0 following. A start past the end yields an empty page.
    const end = Math.min(start + size, server.count + first);
    const items = Array.from({ length: Math.max(0, end - start) }, (_, index) => ({
      id: start + index,
      title: `${start + index}.${server.edition}`,
    }));
    const following = server.count + first - end;
    // Equals 60,000 ms in the store, so advancing the clock by that much forces a new request.
    const headers = { map: { 'cache-control': 'public, max-age=60' } };
    return Promise.resolve({ headers, responseJson: { items, following } });
  };
  return Object.assign(server, { fetchPage });
};

type Fetch = ReturnType<typeof serve>['fetchPage'];

/**
 * Without `force`, a block that exists or follows an unfilled one is refused without an error. No
 * detail fetch is passed, so even `Block2` loads only its items.
 */
const add = (cache: CacheQRX, position: number, fetchPage: Fetch, blockName = BLOCKNAME1) =>
  cache.addBlockPR(position, false, 'news', blockName, 'articles', fetchPage);

const titles = (cache: CacheQRX, position = 0) =>
  cache.getData('news', position)?.map(({ data }) => (data as Article).title);

/** The test decides when each answer arrives. */
const hold = (fetchPage: Fetch) => {
  // `answers[0]` releases the first request. The server is asked only on release, so a held
  // request isn't in `asked` yet, and its answer shows the edition of that moment.
  const answers: (() => void)[] = [];
  const fetchLater: Fetch = (start, size) =>
    new Promise((resolve) => answers.push(() => resolve(fetchPage(start, size))));
  return { answers, fetchLater };
};

test.each([
  ['full blocks', 0, 20, ['0/10', '10/10'], 20, false],
  ['a list that begins with 1', 1, 20, ['1/10', '11/10'], 20, false],
  ['a short last block', 0, 13, ['0/10', '10/10'], 13, false],
  ['more than was asked for', 0, 21, ['0/10', '10/10'], 20, true],
])('two blocks of ten: %s', async (_name, startIndex, count, asked, loaded, hasNext) => {
  const cache = create({ startIndex });
  const server = serve(count, startIndex);
  // The first block of a list starts at its beginning, even before it exists.
  expect([1, 2].map((position) => cache.getViewCacheStartIndex('news', position))).toEqual([0, -1]);
  await add(cache, 1, server.fetchPage);
  await add(cache, 2, server.fetchPage);
  expect(server.asked).toEqual(asked);
  expect(titles(cache)).toHaveLength(loaded);
  expect(titles(cache, 1)).toHaveLength(10);
  // A position after the last block returns all items.
  expect(titles(cache, 9)).toHaveLength(loaded);
  expect(cache.hasNext('news')).toBe(hasNext);
});

test('a list of 1,000 items costs one request a block, there and back', async () => {
  const cache = create();
  const server = serve(1000);
  // No block has reported a following count before the first pass, so `hasNext` can't decide that
  // one.
  for (let position = 1; position === 1 || cache.hasNext('news'); position += 1) {
    await add(cache, position, server.fetchPage);
  }
  const expected = Array.from({ length: 1000 }, (_, index) => `${index}.1`);
  expect(titles(cache)).toEqual(expected);
  expect(server.asked).toHaveLength(100);

  const renew = async () => {
    // Runs backwards with one block per call, so each block must find its own place: block 100
    // starts at 99 * 10 = 990.
    for (let position = 100; position > 0; position -= 1) {
      await cache.updateFromToPR(position, position, 'news', null, server.fetchPage);
    }
  };
  await renew();
  expect(server.asked).toHaveLength(100);
  expect(titles(cache)).toEqual(expected);

  jest.advanceTimersByTime(60_000);
  server.edition = 2;
  await renew();
  expect(server.asked).toHaveLength(200);
  expect(titles(cache)).toEqual(expected.map((title) => title.replace('.1', '.2')));
});

test('answers that come out of order stand in the order of the list', async () => {
  const cache = create();
  const server = serve(20);
  await add(cache, 1, server.fetchPage);
  await add(cache, 2, server.fetchPage);
  const expected = titles(cache)?.map((title) => title.replace('.1', '.2'));
  jest.advanceTimersByTime(60_000);
  server.edition = 2;
  const { answers, fetchLater } = hold(server.fetchPage);
  // Each call reaches its request before it first yields, so `answers[0]` is block 1 and
  // `answers[1]` block 2. If one were absent, the optional call would do nothing and the `await`
  // after it would never end.
  const updates = [1, 2].map((n) => cache.updateFromToPR(n, n, 'news', null, fetchLater));
  answers[1]?.();
  await updates[1];
  expect(titles(cache)?.[0]).toBe('0.1');
  answers[0]?.();
  await updates[0];
  expect(titles(cache)).toEqual(expected);
});

test.each([[[1, 2]], [[2, 1]]])(
  'blocks %p are renewed at once, and one has grown',
  async (order) => {
    const cache = create();
    const server = serve(20);
    // Block 1 first gives only the articles 4 to 9, so six and ten make 16. When it later gives
    // ten, places 6 to 9 are held by block 2, whose items must move back rather than be
    // overwritten.
    let missing = 4;
    const fetchPage: Fetch = async (start, size) => {
      const { responseJson } = await server.fetchPage(start, size);
      const { items, following } = responseJson as Page;
      return { responseJson: { items: start === 0 ? items.slice(missing) : items, following } };
    };
    await add(cache, 1, fetchPage);
    await add(cache, 2, fetchPage);
    expect(titles(cache)).toHaveLength(16);
    jest.advanceTimersByTime(60_000);
    server.edition = 2;
    missing = 0;
    await Promise.all(order.map((n) => cache.updateFromToPR(n, n, 'news', null, fetchPage)));
    expect(titles(cache)).toEqual(Array.from({ length: 20 }, (_, index) => `${index}.2`));
  },
);

test('a block that holds more than it declares leaves the later blocks whole', async () => {
  // Pages hold ten items but declare eight, so block 2 starts at place 8. Placing all ten of block
  // 1 again would insert two items there and cut off the last two of block 2.
  const cache = create({ getDataSize: () => 8 });
  const server = serve(20);
  await add(cache, 1, server.fetchPage);
  await add(cache, 2, server.fetchPage);
  const expected = titles(cache);
  expect(expected).toHaveLength(16);
  jest.advanceTimersByTime(60_000);
  await cache.updateFromToPR(1, 1, 'news', null, server.fetchPage);
  expect(titles(cache)).toEqual(expected);
});

test('what arrives for a block that was removed meanwhile is dropped', async () => {
  const cache = create();
  const server = serve(30);
  const { answers, fetchLater } = hold(server.fetchPage);
  const late = add(cache, 1, fetchLater);
  // No second block can be added before the first one has loaded.
  await add(cache, 2, server.fetchPage);
  expect(server.asked).toEqual([]);

  cache.delAllBlocks('news');
  await add(cache, 1, server.fetchPage, BLOCKNAME2);
  const expected = titles(cache);
  expect(expected).toHaveLength(4);
  answers[0]?.();
  // Resolves without an error: `readBlock` finds its block gone from the list and passes on null,
  // which places nothing.
  await late;
  expect(titles(cache)).toEqual(expected);

  // The late answer must not be in the store either.
  cache.delAllBlocks('news');
  await add(cache, 1, server.fetchPage);
  expect(server.asked.at(-1)).toBe('0/10');
  expect(cache.hasNext('news')).toBe(true);
});

test.each([
  ['max-age=120', 120_000],
  ['private, max-age=30', 30_000],
  ['max-age=2', 4000],
  ['no-cache', 4000],
  [undefined, 4000],
])('"%s" allows %i ms', (header, milliseconds) => {
  // A missing header or one without `max-age` counts as 0 seconds; both 0 and 2 are raised to 4.
  expect(create().getTimeFromHeader({ map: { 'cache-control': header } })).toBe(milliseconds);
});

test('a failure is told, keeps what is there, and the next update mends it', async () => {
  const cache = create();
  const server = serve(30);
  const fail = () => Promise.reject(new Error('offline'));
  // The block is appended before its request, so it stays in the list unfilled after the failure.
  // That is why block 2 is refused, and why an update of block 1 can still load it.
  await expect(add(cache, 1, fail)).rejects.toThrow('offline');
  await add(cache, 2, server.fetchPage);
  expect(server.asked).toEqual([]);
  await cache.updateFromToPR(1, 1, 'news', null, server.fetchPage);
  // Items refer to their block's record and not to a copy, so `first` shows later status changes
  // without being read again.
  const [first] = cache.getData('news', 0) ?? [];
  expect(first?.entry.status).toBe(STATUS_FETCHED);
  await cache.updateFromToPR(1, 1, 'news', null, server.fetchPage);
  expect(first?.entry.status).toBe(STATUS_FROMCACHE);

  jest.advanceTimersByTime(60_000);
  const told = await new Promise((resolve) => {
    const callback = (error: Error | null, hasFailed: boolean) => resolve([error, hasFailed]);
    cache.updateFromTo(1, 1, 'news', null, () => Promise.resolve(null), callback);
  });
  expect(told).toEqual([new Error('NO DATA'), true]);
  expect(cache.getLastEntryFromBlockConfig('news')?.status).toBe(STATUS_ERRPOR);
  expect(titles(cache)).toHaveLength(10);
});

test('details come after their block, one by one, and the first copy helps out later', async () => {
  const cache = create({ startIndex: 1 });
  const asked: (string | number)[] = [];
  const fetchDetail = (id: string | number): Promise<CacheResponse> => {
    asked.push(id);
    return Promise.resolve({ responseJson: { text: `Text ${id}` } });
  };
  const { fetchPage } = serve(4, 1);
  await cache.addBlockPR(1, false, 'news', BLOCKNAME2, 'articles', fetchPage, fetchDetail);
  // Details load in the background after `addBlockPR` has resolved, so their promises need a
  // chance to run. Ten ms stay well below the 4 seconds for which a detail without headers is
  // stored.
  await jest.advanceTimersByTimeAsync(10);
  expect(asked).toEqual([1, 2, 3, 4]);
  expect(await cache.getDetailDataPR(2, fetchDetail)).toEqual({ text: 'Text 2' });
  jest.advanceTimersByTime(4000);
  const fail = () => Promise.reject(new Error('offline'));
  // The stored detail has expired and the request fails, so the copy kept for the view is
  // returned. Detail 9 was never loaded and has no copy, so its error passes through.
  expect(await cache.getDetailDataPR(2, fail)).toEqual({ text: 'Text 2' });
  await expect(cache.getDetailDataPR(9, fail)).rejects.toThrow('offline');
  expect(await cache.getDetailDataPR(null, fail)).toEqual({});
});

test('details end with their block, or where an item names none', async () => {
  // Throws for an item without `detail`, and loading ends at that item.
  const getDetailId = (data: unknown) => (data as { detail: { id: number } }).detail.id;
  const cache = create({ getDetailId });
  const asked: (string | number)[] = [];
  const fetchDetail = async (id: string | number): Promise<CacheResponse> => {
    asked.push(id);
    await new Promise((resolve) => setTimeout(resolve, 100));
    return { responseJson: { text: `Text ${id}` } };
  };
  const addItems = (...items: object[]) => {
    const fetchPage = () => Promise.resolve({ responseJson: { items, following: 0 } });
    // Position 1 with `force` appends a new block at each call, so the three calls make blocks 1
    // to 3.
    return cache.addBlockPR(1, true, 'news', BLOCKNAME2, 'articles', fetchPage, fetchDetail);
  };
  await addItems({}, { detail: { id: 1 } });
  expect(titles(cache)).toHaveLength(2);
  await addItems({ detail: { id: 2 } }, {}, { detail: { id: 3 } });
  await addItems({ detail: { id: 4 } }, { detail: { id: 5 } });
  // Half of the 100 ms that a detail takes: 2 and 4 are under way when block 3 is removed. Detail
  // 4 is dropped on arrival and 5 is never requested. Details 1 and 3 stand behind items that name
  // none.
  await jest.advanceTimersByTimeAsync(50);
  cache.cleanFrom(3, 'news');
  await jest.advanceTimersByTimeAsync(1000);
  expect(asked).toEqual([2, 4]);
  expect(cache.viewCacheDetails.map(({ value }) => value)).toEqual([{ text: 'Text 2' }]);
});

test('a snapshot shows the same lists in another cache, without a request', async () => {
  const cache = create();
  const server = serve(25);
  for (const position of [1, 2]) await add(cache, position, server.fetchPage);
  const snapshot = cache.export();
  const other = create();
  other.import(snapshot);
  for (const position of [-1, 0, 1, 2]) {
    expect(titles(other, position)).toEqual(titles(cache, position));
  }
  expect(other.hasNext('news')).toBe(true);
  await add(other, 3, server.fetchPage);
  expect(titles(other)).toHaveLength(25);
  // Checked after `other` has grown to 25 items, so the snapshot mustn't share its list with the
  // cache that imported it.
  expect(snapshot.viewCache).toHaveLength(20);
  expect(server.asked).toEqual(['0/10', '10/10', '20/10']);

  // An import doesn't clear the store, so a block that is still stored isn't requested again.
  cache.import({ blockConfigInstance: [], viewCache: [], viewCacheDetails: [] });
  await add(cache, 1, server.fetchPage);
  expect(titles(cache)).toHaveLength(10);
  // The following count, 25 - 10 = 15, is copied from the stored record, since the new block got
  // no response of its own.
  expect(cache.hasNext('news')).toBe(true);
  expect(server.asked).toHaveLength(3);
});
