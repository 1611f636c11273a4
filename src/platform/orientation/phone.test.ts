import { Dimensions, Platform } from 'react-native';
import { orientation } from './index.native';

type Event = { orientationInfo: { orientation: number } };

const mockPhone = { lock: 3, turn: (_event: Event): void => undefined };

jest.mock('expo-screen-orientation', () => ({
  Orientation: { UNKNOWN: 0, PORTRAIT_UP: 1, LANDSCAPE_LEFT: 3, LANDSCAPE_RIGHT: 4 },
  OrientationLock: { DEFAULT: 0, ALL: 1, PORTRAIT_UP: 3 },
  lockAsync: async (lock: number) => {
    // An iPhone without a home button never stands upside down, so it refuses "all".
    if (lock === 1) throw new Error('This device does not support the requested orientation');
    mockPhone.lock = lock;
  },
  addOrientationChangeListener: (listener: typeof mockPhone.turn) => {
    mockPhone.turn = listener;
    return { remove: () => undefined };
  },
}));

test('an iPhone turns once it is unlocked', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  await orientation.unlock();
  expect(mockPhone.lock).toBe(0);
});

test('an iPad that lies on a table keeps the layout of its screen', () => {
  jest
    .spyOn(Dimensions, 'get')
    .mockReturnValue({ width: 1180, height: 820, scale: 2, fontScale: 1 });
  const seen: string[] = [];
  orientation.subscribe((kind) => seen.push(kind));
  for (const kind of [0, 1, 4]) mockPhone.turn({ orientationInfo: { orientation: kind } });
  expect(seen).toEqual(['landscape', 'portrait', 'landscape']);
});
