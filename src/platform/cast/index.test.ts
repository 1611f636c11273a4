/*
 * Checks how the native cast wrapper translates what the cast library reports, with mocks in place
 * of the library and React Native's modules. The mock client keeps the listener it receives, and
 * the test then sends it a report by hand.
 */
import { cast } from './index.native';

type Report = (position: number | null, duration: number | null) => void;

/** Follows the library's native code: on iOS its reports begin with a status of the device. */
const mockClient = {
  report: undefined as Report | undefined,
  isReporting: false,
  onMediaProgressUpdated: (listener: Report) => {
    // Reports are dropped until `requestStatus` has run, so the expected positions arrive only if
    // the wrapper asks for a status itself.
    mockClient.report = (...values) => mockClient.isReporting && listener(...values);
    return { remove: () => undefined };
  },
  requestStatus: async () => void (mockClient.isReporting = true),
  // Media without a state is how the library shows loading on Android; with `mediaInfo` null as
  // well, the wrapper would say `idle`.
  getMediaStatus: async () => ({ playerState: null, mediaInfo: {}, streamPosition: 0 }),
};

// The wrapper counts casting as supported only if this module exists; otherwise
// `getCurrentSession` would give null.
jest.mock('react-native-web/dist/exports/NativeModules', () => ({ RNGCCastContext: {} }));
jest.mock('react-native-google-cast', () => ({
  CastContext: {
    getSessionManager: () => ({
      getCurrentCastSession: async () => ({
        client: mockClient,
        getCastDevice: async () => {
          throw new Error('NullPointerException');
        },
      }),
    }),
  },
}));

// Infinity and -0.001 both become a duration of 0, and a null position never reaches the listener.
test.each([
  ['an audio', [55, 600], [[55, 600]]],
  ['a live stream on iOS', [55, Infinity], [[55, 0]]],
  ['a live stream on Android', [55, -0.001], [[55, 0]]],
  ['nothing loaded', [null, null], []],
] as const)('the position of %s', async (_name, [position, duration], expected) => {
  const listener = jest.fn();
  const session = await cast.getCurrentSession();
  session?.client.onMediaProgressUpdated(listener);
  mockClient.report?.(position, duration);
  expect(listener.mock.calls).toEqual(expected);
});

test('a device that loads on Android doesn’t count as idle', async () => {
  const session = await cast.getCurrentSession();
  expect(await session?.client.getMediaStatus()).toMatchObject({ playerState: 'loading' });
});

test('a device that can’t be described has no name, which needn’t keep it from playing', async () => {
  const session = await cast.getCurrentSession();
  expect(await session?.getCastDevice()).toBeNull();
});
