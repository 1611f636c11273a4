/*
 * Answers requests for documents from catalogues held in memory, one for a station and base
 * address, which are thrown away when the minute changes. A handler finds its documents, often
 * through `firstOf` so that an id of another station works too, then narrows the list, cuts a page
 * out with `pageOf` and hands the result to `reply`. Narrowing must come before paging, because
 * `numFound` and the link to the next page are counted from the list that `pageOf` receives. An
 * unknown document travels as `undefined` until `reply` turns it into a 404.
 */
import type { CDSDocument, CDSDocumentPage } from '../../src/api/model';
import { stationPages } from '../../src/config/profiles/shared/stationPages';
import { refuse } from '../answers';
import { withChanges } from '../changes';
import { now } from '../clock';
import { buildCatalogue, type Catalogue } from '../data/content/catalogue';
import { EXTERNAL } from '../data/content/setting';
import { matchesFilter, search, sophoraIdOf } from '../data/content/search';
import { allProgrammes } from '../data/content/shelf';
import { stations } from '../data/content/stations';
import type { Route, ServiceReply, ServiceRequest } from '../http';

const SERVICE = '/ContentDeliveryServicev2';
const MINUTE = 60_000;

let minute = 0;
let catalogues = new Map<string, Catalogue>();

/** Dates in the documents depend on the clock, so the catalogue is rebuilt once a minute. */
const catalogueOf = (station: string, baseUrl: string): Catalogue => {
  const current = Math.floor(now() / MINUTE);
  // Any difference counts, so a clock that is set back also leads to new catalogues. Requests at
  // 12:00:03 and 12:00:59 share one, built for 12:00:00.
  if (current !== minute) {
    minute = current;
    catalogues = new Map();
  }
  // The base address goes into the build, so clients that reach the server by different addresses
  // must not share a catalogue.
  const key = `${station} ${baseUrl}`;
  const catalogue =
    catalogues.get(key) ?? buildCatalogue({ station, baseUrl, now: current * MINUTE });
  catalogues.set(key, catalogue);
  return catalogue;
};

/**
 * An `app` that is not a known station falls back to the station of the request. `hasOwn` keeps
 * inherited names such as `constructor` from passing as stations.
 */
const askingStation = ({ query, station }: ServiceRequest): string => {
  const named = query.get('app') ?? '';
  return Object.hasOwn(stations, named) ? named : station;
};

const ownCatalogue = (request: ServiceRequest): Catalogue =>
  catalogueOf(askingStation(request), request.baseUrl);

/** Searches the asking station's catalogue first, and then the others, because ids may be theirs. */
const firstOf = <T>(
  request: ServiceRequest,
  find: (catalogue: Catalogue) => T | undefined,
): T | undefined => {
  // The set keeps the asking station in first place and drops its second occurrence. Further
  // catalogues are built only as far as the search has to go.
  for (const station of new Set([askingStation(request), ...Object.keys(stations)])) {
    const found = find(catalogueOf(station, request.baseUrl));
    // Only `undefined` means not found; an empty list ends the search.
    if (found !== undefined) return found;
  }
  return undefined;
};

const reply = (body: unknown): ServiceReply =>
  body === undefined ? refuse(404, 'Unknown document') : { body: withChanges(body) };

/** Positions start at 1; the last page has no link to a next one. */
const pageOf = (
  { params, path, query, baseUrl }: ServiceRequest,
  documents: readonly CDSDocument[],
): CDSDocumentPage => {
  // Zero, a negative number or text gives position 1.
  const start = Math.max(1, Number(params.start) || 1);
  const count = Math.max(0, Number(params.num) || 0);
  const next = start + count;
  // The query is kept and only the two numbers change. With 25 documents, `/1/10` links to
  // `/11/10` and that to `/21/10`, where the next start, 31, lies behind the end and the link is
  // left out. A count of 0 gets no link either, because it would lead to the same page again.
  const nextPath = path.replace(/\/\d+\/\d+$/, `/${next}/${count}`);
  return {
    data: documents.slice(start - 1, next - 1),
    numFound: documents.length,
    ...(count > 0 && next <= documents.length
      ? { moreLink: { moreUrl: `${baseUrl}${nextPath}?${query}`, variables: { start: next } } }
      : {}),
  };
};

const filtered = ({ query }: ServiceRequest, documents: readonly CDSDocument[]): CDSDocument[] => {
  const chosen = documents.filter((document) =>
    matchesFilter(document, query.get('filterQueries')),
  );
  // No dates are compared: ascending is the catalogue's order turned round. `reverse` works in
  // place, which is harmless here because `filter` has made a new array.
  return query.get('sortOrder') === 'asc' ? chosen.reverse() : chosen;
};

/** The stations by the documents that their configurations name as their discover page. */
const discoverPages = new Map(
  Object.entries(stationPages).map(([station, { discover }]) => [discover, station]),
);

const documentByUuid = (request: ServiceRequest): unknown => {
  const id = request.params.id ?? '';
  // A discover page belongs to one station, whichever station asks, so it is looked up before the
  // general search.
  const station = discoverPages.get(id);
  if (station) return catalogueOf(station, request.baseUrl).discover;
  return firstOf(request, ({ overviews, find }) => overviews.get(id) ?? find(id));
};

