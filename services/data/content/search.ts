import type { CDSDocument } from '../../../src/api/model';
import type { Catalogue } from './catalogue';

interface FacetEntry {
  facetField: string;
  name: string;
  count: number;
}

const TYPES = ['audio', 'video', 'labeledFilter', 'link'];

/** Search results have a single type for both kinds of programme. */
const withOneKind = (document: CDSDocument): CDSDocument =>
  document.mediaType === 'sendereihenDoc' ? { ...document, mediaType: 'labeledFilter' } : document;

/** Maps the search index's fields, which filters use, to the document's fields. */
const FIELDS: Readonly<Record<string, (document: CDSDocument) => unknown>> = {
  documentType_s: ({ mediaType }) => mediaType,
  iTunesObjektTyp_s: ({ iTunesType }) => iTunesType,
  qrxPodcast_b: ({ iTunesType }) => iTunesType !== undefined && iTunesType !== 'TRAILER',
};

/** `documentType_s:"audio"`, `qrxPodcast_b:true`, `iTunesObjektTyp_s:(EPISODE OR BONUS_MATERIAL)` */
export const matchesFilter = (document: CDSDocument, filter: string | null): boolean =>
  (filter ?? '')
    .split(/[,&]/)
    .filter(Boolean)
    .every((condition) => {
      const colon = condition.indexOf(':');
      const values = condition.slice(colon + 1).split(' OR ');
      const value = FIELDS[condition.slice(0, colon)]?.(document);
      return values.some((wanted) => wanted.replace(/["()]/g, '').trim() === String(value));
    });

/** Some rows have copies of episodes, for example expired ones; they must not be found as well. */
const isCopy = ({ externalId, title, uuid }: CDSDocument, all: readonly CDSDocument[]): boolean =>
  externalId !== undefined &&
  all.find((other) => other.externalId === externalId && other.title === title)?.uuid !== uuid;

const plain = (text: string): string =>
  text
    .toLowerCase()
    .replaceAll('ß', 'ss')
    .normalize('NFD')
    .replace(/\p{Mark}/gu, '');

const rank = (
  { title = '', programmeName = '', teaserText = [] }: CDSDocument,
  words: string[],
) => {
  const places = [title, programmeName, teaserText.join(' ')].map(plain);
  const found = words.map((word) => places.findIndex((place) => place.includes(word)));
  return found.includes(-1) ? -1 : found.reduce((sum, place) => sum + place, 0);
};

/** The last part of the address, without its file extension. */
export const sophoraIdOf = ({ shareLink }: CDSDocument): string | undefined =>
  shareLink?.split('/').at(-1)?.split('.')[0];

export const search = (
  { documents }: Catalogue,
  query: string,
  filter: string | null,
): { hits: CDSDocument[]; facet: Record<string, FacetEntry[]> } => {
  const words = plain(query).split(/\s+/).filter(Boolean);
  const all = [...documents.values()];
  const found = all
    // The catalogue also lists a programme under the id of its series; it must appear only once.
    .filter(({ uuid, sophoraSendereiheUuid }) => uuid !== sophoraSendereiheUuid)
    .map(withOneKind)
    .filter(({ mediaType = '' }) => TYPES.includes(mediaType))
    .map((document) => ({ document, place: words.length > 0 ? rank(document, words) : -1 }))
    .filter(({ document, place }) => place >= 0 && matchesFilter(document, filter))
    .filter(({ document }) => !isCopy(document, all))
    .sort((a, b) => a.place - b.place);
  const hits = found.map(({ document }) => document);
  const counts = TYPES.map((name) => ({
    facetField: 'documentType_s',
    name,
    count: hits.filter(({ mediaType }) => mediaType === name).length,
  }));
  return { hits, facet: { documentType_s: counts.filter(({ count }) => count > 0) } };
};
