import { createHash } from 'node:crypto';
import type { CDSDocument, ContainedMedia } from '../../../src/api/model';
import { audioMeta, videoMeta } from '../../media/url';
import { pictureUrl } from '../../pictures/url';
import { idOf } from '../ids';
import type { ProgrammeTable } from './programmes';
import type { Entry } from './texts';

/** Where and when an answer is built: its addresses and dates follow. */
export interface Setting {
  station: string;
  baseUrl: string;
  /** Milliseconds since 1970, from the services' clock. */
  now: number;
}

export const HOUR = 3_600_000;
export const DAY = 24 * HOUR;
const PICTURES_CHANGED = 1_760_000_000_000;

/** A number from 0 up to (not including) the limit, the same for the same words. */
export const pick = (limit: number, ...words: (string | number)[]): number =>
  createHash('sha1').update(words.join('/')).digest().readUInt32BE(0) % limit;

const SPELLING: Readonly<Record<string, string>> = { ä: 'ae', ö: 'oe', ü: 'ue', ß: 'ss' };

export const slugOf = (text: string): string =>
  text
    .toLowerCase()
    .replace(/[äöüß]/g, (letter) => SPELLING[letter] ?? letter)
    .normalize('NFD')
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '')
    .slice(0, 60);

/** The name before the first point is the document's id in the editorial system. */
const shareLinkOf = ({ station }: Setting, kind: string, title: string): string =>
  `https://www.funkhaus.example/${station}/${kind}/${slugOf(title)}-${kind}-100.html`;

const pictureOf = ({ baseUrl, station }: Setting, topic: string, name: string) => ({
  url: pictureUrl(baseUrl, `${station}.${topic}-${slugOf(name).slice(0, 32)}`),
  sophoraLastModified: PICTURES_CHANGED,
});

const clockText = (seconds: number): string =>
  [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60]
    .map((part) => String(part).padStart(2, '0'))
    .join(':');

const seriesIdOf = (station: string, key: string): string => idOf(station, 'series', key);
const programmeIdOf = (station: string, key: string): string => idOf(station, 'programme', key);

const airTimeOf = ({ now, station }: Setting, table: ProgrammeTable, position: number): number => {
  const step = table.rhythm * HOUR;
  if (table.rhythm < 24) return Math.floor(now / step) * step - position * step;
  const today = Math.floor(now / DAY) * DAY + (5 + pick(14, station, table.key)) * HOUR;
  const newest = today > now ? today - DAY : today;
  // Weekly programmes don't all come out on the same day.
  const pause = table.rhythm > 24 ? pick(3, station, table.key, 'pause') * DAY : 0;
  return newest - pause - position * step;
};

export interface EpisodeFacts {
  entry: Entry;
  position: number;
  kind?: CDSDocument['iTunesType'];
}

export const buildEpisode = (
  setting: Setting,
  table: ProgrammeTable,
  { entry: [title, text], position, kind = 'EPISODE' }: EpisodeFacts,
): CDSDocument => {
  const { station, baseUrl } = setting;
  const uuid = idOf(station, table.key, kind, title);
  const programmeId = programmeIdOf(station, table.key);
  const [least, most] = table.minutes;
  const seconds =
    kind === 'TRAILER' ? 95 : least * 60 + pick((most - least) * 60, uuid) + pick(60, title);
  const airTime = airTimeOf(setting, table, position);
  const image = pictureOf(setting, table.topic, title);
  return {
    uuid,
    mediaType: 'audio',
    streamType: 'ondemand',
    title,
    audioTitle: title,
    programmeName: table.title,
    programme: { uuid: programmeId, title: table.title },
    teaserText: [text, table.text],
    shownotes: `${text}\n\nEine Folge aus „${table.title}“.`,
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
          title,
          airTime,
          category: table.title,
          sound: table.sound,
        }),
        validTo: airTime + 365 * DAY,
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

