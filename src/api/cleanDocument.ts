/*
 * Describes which kind of value each field of a document must have, and lets the toolkit's clean
 * apply that description to answers of the service. Smaller descriptions for pictures, media,
 * paragraphs and matches are shared by the fields that contain them. The type at the end of the
 * table makes the compiler demand an entry for each new field of the two models, unless it is
 * listed in AnyValue.
 */
import { ANY, clean, type Kind } from '@radio/toolkit';
import type { CDSDocument, CDSDocumentPage, OverviewEntry } from './model';

/**
 * Also spread into each medium below, so a field added here is checked in both places.
 */
const picture = { url: 'text', sophoraLastModified: 'number' } as const;

/**
 * Media are stored under names that differ from document to document, so ANY applies one
 * description to each of them. A broken medium goes alone: of { a: null, c: { url: 'u' } } only c
 * remains.
 */
const media = {
  [ANY]: {
    ...picture,
    mediaType: 'text',
    mediaDuration: 'text',
    playerImageUrl: 'text',
    validTo: 'number',
  },
} as const;

/**
 * Text that is shown as it is has the kind "line", which turns &amp; into &; "text" leaves such
 * entities alone, because markup may follow.
 */
const paragraph = {
  paragraphType: 'text',
  paragraphValue: 'texts',
  paragraphValueLinks: 'texts',
  paragraphAttributes: {
    linkText: 'line',
    webUrl: 'text',
    appLinkUrl: 'text',
    citationAuthor: 'line',
  },
} as const;

/**
 * Used for both sides of a match, home and away.
 */
const team = { id: 'text', name: 'text', microname: 'text' } as const;

/** The entries of a football league: conferences, single matches and future dates. */
const match = {
  conference: 'mark',
  nextDate: 'text',
  matchId: 'text',
  home: team,
  away: team,
  matchResults: { matchResult: [{ team: { id: 'text' }, result: 'text' }] },
  audioStream: 'text',
  streamStart: 'text',
  streamEnd: 'text',
  matchTime: 'text',
  realLiveStatus: 'text',
  matchDay: 'text',
  venue: 'text',
  town: 'text',
} as const;

/** Fields that are only compared, never shown, so that any value will do. */
type AnyValue =
  | 'series'
  | 'isSubscribable'
  | 'iTunesType'
  | 'lastModified'
  | 'relatedContentUrl'
  | 'videoSizeRatio'
  | 'qrxTeasertextAVUnterdruecken'
  | 'isHidden'
  | 'showSeries'
  | 'prominence';

/** The fields of documents and of the rows in overview documents. */
const document: Record<string, Kind> = {
  uuid: 'text',
  externalId: 'text',
  mediaType: 'text',
  streamType: 'text',
  service: 'text',
  title: 'line',
  subTitle: 'line',
  audioTitle: 'line',
  programmeName: 'line',
  teaserText: ['text'],
  shownotes: 'text',
  linkText: 'line',
  schlagzeile: 'line',
  galleryBody: [paragraph],
  detail: { messageBody: [paragraph] },
  shareLink: 'text',
  appLinkUrl: 'text',
  teaserImage: picture,
  containsMedia: media,
  teaser: { title: 'line', shareLink: 'text', containsMedia: media },
  teaserFormat: { teaserShape: 'text' },
  programme: { uuid: 'text', title: 'line' },
  labeledFilterUuid: 'text',
  labeledFilterTitle: 'line',
  labeledFilterDocumentsUuid: 'text',
  sophoraSendereiheUuid: 'text',
  broadcastTime: 'number',
  jsonp: 'record',
  parameterAttributes: {
    TeaserTitel: 'line',
    TeaserUntertitel: 'line',
    teaserCtaButtonTitle: 'line',
    title: 'line',
    competitionId: 'text',
    conferenceImageUrl: 'text',
    encounterImageUrl: 'text',
  },
  matches: [match],
  formTopic: 'line',
  formFields: [{ name: 'text', fieldType: 'text', values: ['line'] }],
  id: 'text',
  display: 'line',
  mehrText: 'line',
  moreUrl: 'text',
  moreMediaType: 'text',
  teaserShape: 'text',
  teaserSpecs: { teaserType: 'text', teaserhighlighting: 'text', title: 'line' },
  contentUrl: 'text',
  apiUrl: 'text',
} satisfies Record<Exclude<keyof CDSDocument | keyof OverviewEntry, AnyValue | 'data'>, Kind>;
// Documents can hold documents, and rows of an overview do too. The table can't name itself while
// it is being created, so this entry is added afterwards, and the type above leaves out "data".
document.data = [document];

/** Removes only the invalid fields, so that the rest of the document can still be shown. */
export const cleanDocument = (value: unknown): CDSDocument | undefined =>
  clean(value, document) as CDSDocument | undefined;

/** Also accepts a plain array, because some lists come without the record around them. */
export const cleanPage = (value: unknown): CDSDocumentPage | undefined => {
  // Wrapping a bare array lets one description serve both forms. Other values go on unchanged, and
  // clean returns undefined for null or a text.
  const page = Array.isArray(value) ? { data: value as unknown } : value;
  return clean(page, {
    data: [document],
    numFound: 'number',
    moreLink: { moreUrl: 'text', variables: { start: 'number' } },
    facet: { [ANY]: [{ facetField: 'text', name: 'text', count: 'number' }] },
  }) as CDSDocumentPage | undefined;
};
