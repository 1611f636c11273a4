/*
 * Turns short table entries into the documents that the app receives: videos, web links, topics,
 * the messenger teaser and audio streams. The builders keep no state; ids come from the station, a
 * kind and usually the title, so the same entry gets the same id on each request. Times are
 * counted back or forward from the setting's current time, which keeps the content fresh. The live
 * video is made from an ordinary one, so changes to buildVideo affect both.
 */
import type { CDSDocument, ContainedMedia } from '../../../src/api/model';
import { videoMeta } from '../../media/url';
import { pictureUrl } from '../../pictures/url';
import { idOf } from '../ids';
import {
  DAY,
  HOUR,
  pictureOf,
  PICTURES_CHANGED,
  type Setting,
  shareLinkOf,
  slugOf,
} from './setting';
import { stations } from './stations';
import type { StreamFacts } from '../streams';
import type { Entry } from './texts';

/**
 * The title alone tells two videos of a station apart, so equal titles would share an id. The
 * position in the list affects the dates, not the id.
 */
export const buildVideo = (
  setting: Setting,
  [title, text]: Entry,
  position: number,
  topic = 'culture',
): CDSDocument => {
  const { station, baseUrl, now } = setting;
  const uuid = idOf(station, 'video', title);
  const image = pictureOf(setting, topic, title);
  const programme = `${stations[station]?.name ?? ''} Video`;
  // Starts from midnight UTC, so the time stays the same all day. Position 0 aired at 20:00 UTC
  // yesterday, and each further position lies two days earlier: position 3 aired six days before
  // that.
  const airTime = Math.floor(now / DAY) * DAY - position * 2 * DAY - 4 * HOUR;
  // The expiry date moves along with the current time, so a video at position 5 has 35 days left
  // whenever it is requested.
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
    programmeName: programme,
    programme: { title: programme },
    broadcastTime: airTime,
    lastModified: airTime,
    shareLink: shareLinkOf(setting, 'video', title),
    teaserImage: image,
    videoSizeRatio: '16:9',
    containsMedia: { [uuid]: media },
  };
};

/** A link to a web page that these services also provide. */
export const buildLink = (
  setting: Setting,
  [title, text]: Entry,
  topic: string,
  appLinkUrl?: string,
): CDSDocument => ({
  uuid: idOf(setting.station, 'link', title),
  mediaType: 'link',
  title,
  teaserText: [text],
  linkText: 'Mehr erfahren',
  shareLink: `${setting.baseUrl}/website/${setting.station}/${slugOf(title)}-seite-100.html`,
  ...(appLinkUrl === undefined ? {} : { appLinkUrl }),
  teaserImage: pictureOf(setting, topic, title),
  lastModified: setting.now - 20 * DAY,
});

/**
 * The app parameter carries the station, since the path holds nothing but the document's id.
 */
export const overviewAddress = ({ baseUrl, station }: Setting, uuid: string): string =>
  `${baseUrl}/ContentDeliveryServicev2/getDocumentByUuid/${uuid}?app=${station}`;

/**
 * The address contains the topic's own uuid, so the overview page must be stored under exactly
 * this id to be found.
 */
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

/**
 * The odd spelling of the names matters: the shorthand below turns them into the keys of
 * parameterAttributes, so renaming a variable changes the response. The id has no title in it,
 * which allows one such teaser per station.
 */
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
type StreamTeaser = Pick<
  StreamFacts,
  'uuid' | 'key' | 'streamType' | 'title' | 'teaserText' | 'pictureKey'
>;

/** Only other broadcasts need their own audio address: the app knows the station's streams. */
const soundOfStream = (
  { baseUrl, station }: Setting,
  { uuid, key, streamType }: StreamTeaser,
): CDSDocument['containsMedia'] =>
  streamType === 'live-generic'
    ? { [uuid]: { mediaType: 'audio', url: `${baseUrl}/radioapi/${station}/meta/${key}.js` } }
    : undefined;

/**
 * For the station's own streams containsMedia is undefined, and such a field disappears when the
 * document is written as JSON.
 */
export const buildStreamTeaser = (setting: Setting, stream: StreamTeaser): CDSDocument => ({
  uuid: stream.uuid,
  mediaType: 'audio',
  streamType: stream.streamType,
  title: stream.title,
  teaserText: [stream.teaserText],
  shareLink: shareLinkOf(setting, 'stream', stream.title),
  teaserImage: {
    url: pictureUrl(setting.baseUrl, stream.pictureKey),
    sophoraLastModified: PICTURES_CHANGED,
  },
  containsMedia: soundOfStream(setting, stream),
});

/** A partner's broadcast, which isn't one of the station's own streams. */
export const buildGuestStream = (setting: Setting): CDSDocument => {
  const { baseUrl, station } = setting;
  const uuid = idOf(station, 'guest stream');
  // Borrows the sound of another station, so that the guest is never one of the station's own
  // streams: devazevu gets one from orbela, all others get one from devazevu.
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

export const buildLiveVideo = (setting: Setting): CDSDocument => {
  const entry: Entry = ['Blick ins Studio', 'Die rote Lampe ist an. Wer spricht da gerade?'];
  const video = buildVideo(setting, entry, 0);
  const { uuid = '', title } = video;
  // Uses the id and title of the finished video, so that the media address and the document agree.
  const url = videoMeta(setting.baseUrl, { id: uuid, title, shape: 'live' });
  // The order counts: the new address and the empty duration must follow the spread to replace the
  // values for a video on demand. A live picture has no length.
  const media = { ...video.containsMedia?.[uuid], url, mediaDuration: undefined };
  return { ...video, streamType: 'live', containsMedia: { [uuid]: media } };
};
