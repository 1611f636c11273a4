/*
 * Arranges the documents of a finished shelf into the rows of three kinds of page: discover, topic
 * and search. Each builder picks and orders documents, adds a "more" target where a row has one,
 * and passes the result to buildRow with a page name that tells the pages apart. The discover page
 * follows the station's table, while the other two have a fixed set of rows.
 */
import type { CDSDocument, OverviewEntry } from '../../../src/api/model';
import { audioMeta } from '../../media/url';
import { idOf } from '../ids';
import { streamsOf } from '../streams';
import { buildArchive, buildFinds } from './awkward';
import {
  buildGuestStream,
  buildLiveVideo,
  buildMessengerTeaser,
  buildStreamTeaser,
  overviewAddress,
} from './documents';
import { type Setting } from './setting';
import { topics as topicTables } from './extras';
import { buildLeagues } from './football';
import { buildRow, type Row } from './rows';
import { allProgrammes, from, type Programme, type Shelf } from './shelf';
import type { RowKey, StationTable } from './stations';

type More = Pick<OverviewEntry, 'mehrText' | 'moreUrl' | 'moreMediaType'>;

const toProgramme = (setting: Setting, { document }: Programme): More => ({
  mehrText: 'Alle Folgen',
  moreUrl: overviewAddress(setting, document.uuid ?? ''),
  // Rows use the same type for both kinds of programme.
  moreMediaType: 'labeledFilter',
});

/**
 * A position without a topic gives a moreUrl of undefined instead of throwing.
 */
const toTopic = ({ topics }: Shelf, index: number): More => ({
  mehrText: 'Mehr',
  moreUrl: topics[index]?.apiUrl,
  moreMediaType: 'uebersicht',
});

/** Adds other content after every second audio, as editors do. */
const mix = (audios: CDSDocument[], others: (CDSDocument | undefined)[]): CDSDocument[] =>
  audios.flatMap((audio, index) => {
    // Odd positions take the next other item: index 1 takes others[0], index 3 takes others[1]. In
    // the latest row, 16 audios meet four others, which follow the 2nd, 4th, 6th and 8th audio;
    // the remaining eight audios stand alone.
    const other = index % 2 === 1 ? others[(index - 1) / 2] : undefined;
    return other ? [audio, other] : [audio];
  });

export const buildDiscoverRows = (setting: Setting, table: StationTable, shelf: Shelf): Row[] => {
  const { main, second, short, newest, longest, topics, links } = shelf;
  const { station, baseUrl } = setting;
  const withoutAddress = audioMeta(baseUrl, {
    id: idOf(station, 'silent'),
    seconds: 240,
    playable: false,
  });
  // Functions rather than finished lists, so that only the rows a station names are built. The
  // Record type demands an entry for every RowKey, so a new key fails to compile until it has
  // content here.
  const content: Record<RowKey, () => [CDSDocument[], More?]> = {
    streams: () => [
      [
        ...streamsOf(station).map((stream) => buildStreamTeaser(setting, stream)),
        buildGuestStream(setting),
      ],
    ],
    quick: () => [[...topics.slice(0, 3), main.document, ...links.slice(0, 1), ...topics.slice(3)]],
    top: () => [main.episodes.slice(0, 1)],
    stage: () => [
      mix(longest.slice(1, 5), [shelf.videos[3], links[4], second.document, topics[4]]),
      toTopic(shelf, 5),
    ],
    latest: () => [
      mix(newest.slice(0, 16), [shelf.videos[0], links[1], shelf.stories[0], main.document]),
      toTopic(shelf, 1),
    ],
    // Starts at the second episode because the top row shows the first.
    main: () => [main.episodes.slice(1), toProgramme(setting, main)],
    programmes: () => [allProgrammes(shelf).map(({ document }) => document)],
    short: () => [
      mix(short.episodes.slice(0, 8), [shelf.videos[1], shelf.lighthouses.document]),
      toProgramme(setting, short),
    ],
    topics: () => [topics],
    videos: () => [[...shelf.videos, buildLiveVideo(setting)], toTopic(shelf, 2)],
    stories: () => [shelf.stories],
    second: () => [second.episodes, toProgramme(setting, second)],
    archive: () => [buildArchive(setting, newest.slice(20))],
    finds: () => [buildFinds(setting, newest.slice(28), withoutAddress)],
    links: () => [links],
    messenger: () => [[buildMessengerTeaser(setting, table.messenger)]],
    football: () => [buildLeagues(setting)],
    weather: () => [links.slice(0, 1)],
    traffic: () => [links.slice(0, 1)],
  };
  // The station's table decides order and heading. Spreading the pair passes the "more" target as
  // the last argument, or leaves it out.
  return table.rows.map(([key, display]) =>
    buildRow(setting, 'discover', key, display, ...content[key]()),
  );
};

/** Each topic page shows the two programmes that match best. */
export const buildTopicRows = (setting: Setting, shelf: Shelf, index: number): Row[] => {
  const { programmes, main, second, videos, topics } = shelf;
  // Keeps the order of the topic's own list, which decides what leads the page. Names this station
  // has no programme for drop out, and a topic without a table gives an empty list.
  const fitting = (topicTables[index]?.programmes ?? [])
    .map((name) => programmes.find(({ key }) => key === name))
    .filter((programme): programme is Programme => programme !== undefined);
  const show = fitting[0] ?? main;
  // Keeps the two programmes different when fewer than two fit. With no match the page shows main
  // and second; if second is the only match, main joins it.
  const other = fitting[1] ?? (show === second ? main : second);
  const topic = topics[index];
  const row = (key: RowKey, display: string, documents: CDSDocument[], more?: More): Row =>
    buildRow(setting, `topic-${index}`, key, display, documents, more);
  // The tip moves with the topic: topic 0 shows the first episode, topic 3 the fourth. A programme
  // with too few episodes gives an empty row, not an error.
  return [
    row('top', 'Unser Tipp', show.episodes.slice(index, index + 1)),
    row('main', show.document.title ?? '', show.episodes, toProgramme(setting, show)),
    row('latest', other.document.title ?? '', other.episodes, toProgramme(setting, other)),
    row('videos', 'Dazu passt', from(videos, index, 4)),
    row(
      'topics',
      'Weiter stöbern',
      topics.filter((item) => item !== topic),
    ),
  ];
};

export const buildSearchRows = (setting: Setting, shelf: Shelf): Row[] => [
  buildRow(setting, 'search', 'quick', 'Stöbern nach Themen', shelf.topics),
  buildRow(
    setting,
    'search',
    'programmes',
    'Beliebte Sendungen',
    allProgrammes(shelf).map(({ document }) => document),
  ),
  buildRow(setting, 'search', 'latest', 'Oft gesucht', shelf.newest.slice(6, 16)),
];
