/** One message, as the service sends it. */
export type TrafficMessage = {
  /** Together with the version, the file name of the message's audio report. */
  id?: string | number;
  version?: string | number;
  /** The identifier of the message's street. */
  street?: string;
  /** Parts separated by ", ". */
  caption?: string;
  /** May contain markup. */
  text?: string;
  /** Kilometres; the message reports a traffic jam if this is above 0. */
  jamLength?: number;
  tendency?: string | number;
  segmentFrom?: string;
  segmentTo?: string;
  location1?: string;
  location2?: string;
  roadWorks?: boolean;
  isAccidentMessage?: boolean;
  isWeatherMessage?: boolean;
  isRoadBlock?: boolean;
};

export type TrafficStreet = {
  /** "A40" */
  identifier: string;
  name: string;
  messages: TrafficMessage[];
  beginName?: string;
  endName?: string;
  /** Only in replies for a route. */
  trafficJamsCount?: number;
  totalTrafficJamsLength?: number;
};

/** The region's reply may have further fields. */
export type TrafficDataDetail = { streets: TrafficStreet[]; [field: string]: unknown };

export type TrafficTotal = { totalTrafficJamsLength?: number; trafficJamsCount?: number };

export type JamSummary = {
  from?: string;
  to?: string;
  caption: string[];
  between: { from?: string; to?: string };
  audio: Pick<TrafficMessage, 'id' | 'version'>;
};

export type JamDetail = { title: string; data: JamSummary[]; from: string; to: string };

export type TrafficData = {
  dataDetail: TrafficDataDetail;
  dataTotal: TrafficTotal;
  /** "A1, A3 und A40" */
  jamList: string;
  jamDetails: JamDetail[];
  /** The number of messages that report a traffic jam. */
  jamMessageLength: number;
};

/** The traffic data, or the reason why there is none. */
export type TrafficResult = Partial<TrafficData> & {
  timestamp: string;
  isConnected?: boolean;
  noContent?: boolean;
  error?: boolean;
};

/** Two places: first the start, then the destination. */
export type TrafficBox = { lat: [number, number]; lon: [number, number] };

export type Suggestion = {
  name: string;
  lat: number;
  lon: number;
  /** Distinguishes places with the same name. */
  district?: string;
};

export type SuggestionResult =
  { error: false; cities: Suggestion[] } | { error: true; info?: FailureRecord };

export type PlaceRecord = {
  name?: string;
  continent?: string;
  state?: string;
  federalState?: string;
};

/** An answer that can't be used. */
export type FailureRecord = { error: boolean; noContent: boolean; body: string };

export type PlaylistEntry = { url: string; id: string; title: string; artist: string };

type Service<Resource extends string> = { url: string; resources: Record<Resource, string> };

/** Each `url` ends in a slash. A missing service is replaced by the whole default entry. */
export type TrafficServices = {
  trafficLocation: string;
  trafficService: Service<'getByState' | 'getWithinArea' | 'getRoadBlocks' | 'getCountInState'>;
  trafficAudioFiles: { url: string };
  locationSuggestionService: Service<'suggestions'>;
  locationCoordinateService: Service<'placeByCoordinate'>;
};

export type TrafficConfig = { [Name in keyof TrafficServices]?: TrafficServices[Name] | null };
