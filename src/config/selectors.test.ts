/*
 * Checks what the state holds after a section of the configuration is updated, and what the
 * selectors return for it. Each test creates its own store, dispatches updateEbboConfig with a
 * single section and reads the result back through the selectors.
 */
import { setupStore } from '@/store/store';
import { updateEbboConfig } from './ebboConfigSlice';
import { getLocalEbboConfig } from './localProfile';
import { selectEbboConfig, selectPlayerTrackParts } from './selectors';

test('an update replaces its section, and the others stay the same objects', () => {
  const { store } = setupStore();
  const before = selectEbboConfig(store.getState());
  // Holds only if the store starts with the very object that getLocalEbboConfig returns, not an
  // equal copy.
  expect(before).toBe(getLocalEbboConfig());
  const trafficConfiguration = { tabs: [] };
  store.dispatch(updateEbboConfig({ trafficConfiguration }));
  const after = selectEbboConfig(store.getState());
  expect(after).toEqual({ ...before, trafficConfiguration });
  expect(after.screenConfiguration).toBe(before.screenConfiguration);
});

test('an update can change no more than the order in which a section shows its parts', () => {
  const { store } = setupStore();
  // Both updates go to the same store, so the second has the keys already held. Assigning them one
  // by one to the old object would leave "news" first.
  for (const order of [
    ['news', 'basics'],
    ['basics', 'news'],
  ]) {
    const onboardingConfiguration = Object.fromEntries(order.map((group) => [group, []]));
    store.dispatch(updateEbboConfig({ onboardingConfiguration }));
    const held = selectEbboConfig(store.getState()).onboardingConfiguration;
    // toEqual ignores the order of an object's keys, so the keys are compared as an array.
    expect(Object.keys(held)).toEqual(order);
  }
});

test.each([
  [[], ['title', 'interpret']],
  [
    ['interpret', 'title'],
    ['interpret', 'title'],
  ],
])('the line of a played track with %j', (trackPartsConfig, parts) => {
  const { store } = setupStore();
  const playerConfiguration = { trackPartsConfig, shouldUseRadioTextWhenNoMusic: false };
  store.dispatch(updateEbboConfig({ playerConfiguration }));
  expect(selectPlayerTrackParts(store.getState())).toEqual(parts);
  // A selector that built a new array on each call would fail here, even with equal contents.
  expect(selectPlayerTrackParts(store.getState())).toBe(selectPlayerTrackParts(store.getState()));
});
