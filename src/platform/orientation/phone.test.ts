import { Platform } from 'react-native';
import { orientation } from './index.native';

const mockPhone = { lock: 3 };

jest.mock('expo-screen-orientation', () => ({
  OrientationLock: { DEFAULT: 0, ALL: 1, PORTRAIT_UP: 3 },
  lockAsync: async (lock: number) => {
    // An iPhone without a home button never stands upside down, so it refuses "all".
    if (lock === 1) throw new Error('This device does not support the requested orientation');
    mockPhone.lock = lock;
  },
}));

test('an iPhone turns once it is unlocked', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  await orientation.unlock();
  expect(mockPhone.lock).toBe(0);
});
