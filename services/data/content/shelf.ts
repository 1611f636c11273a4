import type { CDSDocument } from '../../../src/api/model';
import { buildLink, buildTopic, buildVideo } from './documents';
import { buildEpisode, buildProgramme } from './episodes';
import { DAY, FIVE_DAYS, type Setting } from './setting';
import { type Calendar, buildCalendar } from './calendar';
import { clipTables } from './clips';
import { links, topics, videos } from './extras';
import { lighthouses, lighthouseVideos } from './lighthouses';
import { programmes, type ProgrammeTable } from './programmes';
import { stations } from './stations';
import { buildStory } from './stories';
import { stories } from './storyTexts';

export interface Programme {
  key: string;
  document: CDSDocument;
  /** Newest first. */
  episodes: CDSDocument[];
  trailers: CDSDocument[];
}

/** All content of a station, before it is arranged in rows. */
export interface Shelf {
  programmes: Programme[];
  main: Programme;
  second: Programme;
  short: Programme;
  /** Episodes of all programmes except the hourly news. */
  newest: CDSDocument[];
  /** The same without the short programmes. */
  longest: CDSDocument[];
  videos: CDSDocument[];
  /** Videos that no row shows; they appear in the search and in lists. */
  moreVideos: CDSDocument[];
  /** Videos that appear only in the search. */
  clips: CDSDocument[];
  lighthouses: Programme;
  calendar: Calendar;
  stories: CDSDocument[];
  topics: CDSDocument[];
  links: CDSDocument[];
}

/** Programmes of a few minutes. */
const SHORT = ['wissen', 'warum', 'klang'];

/** Takes entries from a shared table; the offset gives each station a different selection. */
export const from = <T>(list: readonly T[], offset: number, count: number): T[] =>
  Array.from({ length: count }, (_item, index) => list[(offset + index) % list.length]).filter(
    (item): item is T => item !== undefined,
  );

/** In the order of the station's list. */
export const allProgrammes = ({ programmes, lighthouses, calendar }: Shelf): Programme[] => [
  ...programmes,
  lighthouses,
  calendar,
];

const newestOf = (shows: readonly Programme[]): CDSDocument[] =>
  shows
    .flatMap(({ episodes }) => episodes)
    .sort((a, b) => (b.broadcastTime ?? 0) - (a.broadcastTime ?? 0));

/** In long programmes one episode expires soon, and another has expired already. */
const VALIDITY: Readonly<Record<number, number>> = { 6: FIVE_DAYS, 21: -DAY };

const toProgramme = (setting: Setting, table: ProgrammeTable, isSeries = false): Programme => {
  const episodes = table.episodes.map((entry, position) =>
    buildEpisode(setting, table, {
      entry,
      position,
      kind: position > 0 && position % 11 === 0 ? 'BONUS_MATERIAL' : 'EPISODE',
      validFor: VALIDITY[position],
    }),
  );
  const trailers = table.trailer
    ? [
        buildEpisode(setting, table, {
          entry: [`Trailer: ${table.title}`, table.trailer],
          position: table.episodes.length,
          kind: 'TRAILER',
        }),
      ]
    : [];
  const kind = isSeries ? 'sendereihenDoc' : 'labeledFilter';
  const document = buildProgramme(setting, table, episodes[0], kind);
  return { key: table.key, document, episodes, trailers };
};

export const buildShelf = (setting: Setting): Shelf => {
  // The second programme of each station is stored as a series.
  const shows = (programmes[setting.station] ?? []).map((table, index) =>
    toProgramme(setting, table, index === 1),
  );
  const [main, second] = shows;
  const news = shows.at(-1);
  if (!main || !second || !news) {
    throw new Error(`No content for the station ${setting.station}`);
  }
  const short = shows.find(({ key }) => SHORT.includes(key)) ?? news;
  const offset = stations[setting.station]?.offset ?? 0;
  const webPages = links.map(({ entry, picture, appLinkUrl }) =>
    buildLink(setting, entry, picture, appLinkUrl),
  );
  return {
    programmes: shows,
    main,
    second,
    short,
    newest: newestOf(shows.filter((show) => show !== news)),
    longest: newestOf(shows.filter((show) => show !== news && show !== short)),
    videos: from(videos, offset, 8).map((entry, index) => buildVideo(setting, entry, index)),
    stories: from(stories, offset / 2, 3).map((story, index) =>
      buildStory(setting, story, {
        episode: main.episodes[index + 1],
        // Most stories end with a link to an audio.
        next: index === 1 ? webPages[0] : main.episodes[index + 1],
      }),
    ),
    topics: topics.map(({ entry, picture }) => buildTopic(setting, entry, picture)),
    links: webPages,
    moreVideos: lighthouseVideos.map((entry, index) =>
      buildVideo(setting, entry, index + 8, 'sea'),
    ),
    clips: clipTables.flatMap(({ picture, clips }) =>
      clips.map((entry, index) => buildVideo(setting, entry, index, picture)),
    ),
    lighthouses: toProgramme(setting, lighthouses),
    calendar: buildCalendar(setting),
  };
};
