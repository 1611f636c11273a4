import { DateTime } from 'luxon';

export type EpisodeSound = 'talk' | 'music' | 'nature' | 'news';

interface MetaOptions {
  id: string;
  title?: string;
  /** Milliseconds since 1970. */
  airTime?: number;
  category?: string;
}

export interface AudioMetaOptions extends MetaOptions {
  seconds: number;
  /** Size of the file; else it follows from the length. */
  bytes?: number;
  sound?: EpisodeSound;
  /** False for metadata that names no file, as happens to old documents. */
  playable?: boolean;
}

export interface VideoMetaOptions extends MetaOptions {
  /** "9x16" for stories; "live" never ends. */
  shape?: '16x9' | '9x16' | 'live';
}

const describe = ({ title, airTime, category }: MetaOptions): string => {
  const date =
    airTime === undefined
      ? ''
      : DateTime.fromMillis(airTime, { zone: 'Europe/Berlin' }).toFormat('dd.MM.yyyy HH:mm');
  return new URLSearchParams({
    ...(title ? { title } : {}),
    ...(date ? { date } : {}),
    ...(category ? { category } : {}),
  }).toString();
};

/** The metadata document of an audio: it names a seekable file of the given length. */
export const audioMeta = (baseUrl: string, options: AudioMetaOptions): string => {
  const { id, seconds, bytes, sound = 'talk', playable = true } = options;
  const length = bytes ? `${bytes}b` : Math.round(seconds);
  const path = `${playable ? sound : 'none'}/${length}/${encodeURIComponent(id)}`;
  return `${baseUrl}/media/meta/audio/${path}.js?${describe(options)}`;
};

/** The metadata document of a video; a recorded one has subtitles. */
export const videoMeta = (baseUrl: string, options: VideoMetaOptions): string => {
  const { id, shape = '16x9' } = options;
  return `${baseUrl}/media/meta/video/${shape}/${encodeURIComponent(id)}.js?${describe(options)}`;
};

/** The endless MP3 of a stream; `key` names it among the station's streams. */
export const liveAddress = (baseUrl: string, station: string, key: string): string =>
  `${baseUrl}/live/${station}/${key}/stream.mp3`;
