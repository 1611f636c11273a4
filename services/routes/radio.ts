/*
 * Answers an app's questions about radio: which streams a station has, what is on air, what was
 * played and what the guide says. The streams reply is the entry point, since it holds the
 * addresses of the metadata, radio text, playlist and guide routes for each stream key. Songs come
 * from the schedule and shows from the guide, both looked up by station, key and time. The current
 * time is taken from `now()` of the clock module, which tests can set. Where a lookup finds
 * nothing the reply is `missing`, but the playlist route hands its keys straight to the schedule.
 */
import { missing, refuse } from '../answers';
import { now } from '../clock';
import { allStreamsOf, findStream, type StreamFacts } from '../data/streams';
import type { Route, ServiceReply, ServiceRequest } from '../http';
import { liveAddress } from '../media/url';
import { pictureUrl } from '../pictures/url';
import { guideOf, showOnAir } from '../radio/guide';
import { type PlayedSong, songAt, songOf, songsBetween } from '../radio/schedule';
import { wrapMetadata } from './media';

/** "QRX 2" gives "2", "QRX 2 Küste" gives "KÜ", "Şehrin Sesi" gives "ŞS". */
const initialsOf = (title: string): string => {
  // The pattern must cover the whole title, so "QRX 2" gives "2" while "QRX 2 Küste" gives
  // undefined and goes on to the letters.
  const number = /^QRX (\d)$/.exec(title)?.[1];
  // With "QRX 2 " cut off, "Küste" is a single word and gives two letters. A single word without
  // that prefix gives one, and of several words the first two give one letter each.
  const [first = '', second = ''] = title.replace(/^QRX \d /, '').split(' ');
  const letters = second
    ? `${first[0] ?? ''}${second[0] ?? ''}`
    : first.slice(0, /^QRX/.test(title) ? 2 : 1);
  return number ?? letters.toUpperCase();
};

const describeStream = (
  baseUrl: string,
  station: string,
  { key, title, teaserText, ...stream }: StreamFacts,
  position: number,
) => {
  const own = `${baseUrl}/radioapi/${station}`;
  // The address lacks the date, which the caller appends as "/2026-03-01" to match the guide
  // route. Streams without a guide get no such field at all, whereas a missing playlist is an
  // empty string.
  const guide = `${own}/guide/${key}`;
  // A news station's main programme plays songs between its reports.
  const hasSongs = stream.sound === 'music' || key === 'main';
  const picture = pictureUrl(baseUrl, stream.pictureKey);
  return {
    uuid: stream.uuid,
    streamType: stream.streamType,
    position,
    jsonpUrl: `${own}/meta/${key}.js`,
    ...(stream.hasGuide ? { epgUrl: guide } : {}),
    playlistUrl: hasSongs ? `${own}/playlist/recent/${key}` : '',
    radioTxtUrl: `${own}/radiotext/${key}.txt`,
    lqHls: `${baseUrl}/live/${station}/${key}/index.m3u8`,
    parameters: {
      lqMp3: liveAddress(baseUrl, station, key),
      lqTitle: title,
      radioTxt: `${own}/radiotext/${key}.txt`,
      ...(stream.hasGuide ? { programmUrl: guide } : {}),
      stationTag: `${baseUrl}/pictures/${station}.badge-${encodeURIComponent(initialsOf(title))}/square-xs`,
      ...(stream.isEvent ? { eventStream: 'true' } : {}),
    },
    teaser: {
      title,
      teaserText,
      image: { baseUrl: picture, alt: title, title },
      link: { title, link: `https://www.funkhaus.example/${station}/${key}` },
    },
  };
};

const streams = ({ baseUrl, params: { station = '' } }: ServiceRequest): ServiceReply => {
  const all = allStreamsOf(station);
  if (all.length === 0) return missing;
  // Names join station and key, as in "qrx2_main", and positions count from 1.
  const entries = all.map(
    (stream, index) =>
      [`${station}_${stream.key}`, describeStream(baseUrl, station, stream, index + 1)] as const,
  );
  return { body: { streams: Object.fromEntries(entries) } };
};

const metadata = ({ baseUrl, params }: ServiceRequest): ServiceReply => {
  const { station = '', file = '' } = params;
  // "main.js" gives the stream key "main".
  const key = file.replace(/\.js$/, '');
  const stream = findStream(station, key);
  if (!stream) return missing;
  return wrapMetadata({
    mediaResource: {
      dflt: { audioURL: `${baseUrl}/live/${station}/${key}/index.m3u8`, mediaFormat: 'hls' },
    },
    trackerData: {
      trackerClipId: stream.uuid,
      trackerClipTitle: stream.title,
      trackerClipAirTime: '',
      trackerClipSubcategory: 'Livestream',
    },
  });
};

