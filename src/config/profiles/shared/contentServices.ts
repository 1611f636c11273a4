/*
 * Describes two HTTP backends as plain data, with a base URL, named endpoints and the parameters
 * each one takes; no request is sent from here. The content service is built per station, because
 * two of its paths contain page ids taken from StationPages. The radio API needs no such input,
 * since the station is an ordinary path parameter there, and so it is one shared constant. Both
 * have the EndpointService shape, so a consumer can treat them alike.
 */
import { SERVICES_URL } from '@/config/buildSettings';
import { type EndpointDescriptor, type EndpointService } from '@/config/types';
import { type StationPages } from './stationPages';

/**
 * This is a runtime string, not a source comment: the three playlist endpoints of radioAPI carry
 * it in their comment field, so it can be read wherever the descriptor is used. Nothing here
 * blocks a call to them.
 */
const PLAYLIST_COMMENT = "DO NOT USE! Use playlisturl returned by 'livestreams' endpioint instead!";

/**
 * The two page ids are not interchangeable: discover is looked up by UUID, search by Sophora id.
 * With discover 'abc' the path becomes 'getDocumentByUuid/abc', and params stays empty because the
 * id is already part of the path. Where a path has {start} and {num}, params repeats those names,
 * so rename both sides together. Two keys lead to getDocumentBySophoraId but name their parameter
 * differently, sophoraId and id, so a caller must use the name that belongs to its key. satisfies
 * checks every descriptor and still keeps the literal key names.
 */
const createContentEndpoints = ({ discover, search }: StationPages) =>
  ({
    getDiscover: { path: 'getDiscover', params: ['station'] },
    getDiscoverNG: {
      path: `getDocumentByUuid/${discover}`,
      params: [],
      queryParams: ['app'],
    },
    getSearchOverview: {
      path: `getDocumentBySophoraId/${search}`,
      params: [],
      queryParams: ['app'],
    },
    getPrivacyPolicy: { path: 'getDocumentBySophoraId/datenschutz102', params: [] },
    getAccessibility: { path: 'getDocumentBySophoraId/app-barrierefreiheit-100', params: [] },
    getImprint: { path: 'getDocumentBySophoraId/qrx-impressum100', params: [] },
    getDocumentByUuid: { path: 'getDocumentByUuid', params: ['id'] },
    getDocumentByExternalId: { path: 'getDocumentByExternalId', params: ['externalId'] },
    getDocumentsBySophoraId: { path: 'getDocumentBySophoraId', params: ['sophoraId'] },
    getDocumentsBySophoraIds: {
      path: 'getDocumentsBySophoraIds',
      params: ['start', 'num'],
      queryParams: ['sophoraId', 'documentType'],
    },
    getDocumentsBySendung: {
      path: 'getDocumentsBySendung',
      params: ['sendung', 'start', 'num'],
    },
    getDocumentsByQuery: {
      path: 'getDocumentsByQuery',
      params: ['start', 'num'],
      queryParams: ['query'],
    },
    getDocumentsByAppAndRubric: {
      path: 'getDocumentsByAppAndRubric',
      params: ['start', 'num'],
      queryParams: ['app', 'rubric'],
    },
    getSendungenByStation: { path: 'getSendungenByStationV2', params: ['station'] },
    getCollections: { path: 'getCollections', params: ['station'] },
    getRelatedDocumentsById: {
      path: 'getRelatedDocumentsById',
      params: ['id', 'start', 'num'],
    },
    getDocumentsBySendereihe: {
      path: 'getDocumentsBySendereihe',
      params: ['id', 'start', 'num'],
    },
    searchDocuments: {
      path: 'searchDocuments/{start}/{num}',
      params: ['start', 'num'],
      queryParams: ['app', 'q'],
      optionalQueryParams: ['filterQueries'],
      // The empty value is replaced later; it only makes "app" the first key of the query.
      defaultQueryParams: { app: '' },
    },
    getDocumentsByUuids: { path: 'getDocumentsByUuids/{start}/{num}', params: ['start', 'num'] },
    getDiscoverPageByAppId: { path: 'getDiscoverPageByAppId', queryParams: ['app'] },
    getDocumentBySophoraId: { path: 'getDocumentBySophoraId', params: ['id'] },
  }) satisfies Record<string, EndpointDescriptor>;

/**
 * Each call returns a new object, so services of different stations share no endpoint table.
 * Because of the declared return type, callers see the general EndpointService and not the literal
 * endpoint keys. The resources repeat backend names that also occur as endpoint paths:
 * 'getSendungenByStationV2' stands once in the endpoints and twice here, so a new backend version
 * means three edits.
 */
export const createContentService = (pages: StationPages): EndpointService => ({
  url: `${SERVICES_URL}/ContentDeliveryServicev2`,
  endpoints: createContentEndpoints(pages),
  resources: {
    discover: 'getRubrics',
    getAudio: 'getAudioById',
    teasers: {
      getAudiosByRubricAndStation: 'getAVRadioAppsByRubricAndStation',
      getAudiosBySendereihe: 'getDocumentsBySendung',
      getAudiosByUUID: 'getDocumentByUuid',
    },
    getSendereihe: {
      getSendereiheByUuid: 'getSendereiheByUuid',
      getSendereihenByStation: 'getSendungenByStationV2',
    },
    sendung: { getSendungenByStation: 'getSendungenByStationV2' },
  },
  parameters: { station: 'station', rubric: 'rubric' },
});

/**
 * The braces are literal text in quoted strings, and each name inside them is listed in params:
 * station 'qrx3' with day 'D' stands for 'qrx3/epg/D'. The 'epg-next' and 'epg-now' paths have
 * fixed words in the place of {day}. from and to are required for 'playlist-period' but optional
 * for 'playlist-search', where q is the required one.
 */
export const radioAPI: EndpointService = {
  url: `${SERVICES_URL}/radioapi`,
  endpoints: {
    'epg-day': { path: '{station}/epg/{day}', params: ['station', 'day'] },
    'epg-next': { path: '{station}/epg/next', params: ['station'] },
    'epg-now': { path: '{station}/epg/now', params: ['station'] },
    livestreams: { path: '{station}/streams', params: ['station'] },
    'playlist-period': {
      path: '{station}/playlist/period',
      params: ['station'],
      queryParams: ['from', 'to'],
      optionalQueryParams: ['limit'],
      comment: PLAYLIST_COMMENT,
    },
    'playlist-recent': {
      path: '{station}/playlist/recent',
      params: ['station'],
      optionalQueryParams: ['limit'],
      comment: PLAYLIST_COMMENT,
    },
    'playlist-search': {
      path: '{station}/playlist/search',
      params: ['station'],
      queryParams: ['q'],
      optionalQueryParams: ['limit', 'from', 'to'],
      comment: PLAYLIST_COMMENT,
    },
    track: { path: 'track/{takeId}', params: ['takeId'] },
  },
  resources: {
    livestreams: 'streams',
    epg: { epgday: 'epg' },
    playlist: { latest: 'recent', search: 'search', period: 'period' },
  },
  parameters: { station: 'station' },
};
