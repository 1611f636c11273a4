/*
 * Turns answers of unknown form into the player's types. The `Kind` constants describe the
 * expected fields, `clean` applies them, and the readers add what concerns the whole answer: which
 * entries count, and whether a wrong form gives an empty result or an error. The casts rely on the
 * descriptions matching the types, so a change to one needs the other.
 */
import { clean, decodeCharacters, isRecord, type Kind } from '@radio/toolkit';
import type { EpgEntry, PlaylistTrack, StationStream } from '@/player/types';

const picture: Kind = { baseUrl: 'text', title: 'text', alt: 'text' };

const stream: Kind = {
  uuid: 'text',
  streamType: 'text',
  position: 'number',
  jsonpUrl: 'text',
  epgUrl: 'text',
  playlistUrl: 'text',
  radioTxtUrl: 'text',
  lqHls: 'text',
  parameters: {
    lqMp3: 'text',
    lqTitle: 'line',
    radioTxt: 'text',
    programmUrl: 'text',
    stationTag: 'text',
    eventStream: 'text',
  },
  teaser: {
    title: 'line',
    teaserText: 'text',
    image: picture,
    link: { title: 'text', link: 'text' },
  },
};

/**
 * A kind in brackets stands for a list; a single `untertitel` is wrapped into one, because the
 * lines on air are joined from a list.
 */
const guideEntry: Kind = {
  epgId: 'text',
  startTime: 'text',
  endTime: 'text',
  station: 'text',
  sendetitel: 'line',
  hauptTitel: 'line',
  untertitel: ['line'],
  kurztext: 'text',
  moderatorenhinweis: 'line',
  autorenhinweis: 'line',
  moderatoren: [
    { firstname: 'line', lastname: 'line', funktion: 'text', link: 'text', image: picture },
  ],
  wiederholungen: [{ startTime: 'text', station: 'text' }],
  broadcastImage: picture,
  programmGuide: { copytext: [{ text: 'text' }] },
};

/**
 * `lines` keeps one name or several as they came, so readers of these fields must handle both.
 */
const track: Kind = {
  takeId: 'text',
  starttime: 'number',
  title: 'line',
  publicationTitle: 'line',
  interpret: 'lines',
  artist: 'lines',
  composer: 'lines',
  ensemble: 'lines',
  solist: 'lines',
  dirigent: 'lines',
  cover: picture,
};

/** Reads the station's streams. One invalid stream must not hide the others. */
export const readStreams = (answer: unknown): StationStream[] => {
  // The streams come as a record keyed by name, of which only the values count. `{ error:
  // 'Maintenance' }` gives an empty list, which `getStationStreams` then rejects.
  const streams = isRecord(answer) ? answer.streams : undefined;
  return (clean(Object.values(streams ?? {}), [stream]) as StationStream[]).filter(
    ({ uuid }) => uuid,
  );
};

/** Reads a day of the programme guide. An invalid field is dropped; the rest of the day stays. */
export const readGuide = (answer: unknown): EpgEntry[] => {
  const entries = answer ?? [];
  if (!Array.isArray(entries)) throw new Error('The guide is not a list');
  return clean(entries, [guideEntry]) as EpgEntry[];
};

/** Without a text the file may still contain a line break, which must not count as one. */
export const readRadioText = (answer: string): string => {
  const text = decodeCharacters(answer).trim();
  // The pattern is tied to the start, so it needs the trimmed text.
  if (/^<(!doctype )?html/i.test(text)) throw new Error('A web page came in place of the text');
  return text;
};

export const readTrack = (answer: unknown): PlaylistTrack | undefined =>
  clean(answer, track) as PlaylistTrack | undefined;

/**
 * Unlike `readGuide` this doesn't throw: if any level is missing, the list is empty.
 */
export const readTracks = (answer: unknown): PlaylistTrack[] => {
  const body = clean(answer, { playlist: { list: [track] } });
  return (body as { playlist?: { list?: PlaylistTrack[] } } | undefined)?.playlist?.list ?? [];
};
