/*
 * Starts stores made by setupStore on an in-memory device or on the browser's localStorage, and
 * checks which state comes back after a restart, a failure or a merge. A restart is simulated by a
 * second store on the same or copied values. Changes go in through dispatch and reach the device
 * by timers or by flush, so tests that look at stored text flush first or advance fake timers.
 * Crash reports are collected in one shared array, which shows how often and about which fields
 * the store complained. The later groups cover a stored state that can't be read for a while, and
 * two tabs that write to one storage.
 */
import { deleteQuasslUser, setQuasslUserData } from '@radio/messenger/state';
import { setCrashReportClient, sentryHelper } from '@radio/toolkit';
import { updateEbboConfig } from '@/config/ebboConfigSlice';
import { getLocalEbboConfig } from '@/config/localProfile';
import { type AsyncStorage } from '@/platform/storage/types';
import { updateSettingsState } from './slices/appSettingsSlice';
import {
  addAudioDownloadSize,
  addAudioToFavorites,
  deleteAudioFromFavorites,
  deleteOfflineAudio,
  getAllOfflineAudios,
  setOfflineAudio,
} from './slices/favoritesSlice';
import { setTextFactor } from './slices/globalSettingsSlice';
import { updateProfileItem } from './slices/messengerProfileSlice';
import { updateHistory } from './slices/playerHistorySlice';
import { setSelectedStreamUuid } from './slices/stationStreamsSlice';
import { setIsScreenReaderEnabled } from './slices/tempSlice';
import { updateAreaTraffic } from './slices/trafficWeatherModuleSlice';
import { STORED_VERSION } from './migrations';
import { RESET } from './rootReducer';
import { setupStore } from './store';

/**
 * Stands in for the device's storage. The map is returned too, so that a test can inspect or
 * replace stored texts without passing through the mocks, while the mocked getItem and setItem can
 * be counted or made to fail.
 */
const createStorage = (stored: Record<string, string> = {}) => {
  const values = new Map(Object.entries(stored));
  const setItem = jest.fn(async (key: string, value: string) => void values.set(key, value));
  // Only a missing key becomes null; a stored empty text would come back as it is, which `||`
  // would not do.
  const getItem = jest.fn(async (key: string) => values.get(key) ?? null);
  const storage: AsyncStorage = {
    setItem,
    getItem,
    removeItem: async (key) => void values.delete(key),
    getAllKeys: async () => [...values.keys()],
    clear: async () => values.clear(),
  };
  return { storage, values, setItem, getItem };
};

/**
 * Starts the app on a device with the given texts, or an empty one. The result is restored but not
 * necessarily written yet, because a restore merely schedules a write; call flush before reading
 * `values`.
 */
const restore = async (stored?: Record<string, string>) => {
  const device = createStorage(stored);
  const setup = setupStore(device.storage);
  await setup.whenRestored();
  return { ...setup, ...device };
};

/**
 * Holds one inner list per reported error, so its length counts the reports. A report whose extra
 * names no broken fields adds an empty list and still counts.
 */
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

// Empties the array in place, because the crash client set up once in beforeAll keeps pushing into
// this same array.
beforeEach(() => reports.splice(0));

/**
 * Favourites here are whole records under their uuid. Both uuids must end up in favoriteAudioUuids
 * in the order b, a, but only b, which has a file path, becomes an offline audio. The entries
 * `temp` and `retired` are there to show that leftovers in the stored tree cause no report.
 */
const oldTree = {
  favorites: {
    audios: {
      b: {
        uuid: 'b',
        title: 'Zweite',
        teaserText: null,
        downloadSize: 1536,
        offlinePathAudio: 'file:///b.mp3',
      },
      a: { uuid: 'a', title: 'Erste' },
    },
    programs: { p: { uuid: 'p' } },
  },
  appSettings: { TRAFFIC: { toggleState: false }, WEATHER: { active: true } },
  playerHistory: {
    items: [
      {
        id: 'a',
        item: { uuid: 'a', teaserText: null, title: 'Kaffee &amp; Kuchen' },
        progress: 0.5,
        position: 5,
        duration: 10,
      },
    ],
  },
  stationStreams: { selectedStreamUuid: 's', streams: [{ uuid: 'old' }] },
  temp: { stringToCopy: 'left over' },
  retired: { anything: true },
};