export const buildProgramme = (
  setting: Setting,
  table: ProgrammeTable,
  newest: CDSDocument | undefined,
): CDSDocument => {
  const uuid = programmeIdOf(setting.station, table.key);
  return {
    uuid,
    mediaType: 'labeledFilter',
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

export const buildVideo = (
  setting: Setting,
  [title, text]: Entry,
  position: number,
): CDSDocument => {
  const { station, baseUrl, now } = setting;
  const uuid = idOf(station, 'video', title);
  const image = pictureOf(setting, 'culture', title);
  const airTime = Math.floor(now / DAY) * DAY - position * 2 * DAY - 4 * HOUR;
  const media: ContainedMedia = {
    mediaType: 'video',
    url: videoMeta(baseUrl, { id: uuid, title }),
    validTo: now + (30 + position) * DAY,
    mediaDuration: '00:00:30',
    playerImageUrl: image.url,
  };
  return {
    uuid,
    mediaType: 'video',
    streamType: 'ondemand',
    title,
    teaserText: [text],
    programmeName: 'Video',
    broadcastTime: airTime,
    lastModified: airTime,
    shareLink: shareLinkOf(setting, 'video', title),
    teaserImage: image,
    videoSizeRatio: '16:9',
    containsMedia: { [uuid]: media },
  };
};

export const buildLink = (setting: Setting, [title, text]: Entry, topic: string): CDSDocument => ({
  uuid: idOf(setting.station, 'link', title),
  mediaType: 'link',
  title,
  teaserText: [text],
  linkText: 'Mehr erfahren',
  shareLink: shareLinkOf(setting, 'seite', title),
  teaserImage: pictureOf(setting, topic, title),
  lastModified: setting.now - 20 * DAY,
});

export const overviewAddress = ({ baseUrl, station }: Setting, uuid: string): string =>
  `${baseUrl}/ContentDeliveryServicev2/getDocumentByUuid/${uuid}?app=${station}`;

export const buildTopic = (setting: Setting, [title, text]: Entry, topic: string): CDSDocument => {
  const uuid = idOf(setting.station, 'overview', title);
  return {
    uuid,
    mediaType: 'uebersicht',
    title,
    teaserText: [text],
    apiUrl: overviewAddress(setting, uuid),
    teaserImage: pictureOf(setting, topic, title),
  };
};

export const buildMessengerTeaser = (
  setting: Setting,
  [TeaserTitel, TeaserUntertitel, teaserCtaButtonTitle]: readonly [string, string, string],
): CDSDocument => ({
  uuid: idOf(setting.station, 'messenger'),
  mediaType: 'include',
  service: 'wellenappsMessengerTeaser',
  title: TeaserTitel,
  parameterAttributes: { TeaserTitel, TeaserUntertitel, teaserCtaButtonTitle },
  teaserImage: pictureOf(setting, 'radio', 'messenger'),
});

/** A stream of the station, as the banner shows it. */
export const buildStreamTeaser = (
  setting: Setting,
  stream: {
    uuid: string;
    streamType: string;
    title: string;
    teaserText: string;
    pictureKey: string;
  },
): CDSDocument => ({
  uuid: stream.uuid,
  mediaType: 'audio',
  streamType: stream.streamType as CDSDocument['streamType'],
  title: stream.title,
  teaserText: [stream.teaserText],
  shareLink: shareLinkOf(setting, 'stream', stream.title),
  teaserImage: {
    url: pictureUrl(setting.baseUrl, stream.pictureKey),
    sophoraLastModified: PICTURES_CHANGED,
  },
});

/** A broadcast that isn't one of the station's own streams: the forest, as a partner sends it. */
export const buildGuestStream = (setting: Setting): CDSDocument => {
  const { baseUrl, station } = setting;
  const uuid = idOf(station, 'guest stream');
  const source = station === 'devazevu' ? 'orbela/meta/chill' : 'devazevu/meta/field';
  return {
    uuid,
    mediaType: 'audio',
    streamType: 'live',
    title: 'Waldfunk',
    teaserText: ['Live aus dem Steinacher Forst. Es passiert fast nichts, und das ist schön.'],
    programmeName: 'Gastsendung',
    shareLink: shareLinkOf(setting, 'stream', 'Waldfunk'),
    teaserImage: pictureOf(setting, 'nature', 'waldfunk'),
    containsMedia: { [uuid]: { mediaType: 'audio', url: `${baseUrl}/radioapi/${source}.js` } },
  };
};

export const buildLiveVideo = (setting: Setting): CDSDocument => ({
  ...buildVideo(setting, ['Blick ins Studio', 'Die rote Lampe ist an. Wer spricht da gerade?'], 0),
  streamType: 'live',
});
