/**
 * The types of the content service. Every field of a document may be missing. Fields that are not
 * listed here are kept, because documents are stored and passed on as a whole.
 *
 * All answers enter through `cleanDocument.ts`, where a changed format can be translated. Only
 * `prepareStart.web.ts` reads one as it comes, to ask for the first rows early.
 */

/** The type of an enumeration's values. */
type Values<T> = T[keyof T];

export const CDSMediaTypeEnum = {
  Link: 'link',
  Audio: 'audio',
  Video: 'video',
  Include: 'include',
  Special: 'special',
  Story: 'imageGallery',
  SendungDoc: 'sendungDoc',
  SendereihenDoc: 'sendereihenDoc',
  LabeledFilter: 'labeledFilter',
  Uebersicht: 'uebersicht',
  Messenger: 'messenger',
  Beitrag: 'beitrag',
  Formular: 'formular',
} as const;
export type CDSMediaTypeEnum = Values<typeof CDSMediaTypeEnum>;

export const CDSContainsMediaTypeEnum = {
  Image: 'image',
  Audio: 'audio',
  Video: 'video',
  Include: 'include',
} as const;
export type CDSContainsMediaTypeEnum = Values<typeof CDSContainsMediaTypeEnum>;

export const CDSStreamTypeEnum = {
  Ondemand: 'ondemand',
  Live: 'live',
  Loop: 'loop',
  Incomplete: 'incomplete',
  LiveGeneric: 'live-generic',
  LoopGeneric: 'loop-generic',
} as const;
export type CDSStreamTypeEnum = Values<typeof CDSStreamTypeEnum>;

export const CDSServiceEnum = {
  Wahltabelle: 'wahltabelle',
  Messenger: 'wellenappsMessengerTeaser',
  Netcast: 'wellenappsFussballTeaser',
} as const;
export type CDSServiceEnum = Values<typeof CDSServiceEnum>;

export const CDSTeaserTypeEnum = {
  BannerTeaserListe: 'bannerteaserliste',
  AufmacherTeaserListe: 'aufmacherteaserliste',
  LinkListe: 'linkliste',
  BlockTeaser: 'blockteaser',
  TeaserListe: 'teaserliste',
  TeaserLeiste: 'teaserleiste',
  IncludeListe: 'includeliste',
} as const;
export type CDSTeaserTypeEnum = Values<typeof CDSTeaserTypeEnum>;

export const CDSTeaserSpecBooleanEnum = { TRUE: 'ja', FALSE: 'nein' } as const;
export type CDSTeaserSpecBooleanEnum = Values<typeof CDSTeaserSpecBooleanEnum>;

export const CDSTeaserChapesEnum = {
  Default: 'default',
  Max: 'max',
  Min: 'min',
  Special: 'special',
} as const;
export type CDSTeaserChapesEnum = Values<typeof CDSTeaserChapesEnum>;

export const CDSParagraphTypesEnum = {
  Include: 'include',
  Twitter: 'socialmedia.twitter',
  Instagram: 'socialmedia.instagram',
  Youtube: 'socialmedia.youtube',
  Facebook: 'socialmedia.facebook',
  Tiktok: 'socialmedia.tiktok',
  Citation: 'citation',
  Link: 'link',
  Media: 'media',
  Headline: 'headline',
  Interview: 'interview',
  Html: 'html',
  Copytext: 'copytext',
  MediaGallery: 'mediaGallery',
  UnorderedList: 'unorderedList',
  OrderedList: 'orderedList',
  Spezialsuche: 'spezialsuche',
} as const;
export type CDSParagraphTypesEnum = Values<typeof CDSParagraphTypesEnum>;

export const CDSITunesTypeEnum = {
  TRAILER: 'TRAILER',
  EPISODE: 'EPISODE',
  BONUSMATERIAL: 'BONUS_MATERIAL',
} as const;
export type CDSITunesTypeEnum = Values<typeof CDSITunesTypeEnum>;

