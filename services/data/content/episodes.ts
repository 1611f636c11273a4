/*
 * Makes the audio documents of a programme and the document of the programme itself from one
 * table. Both sides derive the programme and series ids from the station and the table's key,
 * which is what ties an episode to its programme. Air times are worked out backwards from the
 * current time by position, with 0 as the newest. Length and broadcast time then feed the
 * shownotes, the media address and the dates, so these agree with each other.
 */
import type { CDSDocument } from '../../../src/api/model';
import { secondsOf } from '../../media/frames';
import { audioMeta } from '../../media/url';
import { idOf } from '../ids';
import type { ProgrammeTable } from './programmes';
import { DAY, EXTERNAL, HOUR, pick, pictureOf, type Setting, shareLinkOf } from './setting';
import { writeShownotes } from './shownotes';
import type { Entry } from './texts';

/**
 * Hours, minutes and seconds with two digits each: 3725 becomes 01:02:05. Expects whole seconds,
 * which is why lengths taken from a file are rounded first.
 */
const clockText = (seconds: number): string =>
  [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60]
    .map((part) => String(part).padStart(2, '0'))
    .join(':');

/**
 * The different words in the middle keep the series id and the programme id apart, although both
 * come from the same key.
 */
const seriesIdOf = (station: string, key: string): string => idOf(station, 'series', key);
const programmeIdOf = (station: string, key: string): string => idOf(station, 'programme', key);

export const airTimeOf = (
  { now, station }: Setting,
  table: ProgrammeTable,
  position: number,
): number => {
  // The rhythm is the number of hours between two episodes.
  const step = table.rhythm * HOUR;
  // Several episodes a day fall on fixed slots, counted in UTC. With a rhythm of 6 at 14:00, the
  // newest is from 12:00 and position 1 from 06:00.
  if (table.rhythm < 24) return Math.floor(now / step) * step - position * step;
  // Each programme has its own hour of the day, which depends on the station and key and so
  // doesn't jump between requests.
  const today = Math.floor(now / DAY) * DAY + (5 + pick(14, station, table.key)) * HOUR;
  // Before that hour, today's episode would lie in the future, so yesterday's is the newest.
  const newest = today > now ? today - DAY : today;
  // Spreads the weekly programmes over different days.
  const pause = table.rhythm > 24 ? pick(3, station, table.key, 'pause') * DAY : 0;
  // With a rhythm of 168, each position goes back one more week.
  return newest - pause - position * step;
};

interface EpisodeFacts {
  entry: Entry;
  position: number;
  kind?: CDSDocument['iTunesType'];
  /** Milliseconds until the episode expires, if this is earlier than for the others. */
  validFor?: number;
}

/**
 * The kind is part of the id, so a trailer and an episode may have the same title. Anyone who
 * looks for a trailer must pass its kind, or gets the id of an episode.
 */
export const episodeIdOf = (
  { station }: Setting,
  { key }: ProgrammeTable,
  title: string,
  kind = 'EPISODE',
): string => idOf(station, key, kind, title);

export const buildEpisode = (
  setting: Setting,
  table: ProgrammeTable,
  { entry: [title, text], position, kind = 'EPISODE', validFor }: EpisodeFacts,
): CDSDocument => {
  const { station, baseUrl } = setting;
  const uuid = episodeIdOf(setting, table, title, kind);
  const programmeId = programmeIdOf(station, table.key);
  const [least, most] = table.minutes;
  // A real recording determines its own length. Otherwise trailers take 95 seconds, and episodes
  // get a length based on the programme's range in minutes: from 20 to 30 minutes with picks of
  // 250 and 40, it is 1200 + 250 + 40 = 1490 seconds, or 00:24:50. The picks use the id and title,
  // not the time, so the length doesn't change between requests.
  const seconds = table.bytes
    ? Math.round(secondsOf(table.bytes))
    : kind === 'TRAILER'
      ? 95
      : least * 60 + pick((most - least) * 60, uuid) + pick(60, title);
  const airTime = airTimeOf(setting, table, position);
  const image = pictureOf(setting, table.topic, title);
  // Normally an episode expires a year after it aired. A given validFor counts from the current
  // time instead, so such an episode is always about to expire. Programmes that stay for ever
  // leave the date out below, even if validFor is set.
  const validTo = validFor === undefined ? airTime + 365 * DAY : setting.now + validFor;
  return {
    uuid,
    externalId: `${EXTERNAL}${uuid}`,
    mediaType: 'audio',
    streamType: 'ondemand',
    title,
    audioTitle: title,
    programmeName: table.title,
    programme: { uuid: programmeId, title: table.title },
    series: table.title,
    teaserText: [text, table.text],
    shownotes: writeShownotes({ programme: { uuid: programmeId, title: table.title }, seconds }),
    broadcastTime: airTime,
    lastModified: airTime,
    shareLink: shareLinkOf(setting, 'audio', `${table.title} ${title}`),
    teaserImage: image,
    containsMedia: {
      [uuid]: {
        mediaType: 'audio',
        url: audioMeta(baseUrl, {
          id: uuid,
          seconds,
          bytes: table.bytes,
          title,
          airTime,
          category: table.title,
          sound: table.sound,
        }),
        ...(table.staysForEver ? {} : { validTo }),
        mediaDuration: clockText(seconds),
      },
      [idOf(uuid, 'image')]: { mediaType: 'image', ...image },
    },
    labeledFilterUuid: programmeId,
    labeledFilterTitle: table.title,
    labeledFilterDocumentsUuid: programmeId,
    sophoraSendereiheUuid: seriesIdOf(station, table.key),
    isSubscribable: true,
    iTunesType: kind,
    ...(position % 3 === 0
      ? { relatedContentUrl: `${baseUrl}/ContentDeliveryServicev2/getRelatedDocumentsById/${uuid}` }
      : {}),
  };
};

/** Some programmes are stored as a series, others as a query; the app handles both. */
export const buildProgramme = (
  setting: Setting,
  table: ProgrammeTable,
  newest: CDSDocument | undefined,
  mediaType: 'labeledFilter' | 'sendereihenDoc' = 'labeledFilter',
): CDSDocument => {
  // Must be the same id that buildEpisode writes into its programme and filter fields, or the
  // episodes lose their programme. Without a newest episode the two dates stay undefined.
  const uuid = programmeIdOf(setting.station, table.key);
  return {
    uuid,
    mediaType,
    title: table.title,
    subTitle: table.subTitle,
    programmeName: table.title,
    teaserText: [table.text],
    broadcastTime: newest?.broadcastTime,
    lastModified: newest?.lastModified,
    shareLink: shareLinkOf(setting, 'podcast', table.title),
    teaserImage: pictureOf(setting, table.topic, table.title),
    isSubscribable: true,
    labeledFilterUuid: uuid,
    labeledFilterTitle: table.title,
    labeledFilterDocumentsUuid: uuid,
    sophoraSendereiheUuid: seriesIdOf(setting.station, table.key),
  };
};
