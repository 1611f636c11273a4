/*
 * Turns flat options into the nested settings and media collection that the video player takes, as
 * objects or as JSON strings. The collection is put together from the smaller builders for streams
 * and subtitles. The lookup of MIME types by file extension stands apart: nothing here applies it
 * to a stream, so a caller has to pass its result on.
 */
import type { VideoMediaCollection, VideoPlayerConfig } from '@/platform/video/types';

interface ConfigOptions {
  autoplay?: boolean;
  live?: boolean;
  vodStartSeconds?: number;
  isEmbedded?: boolean;
}

export const buildPlayerConfig = ({
  autoplay = false,
  live = false,
  vodStartSeconds = 0,
  isEmbedded = true,
}: ConfigOptions = {}): VideoPlayerConfig => ({
  generic: { isAutoplay: autoplay, isDvrEnabled: live, vodStartSeconds, isEmbedded },
  web: { baseUrl: '../dist/', allowBackButtonInFullscreen: true },
  pluginData: {},
});

export const buildPlayerConfigString = (options?: ConfigOptions): string =>
  JSON.stringify(buildPlayerConfig(options));

type Subtitle = NonNullable<VideoMediaCollection['subtitles']>[number];
type Stream = VideoMediaCollection['streams'][number];

export const buildVTTSubtitle = (url: string): Subtitle => ({
  kind: 'normal',
  languageCode: 'deu',
  sources: [{ kind: 'webvtt', url }],
});

/**
 * Entries without an address are dropped, so no subtitle lacks a source: [{ vtt: 'a.vtt' }, {}]
 * gives one subtitle.
 */
export const buildSubtitles = (references: readonly { vtt?: string }[] = []): Subtitle[] =>
  references.flatMap(({ vtt }) => (vtt ? [buildVTTSubtitle(vtt)] : []));

/**
 * The defaults replace only undefined; an empty `mime` would be kept. A missing `url` still gives
 * a stream, and its key disappears in the JSON.
 */
export const buildStream = (url?: string, mime = 'video/mp4', isAudioOnly = false): Stream => ({
  kind: 'main',
  isAudioOnly,
  media: [{ url, mimeType: mime, audios: [{ kind: 'standard', languageCode: 'deu' }] }],
});

export const buildStreams = (
  references: readonly { url?: string; mime?: string; isAudioOnly?: boolean }[],
): Stream[] => references.map(({ url, mime, isAudioOnly }) => buildStream(url, mime, isAudioOnly));

/** The player's plug-ins use different names for the same switch. */
const defaultPluginData = {
  'airplay@all': { enabled: true },
  'internals/pip@all': { isEnabled: false },
};

interface CollectionOptions {
  src?: string;
  title?: string;
  posterSrc?: string;
  /**
   * Left out, the stream is declared as 'video/mp4' by buildStream.
   */
  mimeType?: string;
  live?: boolean;
  subtitles?: readonly { vtt?: string }[];
  /**
   * Replaces a default entry of the same name as a whole; the two aren't merged. Whoever changes
   * one switch of a plug-in has to give its other settings again.
   */
  pluginData?: Record<string, unknown>;
  isAudioOnly?: boolean;
}

/**
 * `live` adds a window of 7200 seconds, two hours, to wind back in. Otherwise the key is missing
 * altogether, not false.
 */
export const buildMediaCollection = ({
  src,
  title,
  posterSrc,
  mimeType,
  live = false,
  subtitles,
  pluginData,
  isAudioOnly = false,
}: CollectionOptions): VideoMediaCollection => ({
  meta: { title, images: posterSrc ? [{ kind: 'preview', url: posterSrc }] : [] },
  pluginData: { ...defaultPluginData, ...pluginData },
  subtitles: buildSubtitles(subtitles),
  streams: buildStreams([{ url: src, mime: mimeType, isAudioOnly }]),
  ...(live ? { live: { dvrWindowSeconds: 7200 } } : {}),
});

export const buildMediaCollectionString = (options: CollectionOptions): string =>
  JSON.stringify(buildMediaCollection(options));

const mimeTypes: Readonly<Record<string, string>> = {
  aac: 'audio/aac',
  flv: 'video/x-flv',
  m3u8: 'application/vnd.apple.mpegurl',
  m4a: 'audio/mp4',
  m4v: 'video/x-m4v',
  mkv: 'video/x-matroska',
  mov: 'video/quicktime',
  mp3: 'audio/mpeg',
  mp4: 'video/mp4',
  mpd: 'application/dash+xml',
  mpeg: 'video/mpeg',
  mpg: 'video/mpeg',
  ogg: 'audio/ogg',
  ogv: 'video/ogg',
  ts: 'video/mp2t',
  wav: 'audio/wav',
  webm: 'video/webm',
};

/**
 * The query is cut off first, as it may contain dots: 'a/b.mp3?v=1.2' gives 'mp3'. An address
 * without a dot comes back whole, which getMimeType then doesn't find in its table.
 */
export const getExtension = (url: string): string =>
  (url.split('?')[0] ?? '').split('.').at(-1) ?? '';

export const getMimeType = (url: string): string => {
  // The table's keys are in lower case, so 'MP3' has to be converted before the lookup.
  const extension = getExtension(url).toLowerCase();
  // Asks for own keys only; a plain lookup of 'constructor' would find what every object inherits.
  return Object.hasOwn(mimeTypes, extension)
    ? (mimeTypes[extension] ?? '')
    : 'application/octet-stream';
};
