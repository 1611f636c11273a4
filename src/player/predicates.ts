import { getHTTPS } from '@/api/https';
import { getLockscreenDefaultImage, qrxImageParser } from '@/api/images';
import { CDSStreamTypeEnum } from '@/api/model';
import type { PlayerTrack } from './types';

type Track = PlayerTrack | null | undefined;

const isOfKind = (track: Track, kind: string, types: readonly (string | undefined)[]): boolean =>
  track ? Boolean(track.id?.includes(kind)) || types.includes(track.streamType) : false;

export const trackIsLiveStream = (track: Track): boolean =>
  isOfKind(track, 'live', [CDSStreamTypeEnum.Live, CDSStreamTypeEnum.LiveGeneric]);

export const trackIsLoopStream = (track: Track): boolean =>
  isOfKind(track, 'loop', [CDSStreamTypeEnum.Loop, CDSStreamTypeEnum.LoopGeneric]);

export const trackIsStream = (track: Track): boolean =>
  trackIsLiveStream(track) || trackIsLoopStream(track);

/** True if the play history saves the position, so that the next start resumes there. */
export const trackHasPlace = (track: Track): boolean =>
  !trackIsStream(track) && !track?.isLiveReport;

/** True for streams that the lock screen and headset buttons stop instead of pausing. */
export const trackStopsOnPause = (track: Track): boolean =>
  track?.streamType === CDSStreamTypeEnum.Live || track?.streamType === CDSStreamTypeEnum.Loop;

const ENDLESS: readonly (string | undefined)[] = [
  CDSStreamTypeEnum.Live,
  CDSStreamTypeEnum.LiveGeneric,
  CDSStreamTypeEnum.Loop,
  CDSStreamTypeEnum.LoopGeneric,
];

/** True for audio that is sent live: it has no end, and what was loaded earlier is outdated. */
export const trackIsEndless = (track: Track): boolean =>
  ENDLESS.includes(track?.streamType) || track?.isLiveReport === true;

export const trackIsSeekable = (track: Track): boolean =>
  !trackIsLoopStream(track) && !track?.url?.includes('icecast');

export const trackHasTeaser = (track: Track): boolean => {
  if (!track) return false;
  return trackIsLiveStream(track)
    ? track.hasepg === true
    : (track.teaserText?.length ?? 0) > 0 && track.teaserTitle !== '';
};

export const getArtworkForTrack = (track: PlayerTrack, format = 'square-m'): string =>
  getHTTPS(
    qrxImageParser(
      trackIsLiveStream(track) || !track.artwork ? getLockscreenDefaultImage() : track.artwork,
      format,
    ),
  );
