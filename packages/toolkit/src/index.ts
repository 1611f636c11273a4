export { AgingCache } from './agingCache';
export { decodeCharacters, toSearchText } from './characters';
export { ANY, clean, type Kind } from './clean';
export { CLICK_EVENT_NAME } from './clickEventNames';
export {
  setCrashReportClient,
  type Breadcrumb,
  type CrashReportClient,
  type ReportScope,
} from './crashReport';
export { createThrottle } from './createThrottle';
export {
  CustomError,
  GENERIC_MESSAGE,
  GENERIC_TITLE,
  type ErrorOptions,
  type UserMessage,
} from './customError';
export { bubbleError, handleError, setAlert } from './handleError';
export { handleData, stringify, voidify, voidPromise } from './helpers';
export { inTurn } from './inTurn';
export { isRecord, parseRecord } from './merge';
export { toPlainData, type PlainData } from './plainData';
export { sentryHelper } from './sentryHelper';
export { watchSilence } from './watchSilence';
export { withTimeLimit } from './withTimeLimit';
export { setAnalyticsBridge, type AnalyticsBridge, type EventRecord } from './analytics/bridge';
export {
  buildPagePropertiesPiano,
  cleanUpDataPiano,
  getProductParametersPiano,
  getSiteLevel2Piano,
  getSourceOfEntryPiano,
  initializePiano,
  sendEventPiano,
  setProductParametersPiano,
  setSourceOfEntryPiano,
  type AdditionalPageInfo,
  type PageFields,
  type PagePropertiesInput,
  type ProductParameters,
  type SourceOfEntry,
} from './analytics/core';
export {
  carouselEventPiano,
  clickBookmarkEventPiano,
  clickEventPiano,
  clickNavigationEventPiano,
  internalSearchClickEventPiano,
  internalSearchResultsDisplayEventPiano,
  messengerEventPiano,
  pageDisplayEventPiano,
  PianoAnalyticsCarouselModeEnum,
  PianoAnalyticsMessengerEventMessageType,
  publisherClickEventPiano,
  publisherDisplayEventPiano,
  scrollDepthEventPiano,
  type ClickTrackingData,
  type MessengerTrackingData,
  type TeaserFields,
} from './analytics/events';
export {
  buildAVPropertiesPiano,
  createAVMediaPiano,
  trackJumpmarkClick,
  trackPlaybackPaused,
  trackPlaybackResumed,
  trackPlaybackSeek,
  trackPlaybackSeekStart,
  trackPlaybackStart,
  trackPlaybackStop,
} from './analytics/media';
