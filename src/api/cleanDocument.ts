import { isRecord } from '@radio/toolkit';
import type { CDSDocument, CDSDocumentPage } from './model';

/**
 * The type of a field: "texts" is one text or several; a "mark" counts with any value, even null;
 * `[kind]` is a list.
 */
export type Kind =
  | 'text'
  | 'texts'
  | 'number'
  | 'record'
  | 'mark'
  | readonly [Kind]
  | { readonly [field: string]: Kind };

/** The type of all entries in a record whose keys are ids. */
const ANY = '*';

const picture = { url: 'text', sophoraLastModified: 'number' } as const;

const media = {
  [ANY]: {
    ...picture,
    mediaType: 'text',
    mediaDuration: 'text',
    playerImageUrl: 'text',
    validTo: 'number',
  },
} as const;

const paragraph = {
  paragraphType: 'text',
  paragraphValue: 'texts',
  paragraphValueLinks: 'texts',
  paragraphAttributes: {
    linkText: 'text',
    webUrl: 'text',
    appLinkUrl: 'text',
    citationAuthor: 'text',
  },
} as const;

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

/** The fields of documents and of the rows in overview documents. */
const document: Record<string, Kind> = {
  uuid: 'text',
  externalId: 'text',
  mediaType: 'text',
  streamType: 'text',
  service: 'text',
  title: 'text',
  subTitle: 'text',
  audioTitle: 'text',
  programmeName: 'text',
  teaserText: ['text'],
  shownotes: 'text',
  linkText: 'text',
  schlagzeile: 'text',
  galleryBody: [paragraph],
  detail: { messageBody: [paragraph] },
  shareLink: 'text',
  appLinkUrl: 'text',
  teaserImage: picture,
  containsMedia: media,
  teaser: { title: 'text', shareLink: 'text', containsMedia: media },
  teaserFormat: { teaserShape: 'text' },
  programme: { uuid: 'text', title: 'text' },
  labeledFilterUuid: 'text',
  labeledFilterTitle: 'text',
  labeledFilterDocumentsUuid: 'text',
  sophoraSendereiheUuid: 'text',
  broadcastTime: 'number',
  jsonp: 'record',
  parameterAttributes: {
    TeaserTitel: 'text',
    TeaserUntertitel: 'text',
    teaserCtaButtonTitle: 'text',
    title: 'text',
    competitionId: 'text',
    conferenceImageUrl: 'text',
    encounterImageUrl: 'text',
  },
  matches: [match],
  formTopic: 'text',
  formFields: [{ name: 'text', fieldType: 'text', values: ['text'] }],
  id: 'text',
  display: 'text',
  mehrText: 'text',
  moreUrl: 'text',
  moreMediaType: 'text',
  teaserShape: 'text',
  teaserSpecs: { teaserType: 'text', teaserhighlighting: 'text', title: 'text' },
  contentUrl: 'text',
  apiUrl: 'text',
};
document.data = [document];

/** Removes null values, which the service sends for missing fields. */
const withoutNulls = (value: unknown): unknown => {
  if (Array.isArray(value)) return value.filter((entry) => entry !== null).map(withoutNulls);
  return isRecord(value) ? cleanRecord(value, {}) : value;
};

const cleanText = (value: unknown): string | undefined =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : undefined;

const cleanNumber = (value: unknown): number | undefined => {
  const number = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
};

const isListKind = (kind: Kind): kind is readonly [Kind] => Array.isArray(kind);

/** Returns `undefined` for a value of the wrong kind. A single value becomes a list if needed. */
export const clean = (value: unknown, kind: Kind | undefined): unknown => {
  if (kind === 'mark') return true;
  if (value === null || value === undefined) return undefined;
  if (kind === undefined) return withoutNulls(value);
  if (kind === 'text') return cleanText(value);
  if (kind === 'number') return cleanNumber(value);
  if (kind === 'texts') return clean(value, Array.isArray(value) ? ['text'] : 'text');
  if (isListKind(kind)) {
    const entries: unknown[] = Array.isArray(value) ? value : [value];
    return entries.map((entry) => clean(entry, kind[0])).filter((entry) => entry !== undefined);
  }
  return isRecord(value) ? cleanRecord(value, kind === 'record' ? {} : kind) : undefined;
};

function cleanRecord(
  record: Record<string, unknown>,
  kinds: Readonly<Record<string, Kind>>,
): Record<string, unknown> {
  const kindOf = (name: string) => (Object.hasOwn(kinds, name) ? kinds[name] : kinds[ANY]);
  return Object.fromEntries(
    Object.entries(record)
      .map(([name, value]) => [name, clean(value, kindOf(name))] as const)
      .filter(([, value]) => value !== undefined),
  );
}

/** Removes only the invalid fields, so that the rest of the document can still be shown. */
export const cleanDocument = (value: unknown): CDSDocument | undefined =>
  clean(value, document) as CDSDocument | undefined;

/** Also accepts a plain array, because some lists come without the record around them. */
export const cleanPage = (value: unknown): CDSDocumentPage | undefined => {
  const page = Array.isArray(value) ? { data: value as unknown } : value;
  return clean(page, {
    data: [document],
    numFound: 'number',
    moreLink: { moreUrl: 'text', variables: { start: 'number' } },
    facet: { [ANY]: [{ facetField: 'text', name: 'text', count: 'number' }] },
  }) as CDSDocumentPage | undefined;
};
