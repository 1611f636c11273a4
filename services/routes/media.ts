/*
 * Serves sound and film in two steps: a metadata route answers with a script that names an
 * address, and the audio or film route delivers the bytes there. Sounds are created on request
 * from the kind, the length and the id in the path, while films are files from a fixed table. The
 * addresses written into the metadata must keep the shape of the routes at the end, or players
 * find nothing.
 */
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { missing } from '../answers';
import type { Route, ServiceReply, ServiceRequest } from '../http';
import { createEpisode } from '../media/episodes';
import { secondsOf } from '../media/frames';
import { sendBytes, sendFile } from '../media/ranges';
import type { EpisodeSound } from '../media/url';

const sounds: readonly string[] = ['talk', 'music', 'nature', 'news'];
/**
 * A missing name counts as an empty one and is no sound.
 */
const isSound = (name = ''): name is EpisodeSound => sounds.includes(name);

/** Wraps the metadata in a script call, the format that players on web pages load. */
export const wrapMetadata = (metadata: object): ServiceReply => ({
  headers: { 'content-type': 'text/javascript; charset=utf-8' },
  body: `cb(${JSON.stringify(metadata)});`,
});

const trackerData = ({ query }: ServiceRequest, id: string) => ({
  trackerClipId: id,
  trackerClipTitle: query.get('title') ?? '',
  trackerClipAirTime: query.get('date') ?? '',
  trackerClipSubcategory: query.get('category') ?? '',
});

const audioMetadata = (request: ServiceRequest): ServiceReply => {
  const { sound, seconds, file = '' } = request.params;
  const id = file.replace(/\.js$/, '');
  // Without the encoding, a slash or question mark in the id would break the path apart.
  const path = `${sound}/${seconds}/${encodeURIComponent(id)}.mp3`;
  const address = { audioURL: `${request.baseUrl}/media/audio/${path}`, mediaFormat: 'mp3' };
  // An unknown sound still gets a script, but one without an address.
  return wrapMetadata({
    mediaResource: { dflt: isSound(sound) ? address : {} },
    trackerData: trackerData(request, id),
  });
};

/**
 * The shape `live` leads to the playlist; another shape becomes a file name, as `16x9` becomes
 * `16x9.mp4`. Whether that film exists shows only when it is requested.
 */
const videoMetadata = (request: ServiceRequest): ServiceReply => {
  const { shape, file = '' } = request.params;
  const films = `${request.baseUrl}/media/film`;
  const recorded = {
    dflt: { videoURL: `${films}/${shape}.mp4`, mediaFormat: 'mp4' },
    captionsHash: { vtt: `${films}/film.vtt` },
  };
  const live = {
    dflt: { videoURL: `${request.baseUrl}/media/live-film/index.m3u8`, mediaFormat: 'hls' },
  };
  return wrapMetadata({
    mediaResource: shape === 'live' ? live : recorded,
    trackerData: trackerData(request, file.replace(/\.js$/, '')),
  });
};

const audio = (request: ServiceRequest): ServiceReply => {
  const { sound, seconds, file = '' } = request.params;
  // The length may be given in bytes: `1500` means seconds, `48000b` means 48,000 bytes. In that
  // case the exact number is passed on as well, beside the seconds worked out from it.
  const bytes = /^(\d+)b$/.exec(seconds ?? '')?.[1];
  const length = bytes ? secondsOf(Number(bytes)) : Number(seconds);
  // The negated comparison also refuses `NaN`, which text such as `abc` gives. The longest sound
  // is a day, 86,400 seconds.
  if (!isSound(sound) || !(length > 0 && length <= 86_400)) return missing;
  const id = file.replace(/\.mp3$/, '');
  return sendFile(request, createEpisode(sound, length, id, bytes ? Number(bytes) : undefined));
};

/**
 * Gives the content type and limits the names: a film without an entry here is answered as
 * missing.
 */
const filmTypes: Record<string, string> = {
  '16x9.mp4': 'video/mp4',
  '9x16.mp4': 'video/mp4',
  'film.vtt': 'text/vtt; charset=utf-8',
};

const film = (request: ServiceRequest): ServiceReply => {
  const name = request.params.file ?? '';
  const type = filmTypes[name];
  const path = join(__dirname, '../media/films', name);
  if (!type || !existsSync(path)) return missing;
  return sendBytes(request, readFileSync(path), type);
};

export const routes: Route[] = [
  { method: 'GET', path: '/media/meta/audio/:sound/:seconds/:file', handle: audioMetadata },
  { method: 'GET', path: '/media/meta/video/:shape/:file', handle: videoMetadata },
  { method: 'GET', path: '/media/audio/:sound/:seconds/:file', handle: audio },
  { method: 'GET', path: '/media/film/:file', handle: film },
];
