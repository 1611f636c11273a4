/*
 * Runs the native permission list against mocked features, each with a different answer, so that a
 * name wired to the wrong feature shows up as a wrong state.
 */
import type { Permissions } from './types';

// There is no `granted` here, the status is decided and asking again is impossible, so `fromExpo`
// turns this into `blocked`.
jest.mock('expo-location', () => ({
  getForegroundPermissionsAsync: async () => ({ status: 'denied', canAskAgain: false }),
}));
jest.mock('../mediaPicker', () => ({
  mediaPicker: {
    // Any source but the camera gives `limited`, which tells the two picker permissions apart.
    getPermission: async (from: string) => (from === 'camera' ? 'granted' : 'limited'),
  },
}));
jest.mock('../recorder', () => ({ recorder: { getPermission: async () => 'denied' } }));

// Not a normal import, because the tests are type-checked with the browser's modules.
const { permissions } = jest.requireActual<{ permissions: Permissions }>('./index.native');

test('an iPhone, which can’t list its permissions, tells those that the app asks for', async () => {
  // Each check is paired with its name, so the object compared below doesn't depend on the order
  // of the names.
  const states = permissions.names.map(async (name) => [name, await permissions.check(name)]);
  expect(Object.fromEntries(await Promise.all(states))).toEqual({
    CAMERA: 'granted',
    PHOTO_LIBRARY: 'limited',
    MICROPHONE: 'denied',
    LOCATION_WHEN_IN_USE: 'blocked',
  });
});
