import { CustomError, handleError } from '@radio/toolkit';
import { keepPreviousData, useQuery, type UseQueryResult } from '@tanstack/react-query';
import { getEndpointUrlFullPath } from '@/api/endpoints';
import { getStreamDefaultImage } from '@/api/images';
import { isGone } from '@/api/isGone';
import { queryClient } from '@/api/queryClient';
import { fetchWrapper, fetchWrapperCached, requestPresets } from '@/api/request';
import { getMaxiPlayerScreenTexts, getRadioAPI } from '@/config/getters';
import { type Instant, readStationTime, toDay } from '@/config/stationTime';
import type {
  EpgEntry,
  EpgOnAirResult,
  Moderator,
  PlaylistTrack,
  RadioTextResult,
} from '@/player/types';
import { readGuide, readRadioText, readTrack } from './radioAnswers';
import { useStationStreamsQuery } from './streams';

const POLL_MS = 10_000;
const GUIDE_POLL_MS = 60_000;
const SONG_RETRIES = 2;
const SONG_RETRY_MS = 5_000;

export const epgDefaultModerators = (): Moderator[] => [
  {
    image: { baseUrl: getStreamDefaultImage(), title: 'Default image', alt: 'Default image' },
    link: '',
    funktion: '',
    firstname: '',
    lastname: '',
  },
];

export const epgDefault = (): EpgEntry => ({
  epgId: 'failed',
  moderatoren: epgDefaultModerators(),
  sendetitel: '',
  broadcastImage: { baseUrl: getStreamDefaultImage(), title: '', alt: 'alt' },
  startTime: '2021-09-08T23:03:00',
  endTime: '2021-09-09T06:00:00',
  moderatorenhinweis: '',
});

/** "mit Anna Schmidt und Jens Meier" */
export const buildModeratorsPhrase = (moderators: readonly Moderator[] = []): string => {
  const names = moderators
    // Some editors write "mit" into the name.
    .map(({ firstname, lastname }) =>
      `${(firstname ?? '').replace(/^mit /, '')} ${lastname ?? ''}`.trim(),
    )
    // The guide may list a presenter without a name, and the programme would end with "mit".
    .filter(Boolean);
  return names.length > 0
    ? `${getMaxiPlayerScreenTexts().moderatorStart} ${names.join(' und ')}`
    : '';
};

export const getModerator = (onAir?: EpgOnAirResult): string =>
  buildModeratorsPhrase(
    onAir?.epg.moderatoren?.filter(({ funktion }) => funktion === 'Moderation'),
  );

export const getTitle = (onAir?: EpgOnAirResult): string => onAir?.epg.sendetitel ?? '';

/** Without a programme on air the result holds default texts and images, which must not be shown. */
export const getRunning = (onAir?: EpgOnAirResult): EpgOnAirResult | undefined =>
  onAir && onAir.index >= 0 ? onAir : undefined;

const requestRadioText = async (address?: string): Promise<RadioTextResult> => {
  if (!address) return { radioText: '', takeId: null };
  const { data, headers } = await fetchWrapperCached<string>(address, requestPresets.text, 10);
  return { radioText: readRadioText(data), takeId: headers.takeid ?? null };
};

interface StreamQueryOptions<Source, Data> {
  streamUUID?: string;
  select?: (value: Source) => Data;
}

export const useRadioTextQuery = <Data = RadioTextResult>({
  select,
  streamUUID,
}: StreamQueryOptions<RadioTextResult, Data> = {}): UseQueryResult<Data> => {
  const { data: streams = [] } = useStationStreamsQuery();
  // A stream without a radio text must not use the first stream's, which names another song.
  const address = (streams.find(({ uuid }) => uuid === streamUUID) ?? streams[0])?.radioTxtUrl;
  return useQuery({
    queryKey: ['RadioText', streamUUID],
    queryFn: () => requestRadioText(address),
    enabled: Boolean(address),
    // `fetchWrapperCached` already caches the answer.
    staleTime: 0,
    refetchInterval: POLL_MS,
    refetchOnReconnect: true,
    select,
  });
};

/** Editors may publish a music title under another name than its own. */
export const transformPlaylistTrack = (track?: PlaylistTrack | null): PlaylistTrack | null =>
  track ? { ...track, title: track.publicationTitle || track.title || '' } : null;

const requestPlaylistTrack = async (takeId?: string | null): Promise<PlaylistTrack | null> => {
  if (!takeId) return null;
  const { url, endpoints } = getRadioAPI();
  const { path, params = [] } = endpoints.track ?? {};
  const address = getEndpointUrlFullPath(url, path, params, { takeId });
  const { data } = await fetchWrapper<unknown>(address);
  return transformPlaylistTrack(readTrack(data));
};

const readTakeId = ({ takeId }: RadioTextResult): string | null => takeId;