// A stored slice is either a record or its JSON text; both must be readable.
test.each([
  ['records', JSON.stringify(oldTree)],
  ['records with a version', JSON.stringify({ ...oldTree, _persist: { version: 1 } })],
  [
    'texts',
    JSON.stringify(
      Object.fromEntries(Object.entries(oldTree).map(([k, v]) => [k, JSON.stringify(v)])),
    ),
  ],
])('an old state of %s is restored with everything that the listener owns', async (_form, root) => {
  const { store } = await restore({ root });
  const state = store.getState();
  // The stored title holds `&amp;`, so the entity is decoded on the way in. toEqual ignores
  // undefined properties but not null, so the stored null teaserText must be gone as well.
  expect(state.playerHistory.items[0]?.item).toEqual({ uuid: 'a', title: 'Kaffee & Kuchen' });
  expect(state.favorites).toEqual({
    audios: {},
    programs: {},
    favoriteAudioUuids: ['b', 'a'],
    favoriteSendungenUuids: ['p'],
    offlineAudios: {
      b: {
        // The service sends null for missing fields, which the rows can't show.
        item: { ...oldTree.favorites.audios.b, teaserText: undefined },
        meta: expect.objectContaining({ downloadSize: 1536, offlinePathAudio: 'file:///b.mp3' }),
      },
    },
  });
  // STREAMQUALITY doesn't occur in the old tree: settings that were never stored take their
  // defaults next to the restored ones.
  expect(state.appSettings).toMatchObject({
    TRAFFIC: { active: false },
    WEATHER: { active: true },
    STREAMQUALITY: { active: true },
  });
  // The selected stream belongs to the listener and stays, while the stored list with the stream
  // `old` is not taken over.
  expect(state.stationStreams).toMatchObject({
    selectedStreamUuid: 's',
    hasRegionalStream: false,
    streams: [],
  });
  expect(state.temp.stringToCopy).toBe('');
  expect(reports).toEqual([]);
});

// Each case leaves out one of the two old records, so the conversion must not depend on both being
// there: the missing one yields an empty list and the other keeps its uuids.
test.each([
  ['audios', { audios: { a: { uuid: 'a' } } }, ['a'], []],
  ['programmes', { programs: { p: { uuid: 'p' } } }, [], ['p']],
])('who has only %s in an old state keeps them', async (_kind, favorites, audios, programmes) => {
  const { store } = await restore({ root: JSON.stringify({ favorites }) });
  const { favoriteAudioUuids, favoriteSendungenUuids } = store.getState().favorites;
  expect([favoriteAudioUuids, favoriteSendungenUuids]).toEqual([audios, programmes]);
});

// The damage ranges from the whole text to one field, and the report names the smallest part
// affected. In the third case the slice `favorites` is itself a text that is not valid JSON, while
// `quassl` beside it is fine, so only `favorites` is named.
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
  // The copy must equal the original text exactly, including its readable parts, since the next
  // write replaces `root`.
  expect(values.get('root.broken')).toBe(root);
  expect(reports).toEqual([broken]);
  expect(store.getState().favorites.favoriteAudioUuids).toEqual([]);
  expect(store.getState().playerHistory.items).toEqual([]);
});

/**
 * A minimal history entry that passes the checks; `{ id: 'i' }` alone does not. Later tests build
 * their own entries from it by overriding id and position.
 */
const heard = { id: 'h', position: 1, duration: 2, progress: 0.5, type: 'audio' };
const download = { item: { uuid: 'b' }, meta: { downloadSize: 1 } };
const message = { _id: 1, user: { _id: 'app' } };
const city = { region: 'Bonn', locationId: 3 };