export const CDSSortOrderEnum = { ASC: 'asc', DESC: 'desc' } as const;
export type CDSSortOrderEnum = Values<typeof CDSSortOrderEnum>;

export const CDSRealLiveStatusEnum = { Finished: 'finished', Ongoing: 'ongoing' } as const;
export type CDSRealLiveStatusEnum = Values<typeof CDSRealLiveStatusEnum>;

/** A JSON-P media document: the address of the audio or video, and its data for analytics. */
export interface JsonPMedia {
  mediaResource?: {
    dflt?: { audioURL?: string; videoURL?: string; mediaFormat?: string };
    captionsHash?: { vtt?: string };
  };
  trackerData?: JsonPTrackerData;
}

export interface JsonPTrackerData {
  trackerClipId?: string;
  trackerClipAirTime?: string;
  trackerClipSubcategory?: string;
  [field: string]: unknown;
}

export interface ContainedMedia {
  mediaType?: CDSContainsMediaTypeEnum;
  /** Audio and video: the JSON-P document; image: an image address template. */
  url?: string;
  /** Milliseconds since 1970. */
  validTo?: number;
  sophoraLastModified?: number;
  /** "00:05:00" */
  mediaDuration?: string;
  playerImageUrl?: string;
  altText?: string;
}

export interface CDSParagraphAttributes {
  linkText?: string;
  webUrl?: string;
  appLinkUrl?: string;
  citationAuthor?: string;
}

export interface CDSParagraph {
  paragraphType?: CDSParagraphTypesEnum;
  /** A list for the two list types; the media id for "media"; the linked uuid for "link". */
  paragraphValue?: string | string[];
  /** The same text with links; `rel` contains the uuid of the linked document. */
  paragraphValueLinks?: string | string[];
  paragraphAttributes?: CDSParagraphAttributes;
}

interface CDSTeaserImage {
  url?: string;
  sophoraLastModified?: number;
}

/** Settings of an include: the texts of the messenger teaser, or the data of a football league. */
export interface CDSParameterAttributes {
  TeaserTitel?: string;
  TeaserUntertitel?: string;
  teaserCtaButtonTitle?: string;
  title?: string;
  competitionId?: string;
  conferenceImageUrl?: string;
  encounterImageUrl?: string;
}

export interface NetcastConference {
  /** Identifies the type of entry; its value has no meaning. */
  conference: unknown;
  streamStart?: string;
  streamEnd?: string;
  matchDay?: string;
  audioStream?: string;
}

export interface NetcastNextDate {
  /** "DD.MM.YYYY" */
  nextDate: string;
}

export interface SoccerTeam {
  id?: string;
  name?: string;
  microname?: string;
}

export interface SoccerEvent {
  matchId: string;
  /** A match without one of its teams can't be shown. */
  home?: SoccerTeam;
  away?: SoccerTeam;
  matchResults?: { matchResult?: { team?: { id?: string }; result?: string }[] };
  audioStream?: string;
  streamStart?: string;
  matchTime?: string;
  realLiveStatus?: CDSRealLiveStatusEnum;
  matchDay?: string;
  venue?: string;
  town?: string;
}

export type NetcastMatch = NetcastConference | NetcastNextDate | SoccerEvent;

export interface FormField {
  name?: string;
  fieldType?: string;
  values?: string[];
  mandatory?: boolean;
}

