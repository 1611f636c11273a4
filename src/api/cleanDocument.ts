import { isRecord } from '@radio/toolkit';
import type { CDSDocument, CDSDocumentPage } from './model';

/** What a field must hold: "texts" is one or several, in brackets stands the kind of a list. */
export type Kind =
  'text' | 'texts' | 'number' | 'record' | readonly [Kind] | { readonly [field: string]: Kind };

/** Entries of a record whose keys are ids. */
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

/** The entries of a football league: conferences, single matches and dates to come. */
const match = {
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

/** Documents, and the rows of overview documents, whose fields have other names. */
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

/** The service writes null for what a document lacks; here that is the same as leaving it out. */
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

/** Nothing for a value of another kind. A single value stands for a list of one. */
export const clean = (value: unknown, kind: Kind | undefined): unknown => {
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

/** Documents come from many hands: one odd field costs that field, never the whole document. */
export const cleanDocument = (value: unknown): CDSDocument | undefined =>
  clean(value, document) as CDSDocument | undefined;

/** Some lists come bare, without the record around them. */
export const cleanPage = (value: unknown): CDSDocumentPage | undefined => {
  const page = Array.isArray(value) ? { data: value as unknown } : value;
  return clean(page, {
    data: [document],
    numFound: 'number',
    moreLink: { moreUrl: 'text', variables: { start: 'number' } },
    facet: { [ANY]: [{ facetField: 'text', name: 'text', count: 'number' }] },
  }) as CDSDocumentPage | undefined;
};
