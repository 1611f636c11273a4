/*
 * Builds a page that shows one set of documents in every distinct row layout. The list of layouts
 * is worked out once, when the module loads. For a given setting, `collectSamples` takes documents
 * from a finished shelf and adds some that are built on the spot, and `buildSampleRows` passes
 * that one array to `buildRow` for each layout. The rows therefore share the array, and a change
 * to it would show in all of them.
 */
import type { CDSDocument } from '../../../src/api/model';
import { idOf } from '../ids';
import { streamsOf } from '../streams';
import {
  buildGuestStream,
  buildLink,
  buildLiveVideo,
  buildMessengerTeaser,
  buildStreamTeaser,
} from './documents';
import { type Setting } from './setting';
import { oddLinks } from './extras';
import { buildRow, looks, type Row } from './rows';
import type { Shelf } from './shelf';
import { type RowKey, stations } from './stations';

/** The uuid of a page with a row for each layout, and in each row a document of each kind. */
export const SAMPLES = 'alle-karten';

/**
 * Serves both as the key for grouping and as the visible row title. `main` and `programmes` both
 * give "teaserliste, hervorgehoben", so only `main` gets a row; differences in `entry` don't
 * count.
 */
const nameOf = (key: RowKey): string =>
  `${looks[key].type}${looks[key].highlighted ? ', hervorgehoben' : ''}`;

/** One row key for each layout of the discover page. */
const LAYOUTS = (Object.keys(looks) as RowKey[]).filter(
  (key, index, all) => all.findIndex((other) => nameOf(other) === nameOf(key)) === index,
);

/** An article's media belong to its teaser. */
const toArticle = ({ uuid = '', title, teaserText, shareLink, containsMedia }: CDSDocument) => ({
  uuid: idOf(uuid, 'article'),
  mediaType: 'beitrag' as const,
  title: `Zum Nachlesen: ${title}`,
  teaserText,
  shareLink,
  teaser: { title, shareLink, containsMedia },
});

const buildElection = (setting: Setting): CDSDocument => ({
  uuid: idOf(setting.station, 'election'),
  mediaType: 'include',
  service: 'wahltabelle',
  title: 'So hat das Land gewählt',
  parameterAttributes: {
    TeaserTitel: 'So hat das Land gewählt',
    TeaserUntertitel: 'Alle Wahlkreise in einer Tabelle',
    teaserCtaButtonTitle: 'Zur Tabelle mit allen Wahlkreisen',
  },
});

/**
 * `slice(0, 1)` adds nothing when a list is empty, where an index would put `undefined` among the
 * documents.
 */
const collectSamples = (setting: Setting, shelf: Shelf): CDSDocument[] => {
  const { main, second, videos, stories, topics, links, newest } = shelf;
  const messenger = stations[setting.station]?.messenger ?? ['', '', ''];
  // Keeps the first stream for each pair of `streamType` and `isEvent`. The comparison is strict,
  // so a missing `isEvent` differs from `false`.
  const streams = streamsOf(setting.station).filter(
    ({ streamType, isEvent }, index, all) =>
      all.findIndex((one) => one.streamType === streamType && one.isEvent === isEvent) === index,
  );
  return [
    ...main.episodes.slice(0, 1),
    ...main.trailers,
    ...streams.map((stream) => buildStreamTeaser(setting, stream)),
    buildGuestStream(setting),
    ...videos.slice(0, 1),
    buildLiveVideo(setting),
    ...links,
    ...oddLinks.map(({ entry, picture, appLinkUrl }) =>
      buildLink(setting, entry, picture, appLinkUrl),
    ),
    buildElection(setting),
    buildMessengerTeaser(setting, messenger),
    ...stories.slice(0, 1),
    main.document,
    second.document,
    ...topics.slice(0, 1),
    ...newest.slice(0, 1).map(toArticle),
  ];
};

export const buildSampleRows = (setting: Setting, shelf: Shelf): Row[] => {
  const samples = collectSamples(setting, shelf);
  // Without `isHidden: false` the rows for `quick` and `messenger` would stay hidden, because
  // their looks say so.
  return LAYOUTS.map((key) =>
    buildRow(setting, SAMPLES, key, nameOf(key), samples, { isHidden: false }),
  );
};
