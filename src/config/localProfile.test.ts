import { type EbboConfig } from './types';

test.each([
  ['qrx3', 'Mein QRX 3'],
  ['devazevu', 'Menu'],
  [undefined, 'Mein Orbela'],
  ['unknown', 'Mein QRX 2'],
])('a build for %s starts with the profile "%s"', (station, headline) => {
  const builtFor = process.env.EXPO_PUBLIC_STATION;
  if (station) process.env.EXPO_PUBLIC_STATION = station;
  else delete process.env.EXPO_PUBLIC_STATION;
  jest.isolateModules(() => {
    const { getLocalEbboConfig } = jest.requireActual<{ getLocalEbboConfig(): EbboConfig }>(
      './localProfile',
    );
    const { sideMenuScreen } = getLocalEbboConfig().screenConfiguration;
    expect(sideMenuScreen.miscellaneous.headline).toBe(headline);
  });
  if (builtFor) process.env.EXPO_PUBLIC_STATION = builtFor;
  else delete process.env.EXPO_PUBLIC_STATION;
});

test('the built-in document enables crash reports for the installed version', () => {
  jest.isolateModules(() => {
    jest.doMock('@/platform/deviceFacts', () => ({ deviceFacts: { appVersion: '7.3.1' } }));
    const { getLocalEbboConfig } = jest.requireActual<{ getLocalEbboConfig(): EbboConfig }>(
      './localProfile',
    );
    expect(getLocalEbboConfig().sentryConfiguration.enabledAppReleases).toEqual(['7.3.1']);
  });
});
