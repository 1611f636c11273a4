import { type Depth, fill } from './fill';
import { getLocalEbboConfig } from './localProfile';
import { type EbboConfig } from './types';

const ALL = Infinity;

/** How deep the gaps of each section are filled. Below, what a document leaves out isn't wanted. */
const depths: Record<keyof EbboConfig, Depth> = {
  // A missing switch of the usage reports is off.
  endpointConfiguration: { trackingConfiguration: 0 },
  drawerConfiguration: ALL,
  inAppReviewConfiguration: ALL,
  sideMenuConfigurationV2: ALL,
  settingsConfiguration: 1,
  tabConfiguration_v2: ALL,
  favoritesConfiguration: ALL,
  screenConfiguration: ALL,
  // A kind of media without a picture of its own takes the station's default.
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

/** Without a visible tab there is no way to any page. */
const isUsable = (name: string, section: unknown): boolean =>
  name !== 'tabConfiguration_v2' ||
  (section as EbboConfig['tabConfiguration_v2']).tabs.some(({ visible }) => visible);

/**
 * The one door for documents from outside, fetched or stored: readers may trust what comes out.
 * The build's own profile stands in for what a section lacks; a section that can't be read is
 * left out, as if the document didn't have it.
 */
export const completeConfig = (document: object): Partial<EbboConfig> => {
  const builtIn: Record<string, unknown> = getLocalEbboConfig();
  const sections = Object.entries(document).map(([name, held]): [string, unknown] => [
    name,
    // Sections of later versions have no example here.
    Object.hasOwn(depths, name)
      ? fill(held, builtIn[name], depths[name as keyof EbboConfig])
      : held,
  ]);
  return Object.fromEntries(
    sections.filter(([name, section]) => section !== undefined && isUsable(name, section)),
  );
};