// Each of these invalid states would crash a screen at every start.
test.each<[slice: string, stored: object, kept: object, broken: string[]]>([
  [
    'favorites',
    {
      offlineAudios: { a: null, b: download, c: { ...download, item: { audioTitle: {} } } },
      favoriteAudioUuids: [null, 'b', 7, 'c'],
    },
    { offlineAudios: { b: download }, favoriteAudioUuids: ['b', 'c'] },
    ['offlineAudios[]', 'favoriteAudioUuids[]'],
  ],
  [
    'playerHistory',
    { items: [null, heard, { id: 'i' }], lastPlayedTrack: { uuid: {} } },
    { items: [heard], lastPlayedTrack: { uuid: null } },
    ['items[]', 'lastPlayedTrack.uuid'],
  ],
  [
    'globalSettings',
    { textFactor: 2, akkuOpt: { isBatteryOptShowed: 'yes' }, audioSortFilter: {} },
    {
      textFactor: 2,
      akkuOpt: { storedAppVersion: '-1', isBatteryOptShowed: false },
      audioSortFilter: { filterMethod: 'allAudios', filterReverse: true },
    },
    ['akkuOpt.isBatteryOptShowed'],
  ],
  [
    'messengerProfile',
    { profileItems: { mail: null, place: 'Aachen' } },
    { profileItems: { nickname: '', place: 'Aachen' } },
    ['profileItems[]'],
  ],
  [
    'quassl',
    {
      messages: [{}, message, { ...message, text: 7 }],
      salt: [],
      quasslUserData: { user_id: 'u' },
    },
    { messages: [message], quasslUserData: { user_id: 'u' } },
    ['messages[]', 'salt'],
  ],
  [
    'trafficWeatherModule',
    { weather: { cities: [null, city] }, traffic: { area: { lat: [1], lon: null } } },
    { weather: { cities: [city] }, traffic: { area: {} } },
    ['weather.cities[]', 'traffic.area'],
  ],
])('only the broken entries in %s are dropped', async (slice, stored, kept, broken) => {
  // A second damaged slice goes along with each case, to show that slices are repaired
  // independently: the null setting is dropped while its neighbour SENTRY keeps the listener's
  // false.
  const settings = { SENTRY: { active: false }, DISABLEANIMATIONS: null };
  // This is the version that the store itself writes, so the damage is found in a tree of the
  // current form, not just in old ones.
  const _persist = { version: STORED_VERSION };
  const root = JSON.stringify({ [slice]: stored, appSettings: settings, _persist });
  const { store, flush, values } = await restore({ root });
  // Names are built as slice and path, with `[]` for any entry of a collection, for example
  // `favorites.offlineAudios[]`. That case has two bad downloads, a and c, under this one name.
  const names = [...broken.map((name) => `${slice}.${name}`), 'appSettings[]'];
  // Sets make the comparison independent of order and repeats within a report, while the outer
  // list still demands exactly one report.
  expect(reports.map((report) => new Set(report))).toEqual([new Set(names)]);
  // Further fields of the slice may be present, but the fields named in `kept` must match
  // completely. So a stored `akkuOpt` with a bad flag must come back whole, with its missing
  // storedAppVersion filled in. The cast only satisfies the compiler, as `slice` is a plain
  // string.
  expect(store.getState()[slice as 'favorites']).toEqual(expect.objectContaining(kept));
  expect(store.getState().appSettings).toMatchObject({
    SENTRY: { active: false },
    TRAFFIC: { active: true },
  });
  expect(store.getState().appSettings).not.toHaveProperty('DISABLEANIMATIONS');

  await flush();
  // Starting again on what was just written must add no report: the repaired state is stored, so
  // the same damage isn't found at each start.
  await restore(Object.fromEntries(values));
  expect(reports).toHaveLength(1);
});

