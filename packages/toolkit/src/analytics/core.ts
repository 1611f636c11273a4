/*
 * Builds the data of analytics events and sends it through the bridge. The product parameters and
 * the source of entry are module state that is set from outside and read whenever a record is
 * built. `buildPagePropertiesPiano` translates page fields into the service's names but leaves the
 * product parameters to its callers. Records pass through `cleanUpDataPiano` on their way out of
 * `sendEventPiano`, so builders may leave fields undefined or empty.
 */
import { type EventRecord, getBridge } from './bridge';

export type ProductParameters = {
  editorial_department?: string;
  site_level2?: string;
  brand?: string;
  platform?: string;
};

/** How the listener opened the app, for example through a campaign link. */
export type SourceOfEntry = {
  medium?: string;
  campaign?: string;
  content?: string;
  at_adtype?: string;
};

export type AdditionalPageInfo = {
  pageChapterThree?: string;
  pageChapterFour?: string;
  url?: string;
  contentID?: string;
  tags?: unknown;
  contentTags?: unknown;
  redaktionellerStand?: string;
  categories?: unknown;
  contentCategories?: unknown;
  contentCreator?: string;
  content_topics?: unknown;
  content_subtopics?: unknown;
  publicationTime?: string;
  previousPage?: string;
  previousPageType?: string;
  pageBookmarked?: boolean;
  /**
   * `clickNavigationEventPiano` reads the three `dest` fields as the target of a link.
   */
  destType?: string;
  destTitle?: string;
  destUrl?: string;
};

export type PageFields = {
  title?: string;
  pageChapterOne?: string;
  pageChapterTwo?: string;
  contentType?: string;
  quelle?: string;
  page?: string;
  additionalInfo?: AdditionalPageInfo;
};

export type PagePropertiesInput = PageFields & {
  userBookmarksCount?: number;
  userDownloadedSizeTotal?: number;
  userSubscriptionsCount?: number;
};

const DAY_MS = 24 * 60 * 60 * 1000;

/**
 * Spreading undefined adds nothing, so an event sent before the first call of the setter just
 * lacks these fields.
 */
let productParameters: ProductParameters | undefined;
let sourceOfEntry: SourceOfEntry = {};

export const setProductParametersPiano = (parameters: ProductParameters): void => {
  // Copies the four known fields only, because events spread the stored object and would send
  // whatever else it held. A field left out becomes undefined and doesn't keep its earlier value.
  const { editorial_department, site_level2, brand, platform } = parameters;
  productParameters = { editorial_department, site_level2, brand, platform };
};
export const getProductParametersPiano = (): ProductParameters | undefined => productParameters;
export const getSiteLevel2Piano = (): string => productParameters?.site_level2 ?? '';

export const setSourceOfEntryPiano = (source: SourceOfEntry): void => {
  sourceOfEntry = source;
};
export const getSourceOfEntryPiano = (): SourceOfEntry => sourceOfEntry;

type InitOptions = { site: number; collectDomain: string; productParams: ProductParameters };

/**
 * The bridge has to be set before this call, as `initPiano` is skipped without one. The product
 * parameters are stored either way.
 */
export const initializePiano = ({ site, collectDomain, productParams }: InitOptions): void => {
  getBridge()?.initPiano({ site, collectDomain });
  setProductParametersPiano(productParams);
};

/** Whole days; negative if the publication time is in the past. */
const getDaysSince = (publicationTime: string): string =>
  // Adding 0 turns -0 into 0.
  String(Math.trunc((Date.parse(publicationTime) - Date.now()) / DAY_MS) + 0);

/**
 * Days are cut towards zero: a publication 36 hours ago is -1.5 days and is reported as `-1`.
 * Without a publication time the field is left out.
 */
export const buildPagePropertiesPiano = (input: PagePropertiesInput): EventRecord => {
  const info = input.additionalInfo ?? {};
  // The spread keeps the original names beside the translated ones, so a `contentID` leaves both
  // as `contentID` and as `content_id`. The translated fields come later and win if a name occurs
  // twice.
  return {
    ...info,
    page_chapter1: input.pageChapterOne,
    page_chapter2: input.pageChapterTwo,
    page_chapter3: info.pageChapterThree,
    page_chapter4: info.pageChapterFour,
    page_title: input.title,
    page: input.page,
    content_type: input.contentType,
    page_url: info.url,
    content_id: info.contentID,
    tags: info.tags,
    content_tags: info.contentTags,
    last_editorial_update: info.redaktionellerStand,
    categories: info.categories,
    content_categories: info.contentCategories,
    content_creator: info.contentCreator,
    content_topics: info.content_topics,
    content_subtopics: info.content_subtopics,
    src_medium: sourceOfEntry.medium ?? '',
    src_campaign: sourceOfEntry.campaign ?? '',
    src_content: sourceOfEntry.content ?? '',
    src_at_adtype: sourceOfEntry.at_adtype ?? '',
    publication_time: info.publicationTime,
    ...(info.publicationTime
      ? { days_since_publication: getDaysSince(info.publicationTime) }
      : undefined),
    user_bookmarks_count: input.userBookmarksCount,
    user_downloaded_size_total: input.userDownloadedSizeTotal,
    user_subscriptions_count: input.userSubscriptionsCount,
    page_previous_page: info.previousPage,
    page_previous_page_type: info.previousPageType,
    page_bookmarked: info.pageBookmarked,
  };
};

/** Removes empty values, and turns lists into records by position, as the service expects them. */
export const cleanUpDataPiano = (record: object): EventRecord => {
  // Fills a new record, so the caller's data stays unchanged.
  const clean: EventRecord = {};
  for (const [key, value] of Object.entries(record)) {
    // Lists are objects too, and `Object.entries` gives their positions as keys. A `Date` has no
    // entries and would become `{}`, so times have to be passed as text or numbers.
    if (typeof value === 'object' && value !== null) {
      clean[key] = cleanUpDataPiano(value as object);
    } else if (value !== null && value !== undefined && value !== '') {
      // Compares with each empty value instead of testing for truth, which would also drop a count
      // of 0 or a `page_bookmarked` of false.
      clean[key] = value;
    }
  }
  return clean;
};

/**
 * Without a bridge the optional call doesn't evaluate its arguments either, so no record is
 * cleaned in vain.
 */
export const sendEventPiano = (name: string, record: EventRecord): void =>
  getBridge()?.sendEvent(name, cleanUpDataPiano(record));
