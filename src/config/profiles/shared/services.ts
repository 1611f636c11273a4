/*
 * Assembles the endpoint configuration of one station from settings shared by all stations and the
 * few values that differ. The station key selects the content pages, while the StationServices
 * object supplies tracking, chat, form and push values. Fixed addresses are derived from
 * SERVICES_URL, so a change of that build setting moves them together. Nothing is requested here:
 * the result is plain data, built anew by each call except for a few module constants that the
 * results share.
 */
import { type StationKey } from '@/config/buildConstants';
import { SERVICES_URL, SUBMISSIONS_APP_ID } from '@/config/buildSettings';
import { type EndpointConfiguration, type TrackingConfiguration } from '@/config/types';
import { createContentService, radioAPI } from './contentServices';
import { stationPages } from './stationPages';

/** The service settings that differ between stations. */
export type StationServices = {
  /** Only in the demonstration build: the station whose content it shows. */
  backendStation?: string;
  /**
   * The name ends up in three tracking fields, so changing it also changes how the station is
   * labelled in the tracking data.
   */
  tracking: { isOn: boolean; siteID: number; name: string };
  /**
   * Left out, this counts as false.
   */
  checkRegionalStreams?: boolean;
  /**
   * Left out, this counts as false. It concerns phones alone; the flag for tablets is fixed to
   * false for all stations.
   */
  enableTeaserNGPhone?: boolean;
  /** The first message of the chat, its sender and the sender's picture. */
  greeting: { message: string; nickname: string; picture: string };
  /**
   * Without an appId the messenger uses SUBMISSIONS_APP_ID. The fallback applies to undefined or
   * null, so an empty string would be passed on as it is.
   */
  messengerForm: { tags: string; id: string; appId?: string };
  /**
   * These values fill the contact form of ugcServiceNeu. The form under ugcService has its own
   * fixed id and tags and does not change with them.
   */
  contactForm: { id: string; tags: string };
  /**
   * Passed on unchanged as a parameter of the push registration service.
   */
  androidSenderId: number;
};

/**
 * Ends with a slash, and the resource paths used with it start without one. Keep it that way on
 * both sides, or joined addresses get a double slash or none.
 */
const SUBMISSIONS_URL = `${SERVICES_URL}/submissions/`;
/**
 * Shared by the weather service and the lookup of a place by coordinates, which have the same base
 * address.
 */
const WEATHER_URL = `${SERVICES_URL}/WetterRestWS15/`;

/**
 * Only enableATI follows isOn. The other enable flags stay true even for a station whose tracking
 * is off, so code that reads them has to look at enableATI as well. For the name 'Vivanto', brand
 * and editorialDepartment are 'Vivanto' and siteLevel2 is 'Vivanto App'. The satisfies check
 * reports missing or misspelled fields while the literal keeps its exact type.
 */
const createTracking = ({ isOn, siteID, name }: StationServices['tracking']) =>
  ({
    enableATI: isOn,
    siteID,
    editorialDepartment: name,
    brand: name,
    siteLevel2: `${name} App`,
    log: 'log',
    logSSL: 'logs',
    domain: 'funkhaus.example',
    pixelPath: '/',
    collectDomain: SERVICES_URL,
    enablePageDisplayEvents: true,
    enableAvInsightEvents: true,
    enableAvHeartbeatEvents: true,
    avInsightsHeartbeatFrequency: 15000,
    enablePublisherDisplayEvents: true,
    enablePublisherClickEvents: true,
    enableMessengerEvents: true,
    enableClickEvents: true,
    publisherDisplayDelay: 700,
    enableInternalSearchResultsDisplayEvents: true,
    enableInternalSearchClickEvents: true,
  }) satisfies TrackingConfiguration;

/**
 * Returns new objects on each call, so a change to one station's endpoints does not reach
 * another's.
 */
const createMessengerEndpoints = () => {
  // Sending and fetching use the same path and even the same object here, so changing it for one
  // changes it for the other.
  const messages = { path: `${SERVICES_URL}/api/messenger` };
  return {
    send: messages,
    getMessages: messages,
    requestAuthPin: { path: `${SERVICES_URL}/api/user/register` },
    authenticatePin: { path: `${SERVICES_URL}/api/user/check` },
    updateUserData: { path: `${SERVICES_URL}/api/user/update` },
    updateUserToken: { path: `${SERVICES_URL}/api/device/update` },
    unregisterUser: { path: `${SERVICES_URL}/api/user/delete` },
  };
};

/**
 * Does not depend on the station. The same object goes into each result of createServices, so it
 * has to be treated as read-only. The resource 'app/search/suggestions?query=' ends in an open
 * query parameter, so the search term belongs directly after it.
 */
