import { setCrashReportClient, sentryHelper } from '@radio/toolkit';
import { updateEbboConfig } from '@/config/ebboConfigSlice';
import { getLocalEbboConfig } from '@/config/localProfile';
import { type AsyncStorage } from '@/platform/storage/types';
import { addAudioToFavorites, getAllOfflineAudios } from './slices/favoritesSlice';
import { updateHistory } from './slices/playerHistorySlice';
import { setSelectedStreamUuid } from './slices/stationStreamsSlice';
import { setIsScreenReaderEnabled } from './slices/tempSlice';
import { RESET } from './rootReducer';
import { setupStore } from './store';

const createStorage = (stored: Record<string, string> = {}) => {
  const values = new Map(Object.entries(stored));
  const setItem = jest.fn(async (key: string, value: string) => void values.set(key, value));
  const storage: AsyncStorage = {
    setItem,
    getItem: async (key) => values.get(key) ?? null,
    removeItem: async (key) => void values.delete(key),
    getAllKeys: async () => [...values.keys()],
    clear: async () => values.clear(),
  };
  return { storage, values, setItem };
};

const restore = async (stored?: Record<string, string>) => {
  const device = createStorage(stored);
  const setup = setupStore(device.storage);
  await setup.whenRestored();
  return { ...setup, ...device };
};

const reports: string[][] = [];

beforeAll(() => {
  setCrashReportClient({
    init: () => undefined,
    setTag: () => undefined,
    addBreadcrumb: () => undefined,
    close: () => undefined,
    captureException: (_error, { contexts }) =>
      reports.push((contexts.Info?.extra as { broken?: string[] }).broken ?? []),
  });
  sentryHelper.initSentry('https://key@reports.example/1', 'stage');
});

beforeEach(() => reports.splice(0));

const oldTree = {
  favorites: {
    audios: {
      b: { uuid: 'b', title: 'Zweite', downloadSize: 1536, offlinePathAudio: 'file:///b.mp3' },
      a: { uuid: 'a', title: 'Erste' },
    },
    programs: { p: { uuid: 'p' } },
  },
  appSettings: { TRAFFIC: { toggleState: false }, WEATHER: { active: true } },
  stationStreams: { selectedStreamUuid: 's', streams: [{ uuid: 'old' }] },
  temp: { stringToCopy: 'left over' },
  retired: { anything: true },
};

// Slices were stored as records and as texts within the text; both must open.
test.each([
  ['records', JSON.stringify(oldTree)],
  [
    'texts',
    JSON.stringify(
      Object.fromEntries(Object.entries(oldTree).map(([k, v]) => [k, JSON.stringify(v)])),
    ),
  ],
])('an old state of %s opens with everything the listener owns', async (_form, root) => {
  const { store } = await restore({ root });
  const state = store.getState();
  expect(state.favorites).toEqual({
    audios: {},
    programs: {},
    favoriteAudioUuids: ['b', 'a'],
    favoriteSendungenUuids: ['p'],
    offlineAudios: {
      b: {
        item: oldTree.favorites.audios.b,
        meta: expect.objectContaining({ downloadSize: 1536, offlinePathAudio: 'file:///b.mp3' }),
      },
    },
  });
  expect(state.appSettings).toMatchObject({
    TRAFFIC: { active: false },
    WEATHER: { active: true },
    STREAMQUALITY: { active: true },
  });
  expect(state.stationStreams).toMatchObject({
    selectedStreamUuid: 's',
    hasRegionalStream: false,
    streams: [],
  });
  expect(state.temp.stringToCopy).toBe('');
  expect(reports).toEqual([]);
});

test.each([
  ['half a text', '{"favorites":{"favoriteAudioUuids":["a"', ['root']],
  ['a list', '[1,2]', ['root']],
  ['a broken slice', '{"favorites":"{\\"favor","quassl":{"salt":"s"}}', ['favorites']],
  [
    'a field of another kind',
    '{"playerHistory":{"items":null,"lastPlayedTrack":{"uuid":"a"}}}',
    ['playerHistory.items'],
  ],
])('%s is set aside and reported; the app starts', async (_name, root, broken) => {
  const { store, values } = await restore({ root });
  expect(values.get('root.broken')).toBe(root);
  expect(reports).toEqual([broken]);
  expect(store.getState().favorites.favoriteAudioUuids).toEqual([]);
  expect(store.getState().playerHistory.items).toEqual([]);
});

test('what changed is there after a restart, what is temporary is not', async () => {
  const first = await restore();
  first.store.dispatch(addAudioToFavorites('a'));
  first.store.dispatch(setIsScreenReaderEnabled(true));
  first.store.dispatch(updateEbboConfig({ deeplinkIgnoreList: ['https://a.example'] }));
  await first.flush();

  const second = await restore(Object.fromEntries(first.values));
  expect(second.store.getState().favorites.favoriteAudioUuids).toEqual(['a']);
  expect(second.store.getState().ebboConfig.deeplinkIgnoreList).toEqual(['https://a.example']);
  expect(second.store.getState().temp.isScreenReaderEnabled).toBe(false);

  second.store.dispatch({ type: RESET });
  await second.flush();
  const third = await restore(Object.fromEntries(second.values));
  expect(third.store.getState().favorites.favoriteAudioUuids).toEqual([]);
  expect(third.store.getState().ebboConfig.deeplinkIgnoreList).toEqual(
    getLocalEbboConfig().deeplinkIgnoreList,
  );
});

test('a second of playback writes a long history once, and nothing older than a second is lost', async () => {
  jest.useFakeTimers();
  try {
    const { store, setItem, values } = await restore();
    const documents = Array.from({ length: 100 }, (_, index) => ({
      id: `${index}`,
      item: { uuid: `${index}`, teaserText: ['x'.repeat(5000)] },
      type: 'audio' as const,
      progress: 0,
      duration: 60,
    }));
    for (let position = 0; position < 10; position += 1) {
      store.dispatch(
        updateHistory({ history: documents.map((entry) => ({ ...entry, position })) as never }),
      );
      await jest.advanceTimersByTimeAsync(300);
    }
    expect(setItem.mock.calls.length).toBeGreaterThanOrEqual(2);
    expect(setItem.mock.calls.length).toBeLessThanOrEqual(3);
    const stored = JSON.parse(values.get('root') ?? '') as {
      playerHistory: { items: { position: number }[] };
    };
    expect(stored.playerHistory.items[0]?.position).toBeGreaterThanOrEqual(6);
  } finally {
    jest.useRealTimers();
  }
});

test('a full storage is reported once, and the next change is written again', async () => {
  const { store, flush, setItem, values } = await restore();
  setItem.mockRejectedValueOnce(new Error('full')).mockRejectedValueOnce(new Error('full'));
  for (const uuid of ['a', 'b', 'c']) {
    store.dispatch(setSelectedStreamUuid(uuid));
    await flush();
  }
  expect(reports).toHaveLength(1);
  expect(values.get('root')).toContain('"selectedStreamUuid":"c"');
});

test('lists that selectors build stay the same while nothing changed', async () => {
  const { store } = await restore();
  const first = getAllOfflineAudios(store.getState());
  store.dispatch(addAudioToFavorites('a'));
  expect(getAllOfflineAudios(store.getState())).toBe(first);
});
