import { ANY, clean, type Kind } from '@radio/toolkit';
import type { CDSDocument, CDSDocumentPage } from './model';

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