export interface CDSDocument {
  uuid?: string;
  /** The document's id in another system. */
  externalId?: string;
  mediaType?: CDSMediaTypeEnum;
  /** An audio without it counts as "ondemand". */
  streamType?: CDSStreamTypeEnum;
  service?: CDSServiceEnum;
  title?: string;
  subTitle?: string;
  audioTitle?: string;
  programmeName?: string;
  teaserText?: string[];
  shownotes?: string;
  linkText?: string;
  /** Headline of a story. */
  schlagzeile?: string;
  galleryBody?: CDSParagraph[];
  detail?: { messageBody?: CDSParagraph[] };
  shareLink?: string;
  appLinkUrl?: string;
  /** Address of an overview document. */
  apiUrl?: string;
  teaserImage?: CDSTeaserImage;
  /** By media id; a document's own audio or video is found by its type. */
  containsMedia?: Record<string, ContainedMedia>;
  /** An article keeps its media here. */
  teaser?: {
    title?: string;
    shareLink?: string;
    containsMedia?: Record<string, ContainedMedia>;
  };
  teaserFormat?: { teaserShape?: CDSTeaserChapesEnum };
  programme?: { uuid?: string; title?: string };
  /** If present, the document is an episode; its value has no meaning. */
  series?: unknown;
  labeledFilterUuid?: string;
  labeledFilterTitle?: string;
  labeledFilterDocumentsUuid?: string;
  sophoraSendereiheUuid?: string;
  isSubscribable?: boolean;
  iTunesType?: CDSITunesTypeEnum;
  /** Milliseconds since 1970. */
  broadcastTime?: number;
  lastModified?: number | string;
  /** If present, the service has related documents; the address itself isn't used. */
  relatedContentUrl?: string;
  jsonp?: JsonPMedia;
  videoSizeRatio?: string;
  qrxTeasertextAVUnterdruecken?: boolean;
  parameterAttributes?: CDSParameterAttributes;
  /** Only for football leagues. */
  matches?: NetcastMatch[];
  formTopic?: string;
  formFields?: FormField[];
  /** The documents inside an include, for example the football leagues. */
  data?: CDSDocument[];
}

/** One league of the football include. */
export type NetcastLeague = Pick<CDSDocument, 'uuid' | 'parameterAttributes' | 'matches'>;

interface CDSMoreLink {
  /** Address of the next page. */
  moreUrl?: string;
  /** `start`: position of the next page's first document, counted from 1. */
  variables?: { start?: number };
}

export interface CDSDocumentPage {
  data?: CDSDocument[];
  numFound?: number;
  moreLink?: CDSMoreLink;
  /** Only for searches: the number of results by category. */
  facet?: Record<string, FacetEntry[]>;
  featuredLinks?: unknown;
  spellCheckSuggestions?: unknown;
}

export interface FacetEntry {
  /** The field of the service's index, for use in filters. */
  facetField?: string;
  name?: string;
  count?: number;
}

export interface CDSTeaserSpecs {
  teaserType?: CDSTeaserTypeEnum;
  teaserhighlighting?: CDSTeaserSpecBooleanEnum;
  title?: string;
}

/** One row of an overview document, as the service sends it. */
export interface OverviewEntry {
  id?: string;
  /** "Headline | subheadline" */
  display?: string;
  isHidden?: boolean;
  mehrText?: string;
  moreUrl?: string;
  moreMediaType?: CDSMediaTypeEnum;
  showSeries?: boolean;
  teaserShape?: CDSTeaserChapesEnum;
  prominence?: string | number;
  teaserSpecs?: CDSTeaserSpecs;
  contentUrl?: string;
  apiUrl?: string;
}

export interface OverviewDocument extends Omit<CDSDocument, 'data'> {
  data?: OverviewEntry[];
}

/** A row with the first page of its documents. */
export interface OverviewSection extends Omit<OverviewEntry, 'apiUrl'> {
  documents: CDSDocument[];
  /** The number of documents that the page requested for the row. */
  pageSize?: number;
  moreLink?: string;
  pageParam: number;
  numberOfPages: number;
}

export interface DiscoverPage {
  items: OverviewSection[];
  /** True if rows are missing that may load with another try. */
  isIncomplete: boolean;
  title?: string;
}

export interface CuratedDocumentsPage {
  data: CDSDocument[];
  numberOfPages: number;
  pageParam: number;
  moreLink: string;
}
