import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { Page } from '@/components/layout/Page';
import { DayTabs } from '@/navigation/dayTabs/DayTabs';
import { useHasStreamChoice } from '@/navigation/dayTabs/PlaylistHeader';
import { useListedStream } from '@/player/radio/streams';
import { playlistDays } from '@/signals/routes';
import { useAppDispatch } from '@/store/hooks';
import { setSelectedPlaylist } from '@/store/slices/tempSlice';
import { NewActionSheetPlaylist } from './NewActionSheetPlaylist';
import { PlaylistTabScreen } from './PlaylistTabScreen';

const offsets = playlistDays.map((daysInPast) => -daysInPast);

const getRouteName = (offset: number): string => `Playlist-${Math.abs(offset)}`;

type Navigation = {
  isFocused: () => boolean;
  setParams: (params: object) => void;
  getParent: (name: 'MainTabNav') => AppTabs | undefined;
};
type AppTabs = { addListener: (type: 'tabPress', listener: () => void) => () => void };

/**
 * The player can open the list of any stream. Where the listener can't choose another one, the next
 * visit shows the station's own list again.
 */
const useReturnToOwnList = (chosenUuid?: string): void => {
  const navigation = useNavigation<Navigation>();
  const dispatch = useAppDispatch();
  const isStuck = !useHasStreamChoice() && chosenUuid !== undefined;
  useEffect(() => {
    if (!isStuck) return undefined;
    return navigation.getParent('MainTabNav')?.addListener('tabPress', () => {
      if (navigation.isFocused()) return;
      dispatch(setSelectedPlaylist(undefined));
      navigation.setParams({ streamUUID: undefined, screen: undefined });
    });
  }, [dispatch, isStuck, navigation]);
};

/** The tracks that a stream has played today and on the six days before. */
export const PlaylistTabNavigator = () => {
  const { name, params } = useRoute();
  const { streamUUID } = (params ?? {}) as { streamUUID?: string };
  const stream = useListedStream(streamUUID);
  const dispatch = useAppDispatch();
  // The page's events name its stream. After a reload, the first one is sent too early for that.
  useEffect(() => {
    if (streamUUID) dispatch(setSelectedPlaylist(streamUUID));
  }, [dispatch, streamUUID]);
  useReturnToOwnList(streamUUID);
  return (
    <Page>
      <DayTabs
        title="Playlist"
        offsets={offsets}
        getRouteName={getRouteName}
        isInSideMenu={name === 'PlaylistMenu'}
        renderDay={(date, page) => (
          <PlaylistTabScreen {...page} date={date} streamUUID={stream?.uuid} />
        )}
      />
      <NewActionSheetPlaylist />
    </Page>
  );
};
