import { type Depth, fill } from './fill';
import { getLocalEbboConfig } from './localProfile';
import { type EbboConfig } from './types';

const ALL = Infinity;

/** How deep missing fields of each section are filled in. Below, they are left out on purpose. */
const depths: Record<keyof EbboConfig, Depth> = {
  // A missing switch for usage reports or for a class of devices counts as off.
  endpointConfiguration: { trackingConfiguration: 0, configFlags: 1 },
  drawerConfiguration: ALL,
  inAppReviewConfiguration: ALL,
  sideMenuConfigurationV2: ALL,
  settingsConfiguration: 1,
  tabConfiguration_v2: ALL,
  favoritesConfiguration: ALL,
  screenConfiguration: ALL,
  // A media type without its own picture uses the station's default.
  defaultImageConfiguration: { teaser: 0 },
  platformConfiguration: ALL,
  sentryConfiguration: 0,
  errorMessages: 0,
  stormWarningConfiguration: ALL,
  playerConfiguration: ALL,
  messengerConfiguration: ALL,
  profileConfiguration: ALL,
  inAppLinkConfiguration: 0,
  featureConfiguration: 0,
  trafficConfiguration: ALL,
  onboardingConfiguration: 0,
  recommendationConfiguration: ALL,
  deeplinkIgnoreList: ALL,
};

/** Rejects a tab configuration without visible tabs, because no page could be opened. */
const isUsable = (name: string, section: unknown): boolean =>
  name !== 'tabConfiguration_v2' ||
  (section as EbboConfig['tabConfiguration_v2']).tabs.some(({ visible }) => visible);

/**
 * Every fetched or stored configuration passes through here, so that other code can rely on its
 * types. Missing fields come from the build's own profile; invalid sections are left out.
 */
export const completeConfig = (document: object): Partial<EbboConfig> => {
  const builtIn: Record<string, unknown> = getLocalEbboConfig();
  const sections = Object.entries(document).map(([name, given]): [string, unknown] => [
    name,
    // Sections from newer app versions can't be checked.
    Object.hasOwn(depths, name)
      ? fill(given, builtIn[name], depths[name as keyof EbboConfig])
      : given,
  ]);
  return Object.fromEntries(
    sections.filter(([name, section]) => section !== undefined && isUsable(name, section)),
  );
};
