import { CustomError, handleError } from '@radio/toolkit';
import { keepPreviousData, useQuery, type UseQueryResult } from '@tanstack/react-query';
import { getEndpointUrlFullPath } from '@/api/endpoints';
import { CDSStreamTypeEnum } from '@/api/model';
import { queryClient } from '@/api/queryClient';
import { fetchWrapper } from '@/api/request';
import { getBackendStation, getRadioAPI } from '@/config/getters';
import { selectEndpointConfig } from '@/config/selectors';
import type { PlaylistStream, StationStream } from '@/player/types';
import { hasConnection } from '@/signals/connectivity';
import { useAppSelector } from '@/store/hooks';
import {
  selectHasRegionalStream,
  selectRegionalStreamSelected,
  selectSelectedStreamUuid,
} from '@/store/slices/stationStreamsSlice';
import { store } from '@/store/store';
import { readStreams } from './radioAnswers';

const getStationStreams = async (): Promise<StationStream[]> => {
  const { url, endpoints } = getRadioAPI();
  const { path, params = [] } = endpoints.livestreams ?? {};
  const address = getEndpointUrlFullPath(url, path, params, { station: getBackendStation() }, {});
  const streams = readStreams((await fetchWrapper<unknown>(address)).data);
  // Every station has streams: an empty list must not replace the known one, and is asked for again.
  if (streams.length === 0) throw new Error('The answer contains no streams');
  return streams;
};

const stationStreamsQuery = {
  queryKey: ['stationStreamsQueryKey'],
  queryFn: getStationStreams,
  staleTime: 300_000,
};

/** Without the list no card of a stream can play, so a failed request is repeated. */
const RETRY_MS = 15_000;

export const useStationStreamsQuery = <Data = StationStream[]>({
  select,
}: { select?: (streams: StationStream[]) => Data } = {}): UseQueryResult<Data> =>
  useQuery({
    ...stationStreamsQuery,
    refetchOnReconnect: true,
    refetchInterval: ({ state }) =>
      state.status === 'error' && hasConnection() ? RETRY_MS : false,
    placeholderData: keepPreviousData,
    select,
  });

const getKnownStreams = (): StationStream[] | undefined =>
  queryClient.getQueryData(stationStreamsQuery.queryKey);

export const fetchStationStreamsQuery = async (): Promise<StationStream[]> => {
  try {
    return await queryClient.fetchQuery(stationStreamsQuery);
  } catch (error) {
    handleError(new CustomError(error), {
      topic: 'useStationStreamQuery:fetchStationStreamsQuery',
      level: 'warning',
    });
    // The streams themselves may well play.
    return getKnownStreams() ?? [];
  }
};

/** Asks for the list anew, and rejects without an answer. */
export const fetchCurrentStreams = (): Promise<StationStream[]> =>
  queryClient.fetchQuery({ ...stationStreamsQuery, staleTime: 0 });

/** True for every stream until the station's list has arrived. */
export const isStationStream = (uuid: string | undefined): boolean =>
  getKnownStreams()?.some((stream) => stream.uuid === uuid) ?? true;

/** For a press that has just requested the list, before any component is drawn with it. */
export const hasLiveStreams = (): boolean =>
  getKnownStreams()?.some(({ streamType }) => streamType === CDSStreamTypeEnum.Live) ?? false;

const toPlaylists = (streams: StationStream[]): PlaylistStream[] =>
  streams
    .flatMap(({ uuid, teaser, position, playlistUrl }) =>
      playlistUrl
        ? [
            {
              uuid,
              name: teaser?.title,
              postion: position,
              // The address for a period of time instead of the latest titles.
              playlistUrl: playlistUrl.replace('recent', 'period'),
            },
          ]
        : [],
    )
    .sort((a, b) => (a.postion ?? 0) - (b.postion ?? 0));

export const usePlaylistsQuery = (): UseQueryResult<PlaylistStream[]> =>
  useStationStreamsQuery({ select: toPlaylists });

