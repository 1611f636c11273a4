/*
 * Fills up partial track records, converts durations between text and seconds, and tells whether a
 * document's audio may still be played.
 */
import { findMedia, getMediaOwner } from '@/api/containedMedia';
import { type CDSDocument } from '@/api/model';
import { PLACEHOLDER_IMAGE_URL } from '@/config/buildSettings';
import { deviceFacts } from '@/platform/deviceFacts';
import type { PlayerTrack } from './types';

/** Seconds behind live from which on a live stream counts as delayed. */
export const PLAYER_IS_DELAYED_THRESHOLD = deviceFacts.os === 'ios' ? 5 : 20;

/**
 * `partial` may replace any default, the id included. The type comes last, so that an explicit
 * undefined also becomes "default".
 */
export const constructTrack = (partial: Partial<PlayerTrack> & { url: string }): PlayerTrack => ({
  id: `track-id-${partial.url}`,
  uuid: '',
  title: '',
  artist: '',
  album: '',
  genre: '',
  date: '',
  artwork: `${PLACEHOLDER_IMAGE_URL}/150?text=Album+from+Player`,
  ...partial,
  type: partial.type ?? 'default',
});

const HOUR = 3600;

const twoDigits = (value: number): string => String(Math.floor(value)).padStart(2, '0');

/** "01:02:03" or "02:03" in seconds; 0 if the text isn't a duration. */
export const parseDuration = (text = ''): number =>
  text.split(':').reduce((seconds, part) => 60 * seconds + (Number(part) || 0), 0);

/**
 * From an hour on, the short form drops the seconds: 3725 gives "01:02", or "01:02 Std." with its
 * unit, and "01:02:05" when long. 90 gives "01:30".
 */
export const secondsToString = (seconds: number, long = false, unit = false): string => {
  const isLong = seconds >= HOUR;
  const [hours, minutes, rest] = [
    twoDigits(seconds / HOUR),
    twoDigits((seconds % HOUR) / 60),
    twoDigits(seconds % 60),
  ];
  const short = isLong ? `${hours}:${minutes}` : `${minutes}:${rest}`;
  const text = long ? `${hours}:${minutes}:${rest}` : short;
  if (!unit) return text;
  return `${text} ${isLong ? 'Std.' : 'Min.'}`;
};

export const durationToString = (
  duration: number,
  { long = false, unit = false }: { long?: boolean; unit?: boolean } = {},
): string => secondsToString(duration, long, unit);

/**
 * An audio without an end date counts as valid, and so does a missing one. At `validTo` itself it
 * is already over.
 */
export const audioIsValid = (document?: CDSDocument | null): boolean => {
  const { validTo } = findMedia(getMediaOwner(document), 'audio') ?? {};
  return !validTo || Date.now() < validTo;
};
