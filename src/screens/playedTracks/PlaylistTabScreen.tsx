import { useIsFocused, useScrollToTop } from '@react-navigation/native';
import { voidPromise } from '@radio/toolkit';
import { useEffect, useEffectEvent, useMemo } from 'react';
import { useReadingStart } from '@/components/a11y/screenReader';
import { type DayPage } from '@/navigation/dayTabs/DayTabs';
import { useLatestRef } from '@/platform/shared/useLatestRef';
import { type Day } from '@/player/radio/days';
import { useRadioTextQuery } from '@/player/radio/nowPlaying';
import { usePlaylistQuery } from '@/player/radio/playedTracks';
import { usePlaylistsQuery } from '@/player/radio/streams';
import { type RadioTextResult } from '@/player/types';
import { useTopOfList } from '@/rows/useListTop';
import { mutatePlaylistArrayToPlaylistMultiArray } from './hourSections';
import { Playlist, type PlaylistRow } from './PlaylistTemplate';

const FOCUS_DELAY_MS = 800;

const readTakeId = ({ takeId }: RadioTextResult): string | null => takeId;

type PlaylistTabScreenProps = DayPage & { date: Day; streamUUID?: string };

/** One day of a stream's played tracks. */
export const PlaylistTabScreen = (props: PlaylistTabScreenProps) => {
  const { date, streamUUID, insets, keepHeader } = props;
  const { listRef, scrollToTop } = useTopOfList<PlaylistRow>(insets);
  const isFocused = useIsFocused();
  const query = usePlaylistQuery({ day: date, streamUUID }, isFocused);
  const { data: currentTakeId } = useRadioTextQuery({ streamUUID, select: readTakeId });
  const streams = usePlaylistsQuery();
  // A page that doesn't have the focus yet hasn't requested its tracks.
  const isToCome = streams.isPending || (!isFocused && !streams.isError);
  const isLoading = query.isPending && !query.isPaused && (query.isFetching || isToCome);
  const playlist = query.data?.playlist;
  const sections = useMemo(
    () => mutatePlaylistArrayToPlaylistMultiArray(playlist ?? []),
    [playlist],
  );

  const hourCount = sections.length;
  // With a new hour the list begins at its top again, where nobody could scroll back to the header.
  useEffect(() => {
    if (isFocused) keepHeader();
  }, [hourCount, isFocused, keepHeader]);

  // The navigation itself would scroll to 0, where an iPhone's header covers the latest tracks.
  useScrollToTop(useLatestRef({ scrollToTop }));

  const refresh = useEffectEvent(() => voidPromise(query.refetch({ cancelRefetch: false })));
  // A new track on air makes the list longer. Hidden days reload too, to be right when shown.
  useEffect(() => {
    if (currentTakeId !== undefined) refresh();
  }, [currentTakeId]);

  useReadingStart(() => listRef.current?.getNativeScrollRef(), {
    isOpen: isFocused,
    delayMs: FOCUS_DELAY_MS,
  });

  return (
    <Playlist
      insets={insets}
      listRef={listRef}
      items={sections}
      currentTakeId={currentTakeId}
      isLoading={isLoading}
      onRefresh={() => voidPromise(streams.data ? query.refetch() : streams.refetch())}
    />
  );
};