/**
 * The stream whose played tracks are listed: the chosen one, or the station's first. A chosen event
 * stream may have ended in the meantime.
 */
export const useListedStream = (chosenUuid?: string): PlaylistStream | undefined => {
  const { data: streams } = usePlaylistsQuery();
  return streams?.find(({ uuid }) => uuid === chosenUuid) ?? streams?.[0];
};

export const getLiveStreams = async (): Promise<StationStream[]> =>
  (await fetchStationStreamsQuery()).filter(
    ({ streamType }) => streamType === CDSStreamTypeEnum.Live,
  );

/** Event streams are live too, but belong to no region. */
export const isEventStream = (stream?: StationStream): boolean =>
  stream?.parameters?.eventStream === 'true';

const isStationProgramme = (stream?: StationStream): boolean =>
  stream?.streamType === CDSStreamTypeEnum.Live && !isEventStream(stream);

/**
 * Finds a stream by its uuid. If it is one of the station's live programmes and the listener has
 * chosen a region, the stream of that region is returned instead.
 */
export const findMatchingStreamByUuid = (
  uuid: string | undefined,
  streams: readonly StationStream[] = [],
  hasRegional = false,
  selectedUuid?: string | null,
): StationStream | undefined => {
  const asked = streams.find((stream) => stream.uuid === uuid);
  if (!hasRegional || !selectedUuid || !isStationProgramme(asked)) return asked;
  const isChosen = ({ uuid: id, streamType }: StationStream): boolean =>
    id === selectedUuid && streamType === CDSStreamTypeEnum.Live;
  return streams.find(isChosen) ?? asked;
};

interface Selection {
  requiresSelection?: boolean;
}

const pickStream = (
  streams: readonly StationStream[],
  hasRegional: boolean,
  selectedUuid: string | null | undefined,
  { requiresSelection = false }: Selection,
): StationStream | null => {
  const chosen = hasRegional && streams.find(({ uuid }) => uuid === selectedUuid);
  if (chosen) return chosen;
  return requiresSelection && !selectedUuid ? null : (streams[0] ?? null);
};

export const getSelectedStream = async (
  selection: Selection = {},
): Promise<StationStream | null> => {
  const streams = await fetchStationStreamsQuery();
  const state = store.getState();
  return pickStream(
    streams,
    selectHasRegionalStream(state),
    selectSelectedStreamUuid(state),
    selection,
  );
};

export const useSelectedStream = (selection: Selection = {}): StationStream | null => {
  const { data: streams = [] } = useStationStreamsQuery();
  return pickStream(
    streams,
    useAppSelector(selectHasRegionalStream),
    useAppSelector(selectSelectedStreamUuid),
    selection,
  );
};

export const useStream = (uuid?: string): StationStream | undefined => {
  const { data: streams } = useStationStreamsQuery();
  const hasRegional = useAppSelector(selectHasRegionalStream);
  const selectedUuid = useAppSelector(selectSelectedStreamUuid);
  return uuid ? findMatchingStreamByUuid(uuid, streams, hasRegional, selectedUuid) : undefined;
};

/** Always true for a station without regions. */
export const hasSelectedStream = (): boolean => {
  const state = store.getState();
  return !selectHasRegionalStream(state) || Boolean(selectSelectedStreamUuid(state));
};

/**
 * True if the listener must choose a region before the live stream can play. Only the station's own
 * programme has regions; `uuid` tells whether a live stream is that.
 */
export const isRegionMissing = (uuid?: string): boolean => {
  const streams = uuid ? getKnownStreams() : undefined;
  if (streams && !isStationProgramme(streams.find((stream) => stream.uuid === uuid))) return false;
  const state = store.getState();
  const { checkRegionalStreams } = selectEndpointConfig(state).configFlags;
  const isUnconfirmed = checkRegionalStreams && !selectRegionalStreamSelected(state);
  return selectHasRegionalStream(state) && (!selectSelectedStreamUuid(state) || isUnconfirmed);
};