test('the first broken state is kept for thirty days, unless the state itself needs the room', async () => {
  const day = 24 * 60 * 60 * 1000;
  // Read before the clock is mocked, so that all later days are offsets from one fixed moment.
  const start = Date.now();
  const clock = jest.spyOn(Date, 'now');
  const device = createStorage();
  // Simulates a start on a given day with the given text. It puts the text into the map directly,
  // so the mocked setItem, which may be set to fail, affects only the store's own writes.
  const startWith = async (root: string, days: number) => {
    clock.mockReturnValue(start + days * day);
    device.values.set('root', root);
    const setup = setupStore(device.storage);
    await setup.whenRestored();
    await setup.flush();
    return setup;
  };
  const valid = '"favorites":{"favoriteAudioUuids":["a"]}';
  // Both texts have the same usable favourites and a `quassl` that is a number instead of a
  // record. They differ in that number alone, which tells whose copy was kept.
  const [first, second] = [`{${valid},"quassl":1}`, `{${valid},"quassl":2}`];
  const copy = () => device.values.get('root.broken');

  await startWith(first, 0);
  // On day 29 the copy from day 0 is still within its thirty days, so the second broken text must
  // not replace it.
  await startWith(second, 29);
  expect(copy()).toBe(first);
  await startWith('{}', 31);
  await startWith('{}', 31);
  expect(copy()).toBeUndefined();

  // Now just the state itself can be written. Failing to keep a copy must stop neither the restore
  // nor the write of the repaired state.
  device.setItem.mockImplementation(async (key, text) => {
    if (key !== 'root') throw new Error('full');
    device.values.set(key, text);
  });
  const { store } = await startWith(second, 40);
  expect(copy()).toBeUndefined();
  expect(store.getState().favorites.favoriteAudioUuids).toEqual(['a']);
  // The closing brace is cut off because the written slice has more fields after
  // favoriteAudioUuids.
  expect(device.values.get('root')).toContain(valid.slice(0, -1));

  // If there is no room for the state, the copy is deleted.
  device.values.set('root.broken', first);
  // Each write fails as long as the copy exists, so the state can be stored only after the store
  // has removed the copy.
  device.setItem.mockImplementation(async (key, text) => {
    if (device.values.has('root.broken')) throw new Error('full');
    device.values.set(key, text);
  });
  await startWith(`{${valid}}`, 41);
  expect(copy()).toBeUndefined();
  // The text put there by startWith has no `_persist`, so finding it proves that the store has
  // written the state itself.
  expect(device.values.get('root')).toContain('"_persist"');
  clock.mockRestore();
});

test('changes survive a restart, temporary state doesn’t', async () => {
  const first = await restore();
  first.store.dispatch(addAudioToFavorites('a'));
  first.store.dispatch(setIsScreenReaderEnabled(true));
  first.store.dispatch(updateEbboConfig({ deeplinkIgnoreList: ['https://a.example'] }));
  await first.flush();

  const second = await restore(Object.fromEntries(first.values));
  expect(second.store.getState().favorites.favoriteAudioUuids).toEqual(['a']);
  expect(second.store.getState().ebboConfig.deeplinkIgnoreList).toEqual(['https://a.example']);
  expect(second.store.getState().temp.isScreenReaderEnabled).toBe(false);

  // A plain RESET action, without purge, must also reach the device: the reset slices differ from
  // the earlier ones, which schedules a write like any other change.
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
    // A hundred entries of 5000 characters make a text of about half a megabyte, so writing it for
    // each of the ten updates would be costly.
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
    // Ten updates 300 ms apart take three seconds. One write per second gives two or three,
    // depending on where the last one falls.
    expect(setItem.mock.calls.length).toBeGreaterThanOrEqual(2);
    expect(setItem.mock.calls.length).toBeLessThanOrEqual(3);
    const stored = JSON.parse(values.get('root') ?? '') as {
      playerHistory: { items: { position: number }[] };
    };
    // Position 6 is dispatched after 1800 ms and position 7 after 2100 ms. At the end, after 3000
    // ms, position 6 is the latest one older than a second, so it must be stored.
    expect(stored.playerHistory.items[0]?.position).toBeGreaterThanOrEqual(6);
  } finally {
    jest.useRealTimers();
  }
});