const documentBySophoraId = (request: ServiceRequest, id: string): unknown => {
  // `app-suche-qrx4-100` gives the search page of `qrx4`. If the station is unknown, the id is
  // tried as an ordinary one.
  const station = /^app-suche-(\w+)-100$/.exec(id)?.[1];
  if (station && stations[station]) return catalogueOf(station, request.baseUrl).search;
  return firstOf(
    request,
    ({ pages, documents }) =>
      pages.get(id) ?? [...documents.values()].find((document) => sophoraIdOf(document) === id),
  );
};

/** Finds a programme by its own id or by the id of its series. */
const episodesOf = (request: ServiceRequest, id: string): CDSDocument[] | undefined =>
  firstOf(request, ({ shelf }) => {
    const show = allProgrammes(shelf).find(
      ({ document }) => document.uuid === id || document.sophoraSendereiheUuid === id,
    );
    // Trailers come last, so lists without a filter end with them. Without a show the result is
    // `undefined`, and `firstOf` tries the next station.
    return show && [...show.episodes, ...show.trailers];
  });

/**
 * The document may be another station's, but the suggestions come from the asking station. An
 * unknown id gives an empty list and no 404.
 */
const relatedTo = (request: ServiceRequest, id: string): CDSDocument[] => {
  const document = firstOf(request, ({ find }) => find(id));
  if (!document) return [];
  const { newest, videos } = ownCatalogue(request).shelf;
  // Two documents without a programme name count as the same programme, so neither is suggested
  // for the other.
  const isRelated = (other: CDSDocument): boolean =>
    other.uuid !== id && other.programmeName !== document.programmeName;
  return (document.mediaType === 'video' ? videos : newest).filter(isRelated).slice(0, 14);
};

const get = (path: string, handle: Route['handle']): Route => ({
  method: 'GET',
  path: `${SERVICE}/${path}`,
  handle,
});

/**
 * Serves sections and rubrics alike. An unknown row stays `undefined` and becomes a 404, while a
 * row without documents is an empty page.
 */
const section: Route['handle'] = (request) => {
  const row = firstOf(request, ({ rows }) => rows.get(request.params.id ?? ''));
  return reply(row && pageOf(request, row.documents));
};

export const routes: Route[] = [
  get('getDiscover/:station', ({ params: { station = '' }, baseUrl }) =>
    reply(stations[station] && catalogueOf(station, baseUrl).discover),
  ),
  get('getDocumentsBySection/:id/:start/:num', section),
  get('getDocumentsByRubric/:id/:start/:num', section),
  get('getDocumentByUuid/:id', (request) => reply(documentByUuid(request))),
  get('getDocumentByExternalId/:id', (request) => {
    const id = request.params.id ?? '';
    // An external id is the uuid behind a fixed prefix.
    const uuid = id.startsWith(EXTERNAL) ? id.slice(EXTERNAL.length) : '';
    return reply(firstOf(request, ({ find }) => find(uuid)));
  }),
  get('getDocumentBySophoraId/:id', (request) =>
    reply(documentBySophoraId(request, request.params.id ?? '')),
  ),
  get('getDocumentsBySophoraIds/:start/:num', (request) => {
    // The parameter may be repeated; without it the type does not matter.
    const types = request.query.getAll('documentType');
    const documents = request.query
      .getAll('sophoraId')
      .map((id) => documentBySophoraId(request, id) as CDSDocument | undefined)
      .filter((document): document is CDSDocument => document !== undefined)
      .filter(({ mediaType = '' }) => types.length === 0 || types.includes(mediaType));
    return reply(pageOf(request, documents));
  }),
  get('getDocumentsByUuids/:start/:num', (request) => {
    // Keeps the order of asking. Unknown ids drop out without failing the request, and an id asked
    // twice comes twice.
    const documents = request.query
      .getAll('id')
      .map((id) => firstOf(request, ({ find }) => find(id)))
      .filter((document): document is CDSDocument => document !== undefined);
    return reply(pageOf(request, documents));
  }),
  get('getDocumentsBySendereihe/:id/:start/:num', (request) => {
    const episodes = episodesOf(request, request.params.id ?? '') ?? [];
    return reply(pageOf(request, filtered(request, episodes)));
  }),
  // A query without a matching programme asks for the recommended videos.
  get('getDocumentsByQuery/:start/:num', (request) => {
    const { videos, moreVideos } = ownCatalogue(request).shelf;
    const documents = episodesOf(request, request.query.get('query') ?? '') ?? [
      ...videos,
      ...moreVideos,
    ];
    return reply(pageOf(request, filtered(request, documents)));
  }),
  get('getRelatedDocumentsById/:id/:start/:num', (request) =>
    reply(pageOf(request, relatedTo(request, request.params.id ?? ''))),
  ),
  get('getCollections/:station', ({ params: { station = '' }, baseUrl }) =>
    reply(
      stations[station] &&
        allProgrammes(catalogueOf(station, baseUrl).shelf).map(({ document }) => document),
    ),
  ),
  get('searchDocuments/:start/:num', (request) => {
    // Only the hits are cut into pages; the facet goes out whole with each page.
    const { hits, facet } = search(
      ownCatalogue(request),
      request.query.get('q') ?? '',
      request.query.get('filterQueries'),
    );
    return reply({
      ...pageOf(request, hits),
      facet,
      featuredLinks: [],
      spellCheckSuggestions: [],
    });
  }),
];
