import { useRoute } from '@react-navigation/native';
import { Background } from '@/components/layout/Background';
import { DayTabs } from '@/navigation/dayTabs/DayTabs';
import { usePlaylistsQuery } from '@/player/streams';
import { playlistDays } from '@/signals/routes';
import { NewActionSheetPlaylist } from './NewActionSheetPlaylist';
import { PlaylistTabScreen } from './PlaylistTabScreen';

const offsets = playlistDays.map((daysInPast) => -daysInPast);

const getRouteName = (offset: number): string => `Playlist-${Math.abs(offset)}`;

/** The tracks that a stream has played today and on the six days before. */
export const PlaylistTabNavigator = () => {
  const { name, params } = useRoute();
  const { data: streams } = usePlaylistsQuery();
  const { streamUUID = streams?.[0]?.uuid } = (params ?? {}) as { streamUUID?: string };
  return (
    <>
      <Background />
      <DayTabs
        offsets={offsets}
        getRouteName={getRouteName}
        isCovering={name === 'PlaylistMenu'}
        renderDay={(date, { insets, onScroll }) => (
          <PlaylistTabScreen
            date={date}
            streamUUID={streamUUID}
            insets={insets}
            onScroll={onScroll}
          />
        )}
      />
      <NewActionSheetPlaylist />
    </>
  );
};