test('with hundreds of downloads, playback writes all of it only every ten seconds', async () => {
  jest.useFakeTimers();
  try {
    const item = { teaserText: ['x'.repeat(2000)] };
    // 400 downloads of 2000 characters add about 800,000 characters to each write, although
    // playback changes only the history.
    const offlineAudios = Object.fromEntries(
      Array.from({ length: 400 }, (_, uuid) => [uuid, { item: { ...item, uuid }, meta: {} }]),
    );
    const { store, flush, setItem, values } = await restore({
      root: JSON.stringify({ favorites: { offlineAudios } }),
    });
    await flush();
    // Drops the writes caused by the start, so that the count below covers playback alone: 30
    // updates in 30 seconds, one write per ten seconds, makes three.
    setItem.mockClear();
    for (let position = 0; position < 30; position += 1) {
      store.dispatch(updateHistory({ history: [{ ...heard, position }] as never }));
      await jest.advanceTimersByTimeAsync(1000);
    }
    expect(setItem).toHaveBeenCalledTimes(3);
    // A flush must not wait for the rest of the ten seconds, otherwise a change made just before
    // the app closes would be lost.
    store.dispatch(setSelectedStreamUuid('last'));
    await flush();
    expect(values.get('root')).toContain('"selectedStreamUuid":"last"');
  } finally {
    jest.useRealTimers();
  }
});

describe('a state that can’t be read', () => {
  const stored = {
    favorites: { favoriteAudioUuids: ['old', 'both'], offlineAudios: { b: download } },
    playerHistory: { items: [heard], lastPlayedTrack: { uuid: 'h' } },
    globalSettings: { textFactor: 2, showSoccerContent: true },
    appSettings: { TRAFFIC: { active: false } },
    messengerProfile: { profileItems: { nickname: 'Ada', place: 'Bonn' } },
  };
  const root = JSON.stringify(stored);

  type Device = ReturnType<typeof createStorage>;

  // Makes reads fail by key and leaves the texts in the map. A later call replaces the earlier
  // rule, which is how a test lets the storage recover.
  const failFor = ({ getItem, values }: Device, isFailing: (key: string) => boolean) =>
    getItem.mockImplementation(async (key) => {
      if (isFailing(key)) throw new Error('unreadable');
      return values.get(key) ?? null;
    });

  const start = async (device: Device) => {
    const setup = setupStore(device.storage);
    // Start-up waits between its attempts to read, and with fake timers that time passes only
    // here. Awaiting whenRestored first would hang when a read fails.
    await jest.advanceTimersByTimeAsync(1000);
    await setup.whenRestored();
    return setup;
  };

  // Changes made while the stored state is unknown. `both` is already in the stored favourites, to
  // provoke a duplicate, and the profile changes only the place, so the stored nickname must
  // survive the merge.
  const act = ({ store }: ReturnType<typeof setupStore>): void => {
    store.dispatch(addAudioToFavorites('both'));
    store.dispatch(addAudioToFavorites('new'));
    store.dispatch(setTextFactor(1.5));
    store.dispatch(updateSettingsState({ property: 'SENTRY', value: false }));
    store.dispatch(updateProfileItem({ place: 'Aachen' }));
    store.dispatch(updateHistory({ history: [{ ...heard, id: 'n' } as never] }));
  };

  // The expected merge: stored favourites come first and `both` appears once, the new history
  // entry precedes the old one, and where both sides have a value, such as textFactor 2 and 1.5,
  // the newer change wins.
  const joined = {
    favorites: { favoriteAudioUuids: ['old', 'both', 'new'], offlineAudios: { b: download } },
    playerHistory: { items: [{ id: 'n' }, heard], lastPlayedTrack: { uuid: 'h' } },
    globalSettings: { textFactor: 1.5, showSoccerContent: true },
    appSettings: { TRAFFIC: { active: false }, SENTRY: { active: false } },
    messengerProfile: { profileItems: { nickname: 'Ada', place: 'Aachen' } },
  };

  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  test('once is read again during start-up', async () => {
    const device = createStorage({ root });
    // Only the first read fails; the next one gets the text again. An error overcome by a retry is
    // not reported.
    device.getItem.mockRejectedValueOnce(new Error('busy'));
    expect((await start(device)).store.getState()).toMatchObject(stored);
    expect(reports).toEqual([]);
  });

  test('for a while isn’t overwritten, and is merged with newer changes later', async () => {
    const device = createStorage({ root });
    failFor(device, () => true);
    const setup = await start(device);
    act(setup);
    await jest.advanceTimersByTimeAsync(5000);
    // No key can be read here, so nothing may be written at all: flush says so with false, and the
    // changes stay in memory.
    expect(await setup.flush()).toBe(false);
    expect(device.setItem).not.toHaveBeenCalled();

    failFor(device, () => false);
    await jest.advanceTimersByTimeAsync(60_000);
    expect(await setup.flush()).toBe(true);
    expect(setup.store.getState()).toMatchObject(joined);
    // A further start reads what the flush has written, which shows that the merged state is on
    // the device and not just in the running store.
    expect((await start(device)).store.getState()).toMatchObject(joined);
    expect(reports).toHaveLength(1);
  });

  test('for several starts stays unchanged, and newer changes are stored separately', async () => {
    const device = createStorage({ root });
    // Unlike in the previous test only `root` fails, so the changes can be kept under another key.
    failFor(device, (key) => key === 'root');
    const first = await start(device);
    act(first);
    await first.flush();
    const second = await start(device);
    // The stored favourite `old` is missing here because `root` still can't be read; the other two
    // come from the separately stored changes.
    expect(second.store.getState().favorites.favoriteAudioUuids).toEqual(['both', 'new']);
    expect(device.values.get('root')).toBe(root);

    failFor(device, () => false);
    const third = await start(device);
    expect(third.store.getState()).toMatchObject(joined);
    await third.flush();
    // After the merge has been written, the separate text must be gone, or it would be merged once
    // more at the next start.
    expect([...device.values.keys()]).toEqual(['root']);
  });

  test('until the app runs leaves nothing behind that would undo later changes', async () => {
    const device = createStorage({ root });
    failFor(device, (key) => key === 'root');
    const first = await start(device);
    act(first);
    await first.flush();
    failFor(device, () => false);
    await jest.advanceTimersByTimeAsync(60_000);
    // The separately stored changes had textFactor 1.5. If they were still on the device, the next
    // start would put them over this newer value of 1.
    first.store.dispatch(setTextFactor(1));
    await first.flush();
    expect((await start(device)).store.getState().globalSettings.textFactor).toBe(1);
  });

  test('is deleted by a purge', async () => {
    const device = createStorage({ root, 'root.broken': root });
    failFor(device, (key) => key === 'root');
    const first = await start(device);
    act(first);
    await first.flush();
    await first.purge();
    failFor(device, () => false);
    // Leaves time for the late read that would otherwise merge the old text; after a purge it must
    // not bring anything back, in the running store or after a restart.
    await jest.advanceTimersByTimeAsync(60_000);
    for (const { store } of [first, await start(device)]) {
      expect(store.getState().favorites.favoriteAudioUuids).toEqual([]);
    }
    expect([...device.values.keys()]).toEqual(['root']);
  });
});

