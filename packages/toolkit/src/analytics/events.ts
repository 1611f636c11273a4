/*
 * Turns what happens in the app into named events, each with the product parameters and its own
 * fields, and passes them to `sendEventPiano`. Except for the search events, they also carry the
 * page properties. The order of the spreads decides which value wins. The page properties contain
 * all their names even when the values are undefined, so spread after the extras they also erase
 * an extra of the same name. A page view changes shared state as well: it clears the source of
 * entry, which later events then no longer report.
 */
import { CLICK_EVENT_NAME } from '../clickEventNames';
import { type EventRecord } from './bridge';
import {
  buildPagePropertiesPiano,
  getProductParametersPiano,
  type PageFields,
  type PagePropertiesInput,
  sendEventPiano,
  setSourceOfEntryPiano,
} from './core';

export const PianoAnalyticsMessengerEventMessageType = {
  photo: 'Foto',
  video: 'Video',
  text: 'Nachricht',
  voice: 'Sprachnachricht',
} as const;

export const PianoAnalyticsCarouselModeEnum = {
  embedded: 'embedded',
  fullLandscape: 'fullsceen_landscape',
  fullPortrait: 'fullsceen_portrait',
} as const;

export type ClickTrackingData = {
  click?: string;
  clickTarget?: string;
  clickChapter1?: string;
  clickChapter2?: string;
  clickChapter3?: string;
};

export type TeaserFields = {
  teaser_category?: string;
  teaser_name?: string;
  teaser_type?: string;
  teaser_content_type?: string;
  teaser_vertical_position?: string;
  teaser_horizontal_position?: string;
};

export type MessengerTrackingData = {
  message_type?: string;
  message_length?: string;
  messenger_profile_attributes?: string[];
  messenger_push_activated?: boolean;
};

type CarouselFields = {
  carouselTitle?: string;
  slideTitle?: string;
  slide?: number;
  slidesTotal?: number;
  mode?: string;
};

/** Without the counts of the listener's bookmarks and downloads, which only page views report. */
const getPageProperties = (input: PageFields): EventRecord => {
  // Picks the fields one by one, because a caller's object may have more properties than
  // `PageFields` declares, and counts in it would be reported too.
  const { title, pageChapterOne, pageChapterTwo, contentType, quelle, page, additionalInfo } =
    input;
  return buildPagePropertiesPiano({
    title,
    pageChapterOne,
    pageChapterTwo,
    contentType,
    quelle,
    page,
    additionalInfo,
  });
};

/**
 * Both teaser events spread this last of the shared parts, so extras can't replace a teaser field,
 * not even one that is undefined here.
 */
const getTeaserFields = (input: TeaserFields): EventRecord => ({
  onsitead_type: 'Self promotion',
  teaser_category: input.teaser_category,
  teaser_name: input.teaser_name,
  teaser_type: input.teaser_type,
  teaser_content_type: input.teaser_content_type,
  teaser_vertical_position: input.teaser_vertical_position,
  teaser_horizontal_position: input.teaser_horizontal_position,
});

export const pageDisplayEventPiano = (input: PagePropertiesInput, extras?: EventRecord): void => {
  // Has to come before the source is cleared, because `buildPagePropertiesPiano` reads it while
  // this record is built. Extras can only add names that the page properties don't use: an extra
  // `page` is lost even if the input has none.
  sendEventPiano('page.display', {
    ...getProductParametersPiano(),
    ...extras,
    ...buildPagePropertiesPiano(input),
  });
  // The source of entry is reported with the first page only.
  setSourceOfEntryPiano({});
};

export const clickEventPiano = (input: PageFields & ClickTrackingData): void =>
  sendEventPiano('click.action', {
    ...getProductParametersPiano(),
    ...getPageProperties(input),
    click: input.click,
    click_target: input.clickTarget,
    click_chapter1: input.clickChapter1,
    click_chapter2: input.clickChapter2,
    click_chapter3: input.clickChapter3,
  });

