/*
 * Shows the latest few tracks of the stream that is playing. The current take id from the radio
 * text does two jobs: it marks the matching row, and each change of it makes the playlist reload.
 * The template only draws what it is given, while the component below it fetches and decides
 * whether anything appears.
 */
import { voidPromise } from '@radio/toolkit';
import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import { useCurrentTrackEPG } from '@/player/hooks';
import { useRadioTextQuery } from '@/player/radio/nowPlaying';
import { type PlayedTrack, usePlaylistQuery } from '@/player/radio/playedTracks';
import { RowGuard } from '@/rows/RowGuard';
import { findStart } from './hourSections';
import { PlaylistItem } from './PlaylistItem';

/**
 * Only limits the request; numbering and the end of the timeline follow the tracks that really
 * arrive.
 */
const LENGTH = 3;

type PreviewProps = { data: readonly PlayedTrack[]; currentTakeId?: string | null };

/**
 * The key joins id and start time, because the same take can be played twice.
 */
export const PlaylistPreviewTemplate = ({ data, currentTakeId }: PreviewProps) => (
  <View testID="playlist-preview">
    {data.map((track, index) => (
      <RowGuard key={`${track.takeId}-${track.starttime}`} row={track} id={track.takeId}>
        <PlaylistItem
          {...track}
          coverBaseUrl={track.cover?.baseUrl}
          itemLength={data.length}
          index={index}
          first={index === 0}
          last={index === data.length - 1}
          isCurrentlyPlaying={Boolean(currentTakeId) && track.takeId === currentTakeId}
          currentStart={findStart(data, currentTakeId)}
          forceDefaultLayout
          transparent
        />
      </RowGuard>
    ))}
  </View>
);

/** The latest tracks of the current stream. */
export const PlaylistPreview = () => {
  const streamUUID = useCurrentTrackEPG()?.uuid;
  const query = usePlaylistQuery({ streamUUID, limit: LENGTH });
  const { data: radioText } = useRadioTextQuery({ streamUUID });
  const currentTakeId = radioText?.takeId;

  // As an effect event it sees the latest query without being a dependency of the effect. With
  // cancelRefetch false, a request already under way is kept instead of being started again.
  const refresh = useEffectEvent(() => voidPromise(query.refetch({ cancelRefetch: false })));
  useEffect(() => {
    // Undefined means that there is no radio text yet. Null passes, so the end of a track without
    // a successor reloads too.
    if (currentTakeId !== undefined) refresh();
  }, [streamUUID, currentTakeId]);

  const tracks = query.data?.playlist ?? [];
  // An empty element would leave a gap in the player.
  if (query.isError || tracks.length === 0) return null;
  return <PlaylistPreviewTemplate data={tracks} currentTakeId={currentTakeId} />;
};