test('a full storage is reported once, and the next change is written again', async () => {
  const { store, flush, setItem, values } = await restore();
  // Two writes in a row fail, yet one report is expected. The third change gets through because
  // the mock then falls back to writing into the map.
  setItem.mockRejectedValueOnce(new Error('full')).mockRejectedValueOnce(new Error('full'));
  for (const uuid of ['a', 'b', 'c']) {
    store.dispatch(setSelectedStreamUuid(uuid));
    await flush();
  }
  expect(reports).toHaveLength(1);
  expect(values.get('root')).toContain('"selectedStreamUuid":"c"');
});

test.each([
  ['getItem', 3],
  ['setItem', 2],
] as const)('what %s kept from being stored isn’t stored after a deletion', async (name, times) => {
  jest.useFakeTimers();
  try {
    const device = createStorage({ root: '{}' });
    for (let time = 0; time < times; time += 1) {
      device[name].mockRejectedValueOnce(new Error('blocked'));
    }
    const { store, flush, stopStoring } = setupStore(device.storage);
    // Enough time for the rejected reads of the first case to run out, so that start-up goes on
    // without the stored state.
    await jest.advanceTimersByTimeAsync(600);
    store.dispatch(setSelectedStreamUuid('a'));
    expect(await flush()).toBe(false);
    await stopStoring();
    // The deletion happens behind the store's back. Neither a timer still pending nor an explicit
    // flush may write afterwards, or the deleted data would reappear.
    device.values.clear();
    await jest.advanceTimersByTimeAsync(5000);
    await flush();
    expect([...device.values]).toEqual([]);
  } finally {
    jest.useRealTimers();
  }
});

