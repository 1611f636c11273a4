import { setupStore } from '@/store/store';
import { updateEbboConfig } from './ebboConfigSlice';
import { getLocalEbboConfig } from './localProfile';
import { selectDiscoverScreenTexts, selectGeneralScreenA11yTexts } from './screenSelectors';
import { selectEbboConfig, selectEndpointConfig, selectPlayerTrackParts } from './selectors';
import { type EbboConfig } from './types';

const builtIn = getLocalEbboConfig();

/** What a station may send: parts of a document that no type vouches for. */
const merge = (document: unknown) => {
  const { store } = setupStore();
  store.dispatch(updateEbboConfig(document as Partial<EbboConfig>));
  return store;
};

test("texts that the station's document lacks come from the build's profile", () => {
  const texts = { toggleAll: 'Alle' };
  const store = merge({
    screenConfiguration: { generalScreen: { miscellaneous: texts } },
  });
  const state = store.getState();
  expect(state.ebboConfig.screenConfiguration).not.toHaveProperty('discoverScreen');
  expect(selectDiscoverScreenTexts(state)).toBe(
    builtIn.screenConfiguration.discoverScreen.miscellaneous,
  );
  expect(selectGeneralScreenA11yTexts(state)).toBe(
    builtIn.screenConfiguration.generalScreen.accessibility,
  );
  const before = selectEbboConfig(state);
  store.dispatch(updateEbboConfig({ deeplinkIgnoreList: [] }));
  const after = selectEbboConfig(store.getState());
  expect(after).not.toBe(before);
  expect(after.screenConfiguration).toBe(before.screenConfiguration);
  expect(after.endpointConfiguration).toBe(before.endpointConfiguration);
});

test('single endpoints and flags are filled in', () => {
  const getDiscover = { path: 'new' };
  const state = merge({
    endpointConfiguration: {
      ContentDeliveryService: { url: 'https://new.example', endpoints: { getDiscover } },
      configFlags: { checkRegionalStreams: true },
    },
  }).getState();
  const endpoints = selectEndpointConfig(state);
  expect(endpoints.ContentDeliveryService).toEqual({
    url: 'https://new.example',
    endpoints: { ...builtIn.endpointConfiguration.ContentDeliveryService.endpoints, getDiscover },
  });
  expect(endpoints.RadioAPI).toBe(builtIn.endpointConfiguration.RadioAPI);
  expect(endpoints.configFlags).toEqual({
    ...builtIn.endpointConfiguration.configFlags,
    checkRegionalStreams: true,
  });
  expect(endpoints.trackingConfiguration).toBe(builtIn.endpointConfiguration.trackingConfiguration);
});

test.each([
  [{ tabConfiguration_v2: {} }],
  [{ tabConfiguration_v2: [], settingsConfiguration: 'x', screenConfiguration: 7 }],
  [{ settingsConfiguration: { settingsElements: null }, errorMessages: 'x' }],
  [{ screenConfiguration: { ...builtIn.screenConfiguration, generalScreen: 'x' } }],
])('what can’t be read counts as missing: %j', (document) => {
  expect(selectEbboConfig(merge(document).getState())).toEqual(builtIn);
});

test('a whole document passes through as it is', () => {
  const state = setupStore().store.getState();
  expect(selectEbboConfig(state)).toBe(builtIn);
});

test.each([
  [{ trackPartsConfig: [] }, ['title', 'interpret']],
  [{}, ['title', 'interpret']],
  [{ trackPartsConfig: ['interpret', 'title'] }, ['interpret', 'title']],
])('the line of a played track with %j', (playerConfiguration, parts) => {
  const state = merge({ playerConfiguration }).getState();
  expect(selectPlayerTrackParts(state)).toEqual(parts);
  expect(selectPlayerTrackParts(state)).toBe(selectPlayerTrackParts(state));
});