export const usePlaylistTrackQuery = <Data = PlaylistTrack | null>({
  select,
  streamUUID,
}: StreamQueryOptions<PlaylistTrack | null, Data> = {}): UseQueryResult<Data> => {
  const { data: takeId } = useRadioTextQuery({ streamUUID, select: readTakeId });
  return useQuery({
    queryKey: ['PlaylistTrackQueryKey', streamUUID, takeId],
    queryFn: () => requestPlaylistTrack(takeId),
    enabled: Boolean(takeId),
    refetchOnReconnect: true,
    // A song is requested only once, so after a failure it would have no title until it is over.
    retry: (failures, error) => failures < SONG_RETRIES && !isGone(error),
    retryDelay: SONG_RETRY_MS,
    // Between two songs there is none, or the last one would come back until the next is loaded.
    initialData: takeId ? undefined : null,
    // The previous song stays until the new one is loaded, but never the song of another stream.
    placeholderData: (before, query) => (query?.queryKey[1] === streamUUID ? before : undefined),
    select,
  });
};

/** Listeners of this station don't need the repeats on other stations. */
const keepOwnRepeats = ({ wiederholungen, ...entry }: EpgEntry): EpgEntry => {
  const own = wiederholungen?.filter(({ station }) => station === entry.station) ?? [];
  return own.length > 0 ? { ...entry, wiederholungen: own } : entry;
};

const requestEpg = async (day?: string, epgBaseUrl?: string): Promise<EpgEntry[]> => {
  if (!day || !epgBaseUrl) return [];
  const { data } = await fetchWrapper<unknown>(`${epgBaseUrl}/${day}`);
  return readGuide(data).map(keepOwnRepeats);
};

export const fetchEpgQuery = async ({
  day,
  epgBaseUrl,
}: {
  day?: Instant;
  epgBaseUrl?: string;
}): Promise<EpgEntry[]> => {
  const dayText = day && toDay(day);
  const queryKey = ['EpgQueryKey', epgBaseUrl, dayText];
  try {
    return await queryClient.fetchQuery({
      queryKey,
      queryFn: () => requestEpg(dayText, epgBaseUrl),
      staleTime: 0,
    });
  } catch (error) {
    handleError(new CustomError(error), { topic: 'useEpgQuery:fetchEpgQuery' });
    // The day's guide seldom changes: who rides into a tunnel still sees what is on air.
    return queryClient.getQueryData<EpgEntry[]>(queryKey) ?? [];
  }
};

export const findOnAir = (entries: readonly EpgEntry[], now: number): EpgOnAirResult => {
  const index = entries.findIndex(
    ({ startTime, endTime }) => readStationTime(startTime) <= now && now < readStationTime(endTime),
  );
  const epg = entries[index] ?? epgDefault();
  const moderators = epg.moderatoren ?? epgDefaultModerators();
  return { epg, index, mods: { metaContainerModerator: buildModeratorsPhrase(moderators) } };
};

const requestOnAir = async (
  epgBaseUrl: string | undefined,
  minutesBehind: number,
): Promise<EpgOnAirResult> => {
  const heard = Date.now() - minutesBehind * 60_000;
  return findOnAir(await fetchEpgQuery({ day: heard, epgBaseUrl }), heard);
};

/** The programme guide of a stream; without a uuid, of the station's first stream. */
const useGuideAddress = (streamUUID?: string): string | undefined => {
  const { data: streams = [] } = useStationStreamsQuery();
  const stream = streamUUID ? streams.find(({ uuid }) => uuid === streamUUID) : streams[0];
  return stream?.parameters?.programmUrl;
};

export const useEpgOnAirQuery = ({
  streamUUID,
  onlyForLiveIndex = false,
  minutesBehind = 0,
}: {
  streamUUID?: string;
  onlyForLiveIndex?: boolean;
  /** For a delayed stream: returns the programme that was on air this many minutes ago. */
  minutesBehind?: number;
} = {}): UseQueryResult<EpgOnAirResult> => {
  const epgBaseUrl = useGuideAddress(streamUUID);
  return useQuery({
    queryKey: ['EpgOnAir', epgBaseUrl, ...(minutesBehind > 0 ? [minutesBehind] : [])],
    queryFn: () => requestOnAir(epgBaseUrl, minutesBehind),
    placeholderData: (before, query) => (query?.queryKey[1] === epgBaseUrl ? before : undefined),
    refetchInterval: onlyForLiveIndex ? POLL_MS : GUIDE_POLL_MS,
    // A guide that couldn't be loaded counts as a programme without a name, not as a failure.
    refetchOnReconnect: 'always',
  });
};

export const useEpgQuery = ({
  streamUUID = '',
  day = new Date(),
  isShown = true,
}: { streamUUID?: string; day?: Instant; isShown?: boolean } = {}): UseQueryResult<EpgEntry[]> => {
  const epgBaseUrl = useGuideAddress(streamUUID);
  const dayText = toDay(day);
  return useQuery({
    queryKey: ['EpgQueryKey', epgBaseUrl, dayText],
    queryFn: () => requestEpg(dayText, epgBaseUrl),
    enabled: Boolean(epgBaseUrl),
    refetchInterval: isShown ? POLL_MS : false,
    refetchIntervalInBackground: true,
    placeholderData: keepPreviousData,
  });
};
