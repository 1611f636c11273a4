/** One operation of a service. */
export type EndpointDescriptor = {
  /** Relative to the service's address; may contain placeholders such as "{id}". */
  path: string;
  /** Names of the values in the path. */
  params?: string[];
  queryParams?: string[];
  optionalQueryParams?: string[];
  /**
   * The only field here that pairs a name with a value. The value must be text, so a number is
   * written as "10".
   */
  defaultQueryParams?: Record<string, string>;
  comment?: string;
};

/**
 * Groups go one level deep at most. A reader has to check whether a value is a text or a group
 * before using it.
 */
type ServiceParts = Record<string, string | Record<string, string>>;

export type EndpointService = {
  /** Without a trailing slash. */
  url: string;
  /**
   * Accepts any key, so the compiler doesn't notice a misspelled endpoint name, unlike in the
   * records below whose keys are a fixed union.
   */
  endpoints: Record<string, EndpointDescriptor>;
  resources: ServiceParts;
  parameters: Record<string, string>;
  backendStation?: string;
};

/**
 * No field is optional: a switch that is off has to be written out as false, or the configuration
 * doesn't compile.
 */
export type TrackingConfiguration = {
  enableATI: boolean;
  siteID: number;
  editorialDepartment: string;
  brand: string;
  siteLevel2: string;
  log: string;
  logSSL: string;
  domain: string;
  pixelPath: string;
  /** Host of the usage reports, with or without its scheme. */
  collectDomain: string;
  enablePageDisplayEvents: boolean;
  enableAvInsightEvents: boolean;
  enableAvHeartbeatEvents: boolean;
  avInsightsHeartbeatFrequency: number;
  enablePublisherDisplayEvents: boolean;
  enablePublisherClickEvents: boolean;
  enableMessengerEvents: boolean;
  enableClickEvents: boolean;
  /** Milliseconds. */
  publisherDisplayDelay: number;
  enableInternalSearchResultsDisplayEvents: boolean;
  enableInternalSearchClickEvents: boolean;
};

type ConfigFlags = {
  isNeuUGC: boolean;
  enableTeaserNGPhone: boolean;
  enableTeaserNGTablet: boolean;
  /**
   * An object counts as true even if both of its flags are false, so a condition has to read
   * `phone` or `tablet`.
   */
  enableNextTeaserGeneration: { phone: boolean; tablet: boolean };
  checkRegionalStreams: boolean;
};

/** The greeting in a chat without messages. */
export type EmptyRoom = { message: string; nickname: string; avatarUrl: string };

/**
 * These names are the required keys of the endpoints in vlkMessengerService; adding one here means
 * adding its path to the configuration.
 */
type MessengerEndpoint =
  | 'send'
  | 'getMessages'
  | 'requestAuthPin'
  | 'authenticatePin'
  | 'updateUserData'
  | 'updateUserToken'
  | 'unregisterUser';

/** Fields that are sent with every message of the contact form. */
type ContactFormParameters = {
  FormID: string;
  UserId?: string;
  AppId?: string;
  FormTags: string;
  FileCount: number;
  PrePopulatedTags: string;
  Nutzungsbedingungen?: string;
};

/** A resource is appended directly to `url`, without a separator. */
type ResourceService<Resource extends string> = {
  url: string;
  /**
   * Every name in the union needs an entry. A slash has to be part of one of the two texts:
   * "/forms" and "/save" give "/forms/save", but "/forms" and "save" give "/formssave".
   */
  resources: Record<Resource, string>;
};

/**
 * Shared by ugcServiceNeu and ugcService, so a required field added here has to be filled in for
 * both.
 */
type FormService = ResourceService<'metadata' | 'healthcheck' | 'save'> & {
  parameters: { query: string };
  formParameters: { contactForm: ContactFormParameters };
};

type WeatherTrafficEndpoints = {
  trafficLocation: string;
  trafficService: ResourceService<
    | 'getByState'
    | 'getCountInState'
    | 'getRoadBlocks'
    | 'getWithinArea'
    | 'getAll'
    | 'getById'
    | 'getCounts'
    | 'getCountsPerState'
  >;
  weatherService: ResourceService<
    'currentByLocation' | 'forecastByLocationIdWithDates' | 'randomForecast' | 'placeByCoordinate'
  >;
  locationSuggestionService: ResourceService<'suggestions'>;
  /**
   * weatherService has a resource of the same name; each belongs to its own `url`, so changing one
   * leaves the other as it is.
   */
  locationCoordinateService: ResourceService<'placeByCoordinate'>;
};

type UgcMessengerService = {
  formTags: string;
  appId: string;
  formId: string;
  /**
   * Each group has its own domain and health entry, so the two can be on different hosts.
   */
  endpoints: {
    conversations: { domain: string; conversations: string; health: string };
    submissions: { domain: string; submitMetadata: string; health: string };
  };
  emptyRoom: EmptyRoom;
};

/**
 * No service is optional, so code can read one without checking for undefined.
 */
export type EndpointConfiguration = {
  ContentDeliveryService: EndpointService;
  RadioAPI: EndpointService;
  pushRegistrationService: ResourceService<'register' | 'unregister'> & {
    /**
     * The number keeps this service from being an EndpointService, whose parameters are all texts.
     */
    parameters: { androidSenderId: number };
  };
  vlkMessengerService: {
    /** Each path is a complete address. */
    endpoints: Record<MessengerEndpoint, { path: string }>;
    configFile: string;
    emptyRoom: EmptyRoom;
  };
  trackingConfiguration: TrackingConfiguration;
  configFlags: ConfigFlags;
  ugcServiceNeu: FormService;
  ugcMessengerService: UgcMessengerService;
  weatherTrafficEnpoints: WeatherTrafficEndpoints;
  webtrekService: { url: string; parameters: { trackId: string; pu: string } };
  infOnlineService: { url: string; parameters: { ur: string } };
  ugcService: FormService;
};
