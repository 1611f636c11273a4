import { parseRecord } from '@radio/toolkit';
import type { VideoMediaCollection, VideoPlayerConfig, VideoPlayerState } from './types';

/** The data that the player needs from the two JSON texts, on phones and in browsers. */
export interface VideoSource {
  url: string;
  title: string;
  poster?: string;
  isLive: boolean;
  isAutoplay: boolean;
  startSeconds: number;
  subtitles: string[];
}

/** Reads the fields of a JSON text; none from a broken one. */
export const parse = <Value>(text: string): Partial<Value> =>
  (parseRecord(text) ?? {}) as Partial<Value>;

/** The picture service's name for the wide format. */
const POSTER_FORMAT = 'HDready';

export const readVideoSource = (pc: string, mc: string): VideoSource => {
  const { generic = {} } = parse<VideoPlayerConfig>(pc);
  const { meta, streams, subtitles, live } = parse<VideoMediaCollection>(mc);
  const main = streams?.find(({ kind }) => kind === 'main') ?? streams?.[0];
  const poster = meta?.images?.find(({ kind }) => kind === 'preview')?.url;
  return {
    url: main?.media[0]?.url ?? '',
    title: meta?.title ?? '',
    poster: poster?.replace(/%%FORMAT%%|FORMATVARIANT/, POSTER_FORMAT),
    isLive: live !== undefined,
    isAutoplay: generic.isAutoplay ?? false,
    startSeconds: generic.vodStartSeconds ?? 0,
    subtitles: (subtitles ?? []).flatMap(({ sources }) => sources.map(({ url }) => url)),
  };
};

export const initialVideoState: VideoPlayerState = {
  isPlaying: false,
  isBuffering: false,
  isAtEnd: false,
  isLive: false,
  isAudio: false,
  isFullscreen: false,
  currentTime: 0,
  duration: 0,
  isRemotePlayback: false,
  libVersionNumber: '0',
};
