import { DateTime } from 'luxon';

export type EpisodeSound = 'talk' | 'music' | 'nature' | 'news';

interface MetaOptions {
  id: string;
  title?: string;
  /** Milliseconds since 1970. */
  airTime?: number;
  category?: string;
}

interface AudioMetaOptions extends MetaOptions {
  seconds: number;
  /** Size of the file; by default calculated from the duration. */
  bytes?: number;
  sound?: EpisodeSound;
  /** False for metadata without a file, as some old documents have it. */
  playable?: boolean;
}

interface VideoMetaOptions extends MetaOptions {
  /** "9x16" is for stories, "live" for an endless stream. */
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

/** The metadata of an audio; it links to a seekable file of the given duration. */
export const audioMeta = (baseUrl: string, options: AudioMetaOptions): string => {
  const { id, seconds, bytes, sound = 'talk', playable = true } = options;
  const length = bytes ? `${bytes}b` : Math.round(seconds);
  const path = `${playable ? sound : 'none'}/${length}/${encodeURIComponent(id)}`;
  return `${baseUrl}/media/meta/audio/${path}.js?${describe(options)}`;
};

/** The metadata of a video; recorded videos have subtitles. */
export const videoMeta = (baseUrl: string, options: VideoMetaOptions): string => {
  const { id, shape = '16x9' } = options;
  return `${baseUrl}/media/meta/video/${shape}/${encodeURIComponent(id)}.js?${describe(options)}`;
};

/** The endless MP3 of a station's stream; `key` identifies the stream. */
export const liveAddress = (baseUrl: string, station: string, key: string): string =>
  `${baseUrl}/live/${station}/${key}/stream.mp3`;