const weatherTrafficEnpoints: EndpointConfiguration['weatherTrafficEnpoints'] = {
  trafficLocation: 'D.NW',
  trafficService: {
    url: `${SERVICES_URL}/VerkehrRestWS/`,
    resources: {
      getByState: 'messages/getByState',
      getCountInState: 'trafficJam/getCountInState',
      getRoadBlocks: 'messages/getRoadBlocks',
      getWithinArea: 'messages/getWithinArea',
      getAll: 'messages/getAll',
      getById: 'messages/getById',
      getCounts: 'trafficJam/getCounts',
      getCountsPerState: 'trafficJam/getCountsPerState',
    },
  },
  weatherService: {
    url: WEATHER_URL,
    resources: {
      currentByLocation: 'current/getByLocationId',
      forecastByLocationIdWithDates: 'forecast/getByLocationIdWithDates',
      randomForecast: 'forecast/getRandomQrxRegion',
      placeByCoordinate: 'place/getByCoordinate',
    },
  },
  locationSuggestionService: {
    url: `${SERVICES_URL}/QRXWetterWebsite/`,
    resources: { suggestions: 'app/search/suggestions?query=' },
  },
  locationCoordinateService: {
    url: WEATHER_URL,
    resources: { placeByCoordinate: 'place/getByCoordinate' },
  },
};

/**
 * The key is used for nothing but the lookup in stationPages; all other differences between
 * stations come from the second argument. The two therefore have to belong to the same station,
 * which the types cannot check.
 */
export const createServices = (
  key: StationKey,
  station: StationServices,
): EndpointConfiguration => {
  const { backendStation, greeting, messengerForm, contactForm } = station;
  // An empty object rather than backendStation: undefined, so that spreading it adds no key at all
  // in a normal build. An empty string counts as not set.
  const backend = backendStation ? { backendStation } : {};
  // Turns the greeting into what an empty chat shows. The picture 'vivanto.portrait-studio'
  // becomes SERVICES_URL plus '/pictures/vivanto.portrait-studio/square-m', so the greeting holds
  // a picture name, not an address. Both messenger services below receive this same object.
  const emptyRoom = {
    message: greeting.message,
    nickname: greeting.nickname,
    avatarUrl: `${SERVICES_URL}/pictures/${greeting.picture}/square-m`,
  };
  // backend is spread last into both content services, so a set backendStation wins over a value
  // of the same name. It has to go into both, or pages and radio data could come from different
  // stations.
  return {
    ContentDeliveryService: { ...createContentService(stationPages[key]), ...backend },
    RadioAPI: { ...radioAPI, ...backend },
    pushRegistrationService: {
      url: `${SERVICES_URL}/mobilemsgs/`,
      resources: { register: 'register', unregister: 'unregister' },
      parameters: { androidSenderId: station.androidSenderId },
    },
    vlkMessengerService: {
      endpoints: createMessengerEndpoints(),
      configFile: `${SERVICES_URL}/website/messenger.json`,
      emptyRoom,
    },
    trackingConfiguration: createTracking(station.tracking),
    configFlags: {
      isNeuUGC: true,
      enableTeaserNGPhone: station.enableTeaserNGPhone ?? false,
      enableTeaserNGTablet: false,
      enableNextTeaserGeneration: { phone: true, tablet: true },
      checkRegionalStreams: station.checkRegionalStreams ?? false,
    },
    ugcServiceNeu: {
      url: SUBMISSIONS_URL,
      resources: {
        metadata: 'submissions/submitMetadata',
        healthcheck: 'healthcheck',
        save: 'save',
      },
      parameters: { query: 'query' },
      formParameters: {
        // The service reads the fields in this order.
        contactForm: {
          FormID: contactForm.id,
          UserId: '',
          AppId: '',
          FormTags: contactForm.tags,
          FileCount: 0,
          PrePopulatedTags: '',
        },
      },
    },
    ugcMessengerService: {
      formTags: messengerForm.tags,
      appId: messengerForm.appId ?? SUBMISSIONS_APP_ID,
      formId: messengerForm.id,
      endpoints: {
        conversations: {
          domain: SUBMISSIONS_URL,
          conversations: 'conversations',
          health: 'health',
        },
        submissions: {
          domain: SUBMISSIONS_URL,
          submitMetadata: 'submissions/submitMetadata',
          health: 'health',
        },
      },
      emptyRoom,
    },
    weatherTrafficEnpoints,
    webtrekService: {
      url: `${SERVICES_URL}/analytics/web`,
      parameters: { trackId: '100000000000001', pu: 'funkhaus.example' },
    },
    infOnlineService: {
      url: `${SERVICES_URL}/tx.io`,
      parameters: { ur: 'funkhaus.example' },
    },
    ugcService: {
      url: `${SERVICES_URL}/api/`,
      resources: { healthcheck: 'healthcheck', metadata: 'metadata', save: 'save' },
      parameters: { query: 'query' },
      formParameters: {
        contactForm: {
          FormID: '290',
          FormTags: '192',
          FileCount: 0,
          PrePopulatedTags: '',
          Nutzungsbedingungen: '335',
        },
      },
    },
  };
};
