/*
 * Checks which profile and app version end up in the build's own configuration. Both are read
 * once, while the module loads, so the variable or the mock has to be set before a fresh copy is
 * required in isolateModules.
 */
import { profiles } from './profiles/all';
import { type EbboConfig } from './types';

// An unset variable selects orbela, while an unknown name falls through to qrx2.
test.each([
  ...Object.entries(profiles),
  [undefined, profiles.orbela] as const,
  ['unknown', profiles.qrx2] as const,
])('a build for %s starts with the right profile', (station, profile) => {
  const builtFor = process.env.EXPO_PUBLIC_STATION;
  if (station) process.env.EXPO_PUBLIC_STATION = station;
  else delete process.env.EXPO_PUBLIC_STATION;
  jest.isolateModules(() => {
    const { getLocalEbboConfig } = jest.requireActual<{ getLocalEbboConfig(): EbboConfig }>(
      './localProfile',
    );
    // This part names the station, and leaves little to read if the profiles differ.
    expect(getLocalEbboConfig().platformConfiguration).toEqual(profile.platformConfiguration);
  });
  if (builtFor) process.env.EXPO_PUBLIC_STATION = builtFor;
  else delete process.env.EXPO_PUBLIC_STATION;
});

test('the built-in document enables crash reports for the installed version', () => {
  jest.isolateModules(() => {
    // Unlike jest.mock, doMock isn't hoisted, so it must stand before the require.
    jest.doMock('@/platform/deviceFacts', () => ({ deviceFacts: { appVersion: '7.3.1' } }));
    const { getLocalEbboConfig } = jest.requireActual<{ getLocalEbboConfig(): EbboConfig }>(
      './localProfile',
    );
    expect(getLocalEbboConfig().sentryConfiguration.enabledAppReleases).toEqual(['7.3.1']);
  });
});
