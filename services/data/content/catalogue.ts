/*
 * Builds the whole content of one station from a single setting and arranges it for lookup. The
 * shelf comes first, because the rows for discover, search, topics and samples are all made from
 * it. The rows then go two ways: into overview documents, and into maps by id together with the
 * documents they show. Nothing is changed after that, so a different setting needs a new
 * catalogue.
 */
import type { CDSDocument, OverviewDocument } from '../../../src/api/model';
import { idOf } from '../ids';
import { type Setting } from './setting';
import { buildPages } from './pages';
import { buildDiscoverRows, buildSearchRows, buildTopicRows } from './pagesOfRows';
import { buildOverview, type Row } from './rows';
import { buildSampleRows, SAMPLES } from './samples';
import { allProgrammes, buildShelf, type Shelf } from './shelf';
import { stations } from './stations';

export interface Catalogue {
  shelf: Shelf;
  discover: OverviewDocument;
  search: OverviewDocument;
  overviews: Map<string, OverviewDocument>;
  rows: Map<string, Row>;
  documents: Map<string, CDSDocument>;
  find: (uuid: string) => CDSDocument | undefined;
  /** By editorial id. */
  pages: Map<string, CDSDocument>;
}

const indexDocuments = (shelf: Shelf, rows: readonly Row[]): Map<string, CDSDocument> => {
  const documents = new Map<string, CDSDocument>();
  const keep = (document: CDSDocument): void => {
    // The first document with a uuid wins, so the order of the loops below is a ranking: shelf
    // entries come before whatever the rows hold under the same id. Documents without a uuid are
    // skipped.
    if (document.uuid && !documents.has(document.uuid)) documents.set(document.uuid, document);
  };
  for (const { document } of allProgrammes(shelf)) {
    keep(document);
    // The same programme can also be asked for by its series id, so a copy with that id and the
    // matching media type is kept too.
    keep({ ...document, uuid: document.sophoraSendereiheUuid, mediaType: 'sendereihenDoc' });
  }
  for (const { episodes, trailers } of [...shelf.programmes, shelf.lighthouses]) {
    for (const episode of [...episodes, ...trailers]) keep(episode);
  }
  for (const video of [...shelf.moreVideos, ...shelf.clips]) keep(video);
  for (const row of rows) for (const document of row.documents) keep(document);
  return documents;
};

export const buildCatalogue = (setting: Setting): Catalogue => {
  const { station } = setting;
  const table = stations[station];
  if (!table) throw new Error(`No content for the station ${station}`);
  const shelf = buildShelf(setting);
  const discoverRows = buildDiscoverRows(setting, table, shelf);
  const searchRows = buildSearchRows(setting, shelf);
  // Keeps one list of rows per topic, in the order of the topics, because the overviews below find
  // their rows by the same index.
  const topicRows = shelf.topics.map((_topic, index) => buildTopicRows(setting, shelf, index));
  const sampleRows = buildSampleRows(setting, shelf);
  const rows = [...discoverRows, ...searchRows, ...topicRows.flat(), ...sampleRows];
  const documents = indexDocuments(shelf, rows);
  return {
    shelf,
    discover: buildOverview(idOf(station, 'discover'), 'Entdecken', discoverRows),
    search: buildOverview(idOf(station, 'search'), 'Suche', searchRows),
    overviews: new Map([
      ...shelf.topics.map(({ uuid = '', title = '' }, index): [string, OverviewDocument] => [
        uuid,
        buildOverview(uuid, title, topicRows[index] ?? []),
      ]),
      [SAMPLES, buildOverview(SAMPLES, 'Alle Karten', sampleRows)],
    ]),
    rows: new Map(rows.map((row) => [row.id, row])),
    documents,
    // The calendar is asked last, for documents that are not in the index.
    find: (uuid) => documents.get(uuid) ?? shelf.calendar.find(uuid),
    pages: buildPages(station),
  };
};
