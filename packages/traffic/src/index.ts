export { buildTrafficPersonalizedUrl, buildTrafficUrls } from './addresses';
export { apiHelpers } from './apiHelpers';
export { fetchData } from './fetchData';
export { fetchTraffic, fetchTrafficAudio, fetchTrafficPersonalized, getTime } from './fetchTraffic';
export { ALL_MESSAGES } from './filterData';
export { isJam } from './jams';
export { fetchLocationForGeo, fetchSuggestions } from './places';
export { transformTrafficPersonalData } from './streets';
export type * from './types';