/**
 * `sound` is dropped, and `start` and `end` go out under other names. `title` and `interpret` stay
 * in the song beside their copies.
 */
const describeSong = (baseUrl: string, { sound: _, start, end, ...song }: PlayedSong) => ({
  ...song,
  publicationTitle: song.title,
  performers: song.interpret,
  starttime: start,
  endtime: end,
  cover: { baseUrl: pictureUrl(baseUrl, `cover-${song.interpret} ${song.title}`) },
});

/** Speech and sounds of nature have a title, but don't appear in the list of played tracks. */
const isMusic = (stream: StreamFacts, song: PlayedSong): boolean =>
  stream.sound !== 'nature' && song.sound !== 'talk';

const radioText = ({ params }: ServiceRequest): ServiceReply => {
  const { station = '', file = '' } = params;
  const key = file.replace(/\.txt$/, '');
  const stream = findStream(station, key);
  if (!stream) return missing;
  // The time is read once, so that song and show are looked up for the same instant.
  const moment = now();
  const song = songAt(station, key, moment);
  const show = stream.hasGuide ? showOnAir(station, key, moment) : undefined;
  // These words are sent only when no song is on air, for example during the news at the full
  // hour. A stream without a guide, or without a show at that moment, falls back to its own title
  // and teaser.
  const words = show
    ? `${show.title} – ${show.subTitle}`
    : `${stream.title} – ${stream.teaserText}`;
  // Talk and nature sounds still appear in the body but carry no `takeid`, so a caller can't look
  // for them in the list of played tracks. The composer stands in when a song has no performer.
  return {
    headers: {
      'content-type': 'text/plain; charset=utf-8',
      'cache-control': 'no-store',
      ...(song && isMusic(stream, song) ? { takeid: song.takeId } : {}),
    },
    body: song ? `${song.interpret || song.composer}: ${song.title}` : words,
  };
};

/** The next song is announced shortly before it begins. */
const ANNOUNCED_MS = 180_000;

const played = ({ baseUrl, params, query }: ServiceRequest): ServiceReply => {
  const { station = '', key = '' } = params;
  const latest = now() + ANNOUNCED_MS;
  // A later `to` is cut to three minutes from now. The `||` also gives an empty parameter its
  // default.
  const to = Math.min(Number(query.get('to') || latest), latest);
  // By default the span is one hour, so without parameters it runs from 57 minutes ago to 3
  // minutes ahead. An earlier `from` is raised to seven days before `to`.
  const from = Math.max(Number(query.get('from') || to - 3_600_000), to - 7 * 86_400_000);
  const limit = Number(query.get('limit') || 400);
  const takeId = query.get('takeId');
  // `Math.min` and `Math.max` pass NaN on, so checking after the clamping still catches a text
  // such as "abc".
  if (![to, from, limit].every(Number.isFinite)) return refuse(400, 'from, to');
  // The schedule runs forwards, and turning it round before the cut keeps the newest songs. With a
  // limit of 2, songs at 10:00, 10:04 and 10:08 become 10:08 and 10:04. A negative limit gives an
  // empty list, and an empty `takeId` filters nothing.
  const list = songsBetween(station, key, from, to)
    .filter((song) => !takeId || song.takeId === takeId)
    .reverse()
    .slice(0, Math.max(0, limit));
  return { body: { playlist: { list: list.map((song) => describeSong(baseUrl, song)) } } };
};

const guide = ({ baseUrl, params }: ServiceRequest): ServiceReply => {
  // The `epg` route has no key in its path and so gets the guide of "main".
  const { station = '', key = 'main', date = '' } = params;
  // Null stands for an unknown station or an impossible date such as 31 February.
  const entries = guideOf(baseUrl, station, key, date);
  return entries ? { body: entries } : missing;
};

/**
 * `recent` and `period` share one handler, so both accept the same parameters and differ only in
 * their address.
 */
export const routes: Route[] = [
  {
    method: 'GET',
    path: '/radioapi/track/:takeId',
    handle: ({ baseUrl, params: { takeId = '' } }) => {
      const song = songOf(takeId);
      return song ? { body: describeSong(baseUrl, song) } : missing;
    },
  },
  { method: 'GET', path: '/radioapi/:station/streams', handle: streams },
  { method: 'GET', path: '/radioapi/:station/meta/:file', handle: metadata },
  { method: 'GET', path: '/radioapi/:station/radiotext/:file', handle: radioText },
  { method: 'GET', path: '/radioapi/:station/playlist/recent/:key', handle: played },
  { method: 'GET', path: '/radioapi/:station/playlist/period/:key', handle: played },
  { method: 'GET', path: '/radioapi/:station/epg/:date', handle: guide },
  { method: 'GET', path: '/radioapi/:station/guide/:key/:date', handle: guide },
];
