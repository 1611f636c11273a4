/*
 * Holds the default region and service addresses, and lets a caller's configuration take the place
 * of single entries.
 */
import { type TrafficConfig, type TrafficServices } from './types';

/** The host of all services; builds set their own. */
const HOST = process.env.EXPO_PUBLIC_SERVICES_URL || 'http://localhost:8080';

/**
 * Service addresses end with a slash and resource paths start without one, because callers simply
 * join the two.
 */
const defaultConfig: TrafficServices = {
  trafficLocation: 'D.NW',
  trafficService: {
    url: `${HOST}/VerkehrRestWS/`,
    resources: {
      getByState: 'messages/getByState',
      getWithinArea: 'messages/getWithinArea',
      getRoadBlocks: 'messages/getRoadBlocks',
      getCountInState: 'trafficJam/getCountInState',
    },
  },
  trafficAudioFiles: { url: `${HOST}/audioverkehrsmeldungen/` },
  locationSuggestionService: {
    url: `${HOST}/QRXWetterWebsite/`,
    resources: { suggestions: 'app/search/suggestions.json?query=' },
  },
  locationCoordinateService: {
    url: `${HOST}/WetterWSRest/`,
    resources: { placeByCoordinate: 'place/getByCoordinate' },
  },
};

/**
 * An entry of `config` replaces the whole default entry and isn't merged with it, so a service
 * given without `resources` has none.
 */
export const getService = <Name extends keyof TrafficServices>(
  name: Name,
  config?: TrafficConfig,
): TrafficServices[Name] => config?.[name] ?? defaultConfig[name];
