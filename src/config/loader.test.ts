/** @jest-environment ./src/testing/fetchEnvironment.js */
import { sentryHelper, setCrashReportClient } from '@radio/toolkit';
import { fastStorage } from '@/platform/storage';
import { resetState, store } from '@/store/store';
import { S_EBBO_LOCAL, S_EBBO_SKIP_UPDATE, S_EBBO_URL } from './developerSwitches';
import { getDefaultEbboConfigPath } from './documentAddress';
import { loadEbboConfig } from './loader';
import { getLocalEbboConfig } from './localProfile';

const ask = jest.spyOn(globalThis, 'fetch');
const asked = (): string[] => ask.mock.calls.map(([address]) => String(address));
/**
 * Each call gets a new Response, because a body can be read only once and some tests load twice.
 */
const answer = (body: string): void => void ask.mockImplementation(async () => new Response(body));

let reports: string[] = [];

beforeAll(() => {
  setCrashReportClient({
    init: () => undefined,
    setTag: () => undefined,
    addBreadcrumb: () => undefined,
    close: () => undefined,
    captureException: ({ message }) => reports.push(message),
  });
  sentryHelper.initSentry('https://key@reports.example/1', 'stage');
});

// Clearing the store also removes the developer's switches, so a test takes the normal path unless
// it sets them itself.
beforeEach(() => {
  reports = [];
  ask.mockClear();
  resetState();
  fastStorage.clear();
});

/**
 * The tab has to be visible, because completeConfig drops a tab section without visible tabs.
 */
const tab = { routeName: 'SearchTab', label: 'Finden', visible: true };
const tabs = { tabConfiguration_v2: { tabs: [tab] } };

test('a document with one section changes that section and nothing else', async () => {
  answer(JSON.stringify(tabs));
  await loadEbboConfig();
  expect(store.getState().ebboConfig).toEqual({ ...getLocalEbboConfig(), ...tabs });
  expect(asked()).toEqual([
    expect.stringMatching(/\/Konfigurationsdateien_Hoerfunk_Apps\/\w+\/live\/hfapps-config\.json$/),
  ]);
  expect(reports).toEqual([]);
});

test('loading the same document again redraws no page', async () => {
  answer(JSON.stringify({ ...getLocalEbboConfig(), ...tabs }));
  await loadEbboConfig();
  const held = store.getState().ebboConfig;
  await loadEbboConfig();
  // Compares identity, not content: the reducer skips sections with equal JSON, so Immer returns
  // the same state object although the parsed document is new.
  expect(store.getState().ebboConfig).toBe(held);
});

// The first two fail the check for services, which runs before the dispatch, so their valid tabs
// are discarded as well. The others already fail in fetchEbboConfig.
test.each([
  ['no endpoints', JSON.stringify({ ...tabs, endpointConfiguration: null })],
  ['empty endpoints', JSON.stringify({ ...tabs, endpointConfiguration: {} })],
  ['a list', JSON.stringify([tabs])],
  ['half a document', JSON.stringify(tabs).slice(0, 40)],
  ['a page', '<html><body>Wartung</body></html>'],
  ['a number', '7'],
])(
  '%s: the current document stays in use, and the failure is reported once',
  async (_name, body) => {
    answer(body);
    const held = store.getState().ebboConfig;
    await expect(loadEbboConfig()).resolves.toBeUndefined();
    expect(store.getState().ebboConfig).toBe(held);
    // The error is wrapped again on its way up, but only loadEbboConfig hands it to handleError.
    expect(reports).toHaveLength(1);
  },
);

test('a document is loaded even if the developer’s switches can’t be stored', async () => {
  answer(JSON.stringify(tabs));
  // The loader's storage is this same object, so the spy also affects its writes. The first failed
  // write ends the reset, which gives one report instead of three.
  const write = jest.spyOn(fastStorage, 'set').mockImplementation(() => {
    throw new Error('full');
  });
  await loadEbboConfig();
  write.mockRestore();
  expect(store.getState().ebboConfig.tabConfiguration_v2).toEqual(tabs.tabConfiguration_v2);
  expect(reports).toEqual(['full']);
});

test('the developer’s test address is used only while its switch is on', async () => {
  const address = 'https://test.example/config.json';
  // With the switch on, the null section passes unchecked, but completeConfig leaves it out, so
  // the services in the store stay.
  answer(JSON.stringify({ ...tabs, endpointConfiguration: null }));
  fastStorage.set(S_EBBO_URL, address);
  fastStorage.set(S_EBBO_SKIP_UPDATE, true);
  await loadEbboConfig();
  // The document isn't checked, but the built-in services replace the missing ones.
  expect(store.getState().ebboConfig).toEqual({ ...getLocalEbboConfig(), ...tabs });
  expect(reports).toEqual([]);
  // Only the next request fails. The path for test documents catches nothing, so the caller gets
  // the error and no report is made.
  ask.mockRejectedValueOnce(new Error('offline'));
  await expect(loadEbboConfig()).rejects.toThrow('offline');

  // With the switch off, the loader first overwrites the stored test address with the default one,
  // and then fetches from there.
  fastStorage.set(S_EBBO_SKIP_UPDATE, false);
  answer(JSON.stringify(getLocalEbboConfig()));
  await loadEbboConfig();
  expect(asked()).toEqual([address, address, getDefaultEbboConfigPath()]);
  expect(fastStorage.getString(S_EBBO_URL)).toBe(getDefaultEbboConfigPath());
  expect(fastStorage.getBoolean(S_EBBO_LOCAL)).toBe(false);
});
