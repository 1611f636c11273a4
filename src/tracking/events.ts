/*
 * Collects the data of clicks, teaser displays, messages and searches, joins it with the
 * properties of the screen concerned, and passes it to the gates, which drop it if the matching
 * switch is off. Teaser clicks take a detour: their category and position come from the store,
 * where the display report put them, so they are sent after a delay. Searches also carry the user
 * parameters and are converted to page properties here.
 */
import {
  buildPagePropertiesPiano,
  type ClickTrackingData,
  type MessengerTrackingData,
  type TeaserFields,
} from '@radio/toolkit';
import { getEndpointConfig } from '@/config/getters';
import { selectTrackedScreenTeasers, type TrackedTeaser } from '@/store/slices/trackingSlice';
import { store } from '@/store/store';
import {
  getUserParameters,
  trackClickEvent,
  trackInternalSearchClickEvent,
  trackInternalSearchResultsDisplayEvent,
  trackMessengerEvent,
  trackPublisherClickEvent,
  trackPublisherDisplayEvent,
} from './gates';
import { type ScreenTrackingParams } from './pages';
import { getSourceScreenProperties } from './screens';
import { type TeaserClickAction, TRACKING_SCREEN_NAMES as names } from './tables';

export type TeaserClickInfo = {
  /** The teaser's uuid; without one nothing is reported. */
  trackingId?: string;
  trackingTitle?: string;
  clickAction: TeaserClickAction;
};

export type SearchTrackingData = {
  ise_keyword: string;
  ise_count: number;
  ise_content_attributes: string;
  ise_click?: string;
  ise_click_target?: string;
  ise_click_rank?: number;
  ise_click_chapter2?: string;
  ise_click_chapter3?: string;
};

const DEFAULT_DISPLAY_DELAY_MS = 700;
const NO_INFO = 'no info';

/**
 * The caller's data is spread last, so it wins over a screen property with the same key.
 */
export const trackClick = (data: ClickTrackingData, screenName: string): void =>
  trackClickEvent({ ...getSourceScreenProperties(screenName), ...data });

const reportTeaserClick = (info: TeaserClickInfo, fallback?: Partial<TrackedTeaser>): void => {
  const { trackingId, trackingTitle, clickAction } = info;
  if (!trackingId) return;
  // Looked up at report time, not at the tap, and under the discover screen, the one for which
  // displays are stored.
  const seen = selectTrackedScreenTeasers(store.getState(), names.DISCOVER_SCREEN)[trackingId];
  // The stored entry replaces the fallback as a whole; the two are not merged field by field.
  const teaser = seen ?? fallback;
  trackPublisherClickEvent({
    ...getSourceScreenProperties(names.DISCOVER_SCREEN),
    teaser_name: trackingTitle,
    teaser_click_action: clickAction,
    teaser_category: teaser?.teaserCategory || NO_INFO,
    teaser_type: teaser?.teaserType || NO_INFO,
    teaser_content_type: teaser?.teaserContent || NO_INFO,
    // The button behind a row's headline is at position 0.
    teaser_vertical_position: String(teaser?.vPos ?? NO_INFO),
    teaser_horizontal_position: String(teaser?.hPos ?? NO_INFO),
  });
};

/** Waits until the teaser's display has been reported, because that stores its position. */
export const trackTeaserClick = (
  info: TeaserClickInfo,
  fallback?: Partial<TrackedTeaser>,
): void => {
  const { publisherDisplayDelay } = getEndpointConfig().trackingConfiguration;
  // Without a configured delay this is 700 + 500 = 1200 ms. A configured 0 is kept and gives 500
  // ms, so the click still comes after the display.
  const delay = (publisherDisplayDelay ?? DEFAULT_DISPLAY_DELAY_MS) + 500;
  setTimeout(() => reportTeaserClick(info, fallback), delay);
};

export const trackTeaserDisplay = (
  teaser: TeaserFields,
  screenName: string,
  params?: ScreenTrackingParams,
): void =>
  trackPublisherDisplayEvent({ ...getSourceScreenProperties(screenName, params), ...teaser });

export const trackMessengerSend = (message: MessengerTrackingData): void =>
  trackMessengerEvent({ ...getSourceScreenProperties(names.MESSENGER_SCREEN), ...message });

/**
 * Here the data is spread first, so user parameters and page properties win over equal keys, the
 * reverse of trackClick.
 */
const buildSearchRecord = (data: SearchTrackingData) => ({
  ...data,
  ...getUserParameters(),
  ...buildPagePropertiesPiano(getSourceScreenProperties(names.SEARCH_RESULTS)),
});

export const trackInternalSearchResultsDisplay = (data: SearchTrackingData): void =>
  trackInternalSearchResultsDisplayEvent(buildSearchRecord(data));

export const trackInternalSearchClick = (data: SearchTrackingData): void =>
  trackInternalSearchClickEvent(buildSearchRecord(data));
