import { useQuery, type UseQueryResult } from '@tanstack/react-query';
import { getEndpointUrlFullPath } from '@/api/endpoints';
import { fetchWrapper } from '@/api/request';
import { getBackendStation, getRadioAPI } from '@/config/getters';
import { addDays, readStationTime } from '@/config/stationTime';
import { useToday } from '@/config/useToday';
import { type PlaylistTrack } from '@/player/types';
import { type Day } from './days';
import { transformPlaylistTrack } from './nowPlaying';
import { readTracks } from './radioAnswers';
import { usePlaylistsQuery } from './streams';

export type PlayedTrack = PlaylistTrack & { starttime: number };

export type PlaylistDayResult = {
  playlist: PlayedTrack[];
  /** HTTP status; 0 if there was no answer. */
  status: number;
  /** The stream has no list of played tracks, so no request was sent. */
  isError: boolean;
};

/** Enough for a whole day of short songs. */
const MOST = 400;

const MINUTE = 60_000;
/** Today's list grows with every song; the lists of past days rarely change. */
const todaysTimes = { gcTime: MINUTE, staleTime: MINUTE / 3 };
const pastTimes = { gcTime: 60 * MINUTE, staleTime: 5 * MINUTE };
const RETRY_MS = 15_000;

const getAddress = (playlistUrl: string, day: Day, limit: number): string => {
  const { url, endpoints } = getRadioAPI();
  const { path, params = [] } = endpoints['playlist-period'] ?? {};
  const from = readStationTime(day);
  const to = readStationTime(addDays(day, 1)) - 1;
  const query = { from, to, takeId: '', limit };
  const values = { station: getBackendStation() };
  return getEndpointUrlFullPath(url, path, params, values, query, playlistUrl, true);
};

/** A song without a start time can't be sorted into the day, so it is dropped. */
const keepTimed = (entry: PlaylistTrack): PlayedTrack[] => {
  const track = transformPlaylistTrack(entry);
  return track && Number.isFinite(track.starttime) ? [track as PlayedTrack] : [];
};

const requestPlaylist = async (
  day: Day,
  playlistUrl: string | undefined,
  limit = MOST,
): Promise<PlaylistDayResult> => {
  if (!playlistUrl) return { playlist: [], status: 0, isError: true };
  const { data, status } = await fetchWrapper<unknown>(getAddress(playlistUrl, day, limit));
  const tracks = readTracks(data).flatMap(keepTimed);
  // The service may send a song twice; the duplicate would leave a gap in the list.
  const each = new Map(tracks.map((track) => [`${track.takeId}-${track.starttime}`, track]));
  return { playlist: [...each.values()], status, isError: false };
};

type PlaylistQueryOptions = {
  /** Today, if not given. */
  day?: Day;
  streamUUID?: string;
  limit?: number;
};

/** The songs that a stream has played on a day, the latest first. */
export const usePlaylistQuery = (
  { day: askedDay, streamUUID, limit }: PlaylistQueryOptions,
  enabled = true,
): UseQueryResult<PlaylistDayResult> => {
  const today = useToday();
  const day = askedDay ?? today;
  const isToday = day === today;
  const { data: streams } = usePlaylistsQuery();
  const playlistUrl = streams?.find(({ uuid }) => uuid === streamUUID)?.playlistUrl;
  return useQuery({
    queryKey: ['PlaylistKey', day, streamUUID, limit],
    queryFn: () => requestPlaylist(day, playlistUrl, limit),
    ...(isToday ? todaysTimes : pastTimes),
    // A past day is only requested again if it couldn't be loaded before.
    refetchOnReconnect: ({ state }) => isToday || state.data === undefined,
    // The list is requested once for each song, so after a failure it would lack the new one.
    refetchInterval: ({ state }) =>
      isToday && state.status === 'error' && state.data !== undefined ? RETRY_MS : false,
    enabled: Boolean(playlistUrl) && enabled,
    // Another day's list may stay until the new one has come, but never that of another stream.
    placeholderData: (before, query) => (query?.queryKey[2] === streamUUID ? before : undefined),
  });
};