test('lists that selectors build stay the same while nothing changed', async () => {
  const { store } = await restore();
  const first = getAllOfflineAudios(store.getState());
  // This changes the favourites slice but not the downloads. The selector must return the very
  // same list, since a new one with equal content would make its users render again.
  store.dispatch(addAudioToFavorites('a'));
  expect(getAllOfflineAudios(store.getState())).toBe(first);
});

describe('two tabs of a browser', () => {
  /** Each tab loads its own copy of the app's code; the tabs share only the storage. */
  const openTab = async () => {
    let storage: AsyncStorage | undefined;
    // A separate module registry gives each tab its own storage module, so what that module
    // remembers in variables isn't shared. The callback runs synchronously, so `storage` is set
    // before the store is created.
    jest.isolateModules(() => {
      storage = jest.requireActual<{ asyncStorage: AsyncStorage }>(
        '@/platform/storage',
      ).asyncStorage;
    });
    const setup = setupStore(storage);
    await setup.whenRestored();
    const read = () => setup.store.getState();
    return { ...setup, read, dispatch: setup.store.dispatch };
  };

  const at = (id: string, position: number) => ({ ...heard, id, position }) as never;

  beforeEach(() => localStorage.clear());

  test('used in turn lose nothing, and what one removes is gone in both', async () => {
    const [one, other] = [await openTab(), await openTab()];
    one.dispatch(addAudioToFavorites('a'));
    one.dispatch(addAudioToFavorites('b'));
    one.dispatch(setQuasslUserData({ user_name: 'User-7', user_id: 'u' }));
    await one.flush();
    other.dispatch(updateProfileItem({ place: 'Aachen' }));
    await other.flush();
    // This tab started before the favourites existed and was never told of them. Its flush has to
    // take in the other tab's text before writing, or it would overwrite them.
    expect(other.read().favorites.favoriteAudioUuids).toEqual(['a', 'b']);

    other.dispatch(deleteAudioFromFavorites('a'));
    other.dispatch(deleteQuasslUser());
    await other.flush();
    // The first tab still holds `a` in memory. Simply joining both lists would bring it back, so
    // the merge has to recognise a removal.
    await one.takeForeign();
    expect(one.read().quassl.quasslUserData).toBeUndefined();
    expect(one.read()).toMatchObject({
      favorites: { favoriteAudioUuids: ['b'] },
      messengerProfile: { profileItems: { place: 'Aachen' } },
    });
    expect((await openTab()).read().favorites.favoriteAudioUuids).toEqual(['b']);

    await one.purge();
    // This tab still has `b` and the place Aachen in memory. Writing its new text size must not
    // undo the purge of the other tab.
    other.dispatch(setTextFactor(1.5));
    await other.flush();
    expect((await openTab()).read()).toMatchObject({
      favorites: { favoriteAudioUuids: [] },
      messengerProfile: { profileItems: { nickname: '' } },
      globalSettings: { textFactor: 1.5 },
    });
  });

  test('merge their changes of the same lists', async () => {
    const first = await openTab();
    first.dispatch(updateHistory({ history: [at('x', 1), at('y', 1), at('z', 1)] }));
    first.dispatch(addAudioToFavorites('old'));
    await first.flush();

    const [one, other] = [await openTab(), await openTab()];
    one.dispatch(updateHistory({ history: [at('x', 9), at('y', 1), at('z', 1)] }));
    one.dispatch(addAudioToFavorites('new'));
    // Drops z and moves y to the front, while its x is unchanged. The merge therefore keeps this
    // order without z, but takes x at 9 from the other tab.
    other.dispatch(updateHistory({ history: [at('y', 9), at('x', 1)] }));
    other.dispatch(deleteAudioFromFavorites('old'));
    await one.flush();
    await other.flush();
    await one.takeForeign();
    for (const { read } of [one, other, await openTab()]) {
      expect(read().favorites.favoriteAudioUuids).toEqual(['new']);
      expect(read().playerHistory.items).toEqual([at('y', 9), at('x', 9)]);
    }
  });

  test('that play at the same time keep the newest positions', async () => {
    const first = await openTab();
    first.dispatch(updateHistory({ history: [at('x', 1), at('y', 1), at('z', 1)] }));
    await first.flush();
    const [one, other] = [await openTab(), await openTab()];
    one.dispatch(updateHistory({ history: [at('new', 5), at('x', 1), at('y', 1)] }));
    await one.flush();
    other.dispatch(updateHistory({ history: [at('x', 2), at('y', 1), at('z', 1)] }));
    await other.flush();
    // The player removes the last entries of a long list.
    expect(other.read().playerHistory.items).toEqual([at('new', 5), at('x', 2), at('y', 1)]);
  });

  const route = (start: number, from: string, to: string) =>
    updateAreaTraffic({ lat: [start, 1], lon: [start, 1], from, to, personalized: true });

  test('never mix two changes of one value, and restore nothing that one has deleted', async () => {
    const first = await openTab();
    first.dispatch(setOfflineAudio({ item: { uuid: 'b' }, meta: { downloadSize: 0 } }));
    first.dispatch(route(7, 'Bonn', 'Aachen'));
    await first.flush();

    const [one, other] = [await openTab(), await openTab()];
    one.dispatch(addAudioDownloadSize({ uuid: 'b', value: 5 }));
    // The two tabs change different parts of one route. Merged field by field, Bonn to Essen and
    // Ulm to Aachen would become Ulm to Essen, which nobody chose, so the route must be taken as a
    // whole.
    one.dispatch(route(7, 'Bonn', 'Essen'));
    await one.flush();
    const { screenConfiguration } = other.read().ebboConfig;
    const own = route(8, 'Ulm', 'Aachen');
    // The other tab has just increased the size of this same download. The deletion must win over
    // that change, or a record would remain for a file that is gone.
    other.dispatch(deleteOfflineAudio('b'));
    other.dispatch(own);
    await other.flush();
    await one.takeForeign();
    for (const { read } of [one, other]) {
      expect(read().favorites.offlineAudios).toEqual({});
      expect(read().trafficWeatherModule.traffic.area).toEqual(own.payload);
    }
    // A new object would redraw every page.
    expect(other.read().ebboConfig.screenConfiguration).toBe(screenConfiguration);
  });

  type Tab = Awaited<ReturnType<typeof openTab>>;

  test.each<[string, (tab: Tab) => Promise<unknown>, string[]]>([
    [
      'lose nothing',
      (tab) => {
        tab.dispatch(addAudioToFavorites('c'));
        return tab.flush();
      },
      ['a', 'b', 'c'],
    ],
    ['are both empty if one of them was reset', (tab) => tab.purge(), []],
  ])('that write at the same time %s', async (_name, write, expected) => {
    // The key under which the browser storage keeps `root`; the test handles this text directly to
    // imitate a race.
    const key = 'async:root';
    const [one, other] = [await openTab(), await openTab()];
    one.dispatch(addAudioToFavorites('a'));
    await one.flush();
    const before = localStorage.getItem(key) ?? '';
    other.dispatch(addAudioToFavorites('b'));
    await other.flush();
    const late = localStorage.getItem(key);

    // The first tab still sees the old text, and hears of the new one only after its own write.
    localStorage.setItem(key, before);
    await write(one);
    // Browsers send this event only to the other tabs, and here both tabs share one window, so it
    // is dispatched by hand.
    window.dispatchEvent(new StorageEvent('storage', { key, oldValue: before, newValue: late }));
    await one.flush();
    await other.takeForeign();
    for (const { read } of [one, other, await openTab()]) {
      // The order may depend on who merged last, so it is not checked. The list is copied first
      // because sort works in place and would change the store's state.
      expect([...read().favorites.favoriteAudioUuids].sort()).toEqual(expected);
    }
  });

  test('are both empty after each purge, even if one has just written', async () => {
    const [one, other] = [await openTab(), await openTab()];
    await one.purge();
    other.dispatch(addAudioToFavorites('a'));
    await other.flush();
    // The second purge must also cover what the other tab wrote after the first one, although this
    // tab has not taken it over.
    await one.purge();
    await other.takeForeign();
    for (const { read } of [one, other, await openTab()]) {
      expect(read().favorites.favoriteAudioUuids).toEqual([]);
    }
  });
});
