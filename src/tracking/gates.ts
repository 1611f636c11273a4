/*
 * Decides for each usage event whether it may be sent. The senders exported here are wrapped so
 * that the listener's setting and the station's switches are read at the moment of the call, and a
 * refused event is dropped silently. Loading the module hands the same permission check to the
 * analytics bridge. The library is initialized either at startup or by the first permission check
 * that succeeds, and one flag shared by both paths keeps that from happening twice.
 */
import {
  bubbleError,
  clickEventPiano,
  initializePiano,
  internalSearchClickEventPiano,
  internalSearchResultsDisplayEventPiano,
  messengerEventPiano,
  pageDisplayEventPiano,
  publisherClickEventPiano,
  publisherDisplayEventPiano,
  setAnalyticsBridge,
} from '@radio/toolkit';
import { getEndpointConfig } from '@/config/getters';
import { type EbboConfig, type TrackingConfiguration } from '@/config/types';
import { A11yActiveObservable } from '@/player/subjects';
import { selectSettings } from '@/store/slices/appSettingsSlice';
import { store } from '@/store/store';
import { createAnalyticsBridge, SERVICES_HOST, withoutScheme } from './wireFormat';

const DEFAULT_SITE = 621455;

const getTrackingConfig = (): TrackingConfiguration => getEndpointConfig().trackingConfiguration;

let isInitialized = false;

const initialize = (config: TrackingConfiguration): void => {
  isInitialized = true;
  // An empty collectDomain falls back to the default host as well, while siteID does so only if it
  // is null or undefined.
  initializePiano({
    site: config.siteID ?? DEFAULT_SITE,
    collectDomain: withoutScheme(config.collectDomain || SERVICES_HOST),
    productParams: {
      editorial_department: config.editorialDepartment,
      platform: 'App',
      site_level2: config.siteLevel2,
      brand: config.brand,
    },
  });
};

/** True if both the listener and the station allow analytics. */
const isTrackingAllowed = (): boolean => {
  const config = getTrackingConfig();
  // A listener who has no stored choice counts as agreeing; only a stored false refuses.
  const isWanted = selectSettings(store.getState()).TRACKING?.active ?? true;
  const isAllowed = isWanted && Boolean(config.enableATI);
  // A newer configuration can enable analytics while the app runs.
  if (isAllowed && !isInitialized) initialize(config);
  return isAllowed;
};

setAnalyticsBridge(createAnalyticsBridge(isTrackingAllowed));

/**
 * Fails if the document of this start doesn't say whether usage may be reported. The stored
 * configuration always does, so the next start without a connection works.
 */
export const prepareAnalytics = (document?: Partial<EbboConfig>): void => {
  // On Android a new window of the running app starts again, perhaps while the radio plays.
  if (isInitialized) return;
  try {
    const services = document?.endpointConfiguration;
    // Tests for the key, not its value. With no document, or one without services, the start goes
    // on with the configuration already in force.
    if (services && !('trackingConfiguration' in services)) {
      throw new Error('The configuration has no trackingConfiguration');
    }
    const config = getTrackingConfig();
    // The listener's choice isn't consulted here. Initializing sends none of the gated events, and
    // each of those checks the choice itself.
    if (config.enableATI) initialize(config);
  } catch (error) {
    bubbleError(error, {
      topic: 'Trackhelper:prepareAnalytics',
      tags: { main: 'startup' },
      extra: { file: 'TrackHelper', location: 'prepareAnalytics' },
    });
  }
};

/**
 * Keeps the keys whose value is a boolean, so binding a gate to a text or number setting doesn't
 * compile.
 */
type Switch = {
  [Key in keyof TrackingConfiguration]: TrackingConfiguration[Key] extends boolean ? Key : never;
}[keyof TrackingConfiguration];

/**
 * A switch missing from the configuration counts as off. Asking can also initialize the library,
 * through isTrackingAllowed.
 */
export const isTrackingFeatureEnabled = (key: Switch): boolean =>
  isTrackingAllowed() && Boolean(getTrackingConfig()[key]);

/**
 * Binds switch and sender once, at load; the returned function takes the sender's own arguments
 * and returns nothing, so a caller can't tell whether the event went out.
 */
const gate =
  <Input extends unknown[]>(key: Switch, sendEvent: (...input: Input) => void) =>
  (...input: Input): void => {
    if (isTrackingFeatureEnabled(key)) sendEvent(...input);
  };

export const trackPageDisplayEvent = gate('enablePageDisplayEvents', pageDisplayEventPiano);
export const trackPublisherDisplayEvent = gate(
  'enablePublisherDisplayEvents',
  publisherDisplayEventPiano,
);
export const trackPublisherClickEvent = gate(
  'enablePublisherClickEvents',
  publisherClickEventPiano,
);
export const trackMessengerEvent = gate('enableMessengerEvents', messengerEventPiano);
export const trackClickEvent = gate('enableClickEvents', clickEventPiano);
export const trackInternalSearchResultsDisplayEvent = gate(
  'enableInternalSearchResultsDisplayEvents',
  internalSearchResultsDisplayEventPiano,
);
export const trackInternalSearchClickEvent = gate(
  'enableInternalSearchClickEvents',
  internalSearchClickEventPiano,
);

export const getUserParameters = () => ({
  userScreenreaderActivated: A11yActiveObservable.value,
});
