import { toClock } from '@/config/stationTime';
import { type PlayedTrack } from '@/player/radio/playedTracks';

export type PlaylistHourSection = {
  /** The hour, 0 to 23. */
  title: string;
  data: PlayedTrack[];
};

const HOURS = Array.from({ length: 24 }, (_, index) => String(23 - index));

const getHour = ({ starttime }: PlayedTrack): string => String(Number.parseInt(toClock(starttime)));

/** The day's hours in the station's time zone, latest first; hours without tracks are left out. */
export const mutatePlaylistArrayToPlaylistMultiArray = (
  tracks: readonly PlayedTrack[],
): PlaylistHourSection[] => {
  const hours = new Map<string, PlayedTrack[]>();
  for (const track of tracks) {
    const hour = getHour(track);
    const others = hours.get(hour);
    if (others) others.push(track);
    else hours.set(hour, [track]);
  }
  return HOURS.flatMap((title) => {
    const data = hours.get(title);
    return data ? [{ title, data }] : [];
  });
};

/** The start of the track with this id; undefined if it isn't listed. */
export const findStart = (
  tracks: readonly PlayedTrack[],
  takeId?: string | null,
): number | undefined => tracks.find((track) => takeId && track.takeId === takeId)?.starttime;
