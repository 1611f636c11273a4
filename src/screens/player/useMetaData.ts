/*
 * Gathers what is known about the current track from the track itself, the station's streams, the
 * radio text and the playlist. The hook runs the queries and drops texts that don't fit a delayed
 * stream; buildMetaData then adds the flags and the titles that suit the kind of track.
 */
import { useMemo } from 'react';
import { CDSStreamTypeEnum } from '@/api/model';
import { selectPlayerTrackParts } from '@/config/selectors';
import { useCurrentTrackEPG, useMinutesBehind } from '@/player/hooks';
import { usePlaylistTrackQuery, useRadioTextQuery } from '@/player/radio/nowPlaying';
import { useSelectedStream, useStationStreamsQuery } from '@/player/radio/streams';
import { type PlayerTrack, type RadioTextResult } from '@/player/types';
import { useAppSelector } from '@/store/hooks';
import { joinTrackParts, type PlayerMetaData } from '@/components/player/metaLines';

/**
 * Defined outside the hook, so the query gets the same function at every render.
 */
const readRadioText = ({ radioText }: RadioTextResult): string => radioText;

/**
 * With programme data, the title on air serves as both programme and title. A generic track has
 * just its title, and other tracks give undefined.
 */
const getLiveEpg = (track: PlayerTrack): PlayerMetaData['liveEpg'] => {
  const { hasepg, moderators, onAirTitle, isGeneric, title } = track;
  if (hasepg) return { moderators, program: onAirTitle, title: onAirTitle };
  return isGeneric ? { title } : undefined;
};

type Sources = Pick<PlayerMetaData, 'playlistTrack' | 'radioText' | 'livestream'> & {
  isOfStation: boolean;
};

/**
 * A live stream gets liveEpg; a loop or an audio gets onDemandEpg. A stream that isn't among the
 * station's gets temporaryStream as well. Without a track the flags are false and none of the
 * three is set.
 */
const buildMetaData = (
  track: PlayerTrack | null,
  { isOfStation, ...known }: Sources,
): PlayerMetaData => {
  const isLive = track?.streamType === CDSStreamTypeEnum.Live;
  const isLoop = track?.streamType === CDSStreamTypeEnum.Loop;
  const isStream = isLive || isLoop;
  const isTemporaryStream = isStream && !isOfStation;
  const own = track && { title: track.title, program: track.artist };
  return {
    ...known,
    isLive,
    isLoop,
    isStream,
    isGeneric: track?.isGeneric ?? false,
    isTemporaryStream,
    ...(own && isTemporaryStream ? { temporaryStream: own } : null),
    ...(own && !isLive ? { onDemandEpg: own } : null),
    ...(track && isLive ? { liveEpg: getLiveEpg(track) } : null),
  };
};

/** All known data about the current track, for the player's texts. */
export const useMetaDataFromCurrentTrack = (): PlayerMetaData => {
  const track = useCurrentTrackEPG();
  const { data: streams } = useStationStreamsQuery();
  const selectedStream = useSelectedStream();
  // Undefined also until the list of streams has loaded; the selected stream then stands in for
  // the name and the radio text.
  const ownStream = streams?.find(({ uuid }) => uuid === track?.uuid);
  // Other streams can play without being selected: the texts describe the current one.
  const stream = ownStream ?? selectedStream;
  const { data: radioText } = useRadioTextQuery({
    streamUUID: stream?.uuid,
    select: readRadioText,
  });
  const { data: title } = usePlaylistTrackQuery({ streamUUID: track?.uuid });
  const parts = useAppSelector(selectPlayerTrackParts);
  // Both name the current song, which a delayed stream hasn't reached yet.
  const isLate = useMinutesBehind() > 0;

  // An empty radio text becomes undefined, the same as none.
  return useMemo(
    () =>
      buildMetaData(track, {
        isOfStation: Boolean(ownStream),
        playlistTrack: title && !isLate ? joinTrackParts(title, parts) : undefined,
        radioText: isLate ? undefined : radioText || undefined,
        livestream: stream ? { name: stream.teaser?.title } : undefined,
      }),
    [isLate, ownStream, parts, radioText, stream, title, track],
  );
};