/**
 * The label stands after the spread and so replaces any `click` in the input, while the target and
 * chapters pass through.
 */
export const clickBookmarkEventPiano = (input: PageFields & ClickTrackingData): void =>
  clickEventPiano({ ...input, click: 'Merken' });

/**
 * The link's title, type and target come from `additionalInfo`. They are sent as click fields and,
 * through the page properties, under their own names as well.
 */
export const clickNavigationEventPiano = (input: PageFields, extras?: EventRecord): void => {
  const { destType, destTitle, destUrl } = input.additionalInfo ?? {};
  // Only this one type counts as internal. A missing or unknown type, or no `additionalInfo` at
  // all, leads to `click.exit`.
  const isInternal = destType === CLICK_EVENT_NAME.LINK_INTERN;
  sendEventPiano(isInternal ? 'click.navigation' : 'click.exit', {
    ...getProductParametersPiano(),
    ...extras,
    ...getPageProperties(input),
    click: destTitle,
    click_chapter1: destType,
    click_target: destUrl,
  });
};

/**
 * Here the extras follow the page properties and override them: with the page `own` in the input
 * and `extra` in the extras, `extra` is sent.
 */
export const publisherDisplayEventPiano = (
  input: PageFields & TeaserFields,
  extras?: EventRecord,
): void =>
  sendEventPiano('publisher.display', {
    ...getProductParametersPiano(),
    ...getPageProperties(input),
    ...extras,
    ...getTeaserFields(input),
  });

/**
 * The extras come before the page properties, the reverse of the display event, so the input's
 * page wins.
 */
export const publisherClickEventPiano = (
  input: PageFields & TeaserFields & { teaser_click_action?: string },
  extras?: EventRecord,
): void =>
  sendEventPiano('publisher.click', {
    ...getProductParametersPiano(),
    ...extras,
    ...getPageProperties(input),
    ...getTeaserFields(input),
    teaser_click_action: input.teaser_click_action,
  });

/**
 * The list of profile attributes becomes a record by position when the event is cleaned. A
 * `messenger_push_activated` of false is still sent; only undefined leaves it out.
 */
export const messengerEventPiano = (input: PageFields & MessengerTrackingData): void =>
  sendEventPiano('message.send', {
    ...getProductParametersPiano(),
    ...getPageProperties(input),
    message_type: input.message_type,
    message_length: input.message_length,
    messenger_profile_attributes: input.messenger_profile_attributes,
    messenger_push_activated: input.messenger_push_activated,
  });

/**
 * Makes the sender for one event name. The fields are sent under the names they come with and win
 * over the extras; a page has to be among them, since no page properties are added.
 */
const createSearchEvent =
  (name: string) =>
  (fields: EventRecord, extras?: EventRecord): void =>
    sendEventPiano(name, { ...getProductParametersPiano(), ...extras, ...fields });

export const internalSearchResultsDisplayEventPiano = createSearchEvent(
  'internal_search_result.display',
);
export const internalSearchClickEventPiano = createSearchEvent('internal_search_result.click');

/**
 * Extras may replace page properties but not the depth, which comes last. As text, a depth of 0
 * becomes `0`, which isn't empty and therefore survives the cleaning.
 */
export const scrollDepthEventPiano = (
  input: PageFields & { scrollDepth: number },
  extras?: EventRecord,
): void =>
  sendEventPiano('page.scrolldepth', {
    ...getProductParametersPiano(),
    ...getPageProperties(input),
    ...extras,
    page_scrolldepth: String(input.scrollDepth),
  });

/**
 * A slide number of 0 is sent like any other, because the cleaning keeps zeros.
 */
export const carouselEventPiano = (input: PageFields & CarouselFields): void =>
  sendEventPiano('carousel.display', {
    ...getProductParametersPiano(),
    ...getPageProperties(input),
    carousel_title: input.carouselTitle,
    carousel_slide_title: input.slideTitle,
    carousel_slide: input.slide,
    carousel_slides_total: input.slidesTotal,
    carousel_mode: input.mode,
  });
