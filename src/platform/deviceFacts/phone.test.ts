/*
 * Checks that the native facts build their user agent from the mocked Expo modules without the
 * characters of the model's name that aren't ASCII.
 */
import { deviceFacts } from './index.native';

jest.mock('expo-device', () => ({ modelName: '红米 Note é', osVersion: '15' }));
jest.mock('expo-application', () => ({
  applicationName: 'Funk',
  nativeApplicationVersion: '1.2',
}));
jest.mock('react-native-web/dist/exports/Platform', () => ({
  OS: 'android',
  constants: { reactNativeVersion: {} },
}));

test('a model’s name in any script leaves a user agent that can be sent', async () => {
  // The blanks around "Note" stay, since just 红米 and é are dropped.
  expect(await deviceFacts.getUserAgent()).toBe('Funk/1.2 ( Note ; android 15)');
});
