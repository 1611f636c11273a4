/*
 * Shows a preview of the last tracks and a button to the full playlist page, but only for a live
 * stream that has a playlist of its own. The current track's uuid decides both: it is looked up
 * among the queried playlists, and it is handed to the page that the button opens.
 */
import { View } from 'react-native';
import { ICON_FONT } from '@/components/icons/iconNames';
import { translateTemplateString } from '@/components/text/templateString';
import { selectMaxiPlayerScreenTexts } from '@/config/screenSelectors';
import { useScreenTable } from '@/navigation/screenTable';
import { useCurrentTrack } from '@/player/hooks';
import { usePlaylistsQuery } from '@/player/radio/streams';
import { navigate } from '@/signals/navigation';
import { openInTab } from '@/signals/pages';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setSelectedPlaylist } from '@/store/slices/tempSlice';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { MaxiPlayerNavigationTeaser } from './MaxiPlayerNavigationTeaser';

const useOpenPlaylist = (streamUUID?: string) => {
  const dispatch = useAppDispatch();
  // The selection is stored before the navigation starts, so the store already holds the new
  // stream when the page opens. The same uuid also travels in the innermost route params.
  return (): void => {
    // The page's report contains the stream.
    dispatch(setSelectedPlaylist(streamUUID));
    openInTab('PlaylistTab', () =>
      navigate('Home', {
        screen: 'PlaylistTab',
        params: { screen: 'Playlist', params: { screen: 'Playlist-0', streamUUID } },
      }),
    );
  };
};

/** The last tracks of a live stream, and the way to the full list. */
export const PlayerPlaylist = ({ inset }: { inset: number }) => {
  const { PlaylistPreview } = useScreenTable();
  const { currentTrack, isLiveStream } = useCurrentTrack();
  const texts = useAppSelector(selectMaxiPlayerScreenTexts);
  const styles = useThemedStyles(createStyles);
  // Hooks must run in the same order on every render, so this stands above the early return. The
  // uuid can still be undefined here, but the button that uses the handler is drawn only after the
  // check below.
  const handlePressPlaylist = useOpenPlaylist(currentTrack?.uuid);
  // Until the query has data, lists is undefined and the check below returns null, so the block
  // appears only once a matching playlist is known.
  const { data: lists } = usePlaylistsQuery();
  // Guest streams and talk have none: the page would show the list of the station's first stream.
  if (!isLiveStream || !lists?.some(({ uuid }) => uuid === currentTrack?.uuid)) return null;
  return (
    <View style={[styles.block, { paddingHorizontal: inset }]}>
      <PlaylistPreview />
      <MaxiPlayerNavigationTeaser
        title={texts.playlistTeaserHeader}
        buttonIcon={ICON_FONT.TAB_PLAYLIST_ACTIVE}
        buttonText={translateTemplateString(texts.playlistTeaserButton, {
          streamname: currentTrack?.title ?? '',
        })}
        onPress={handlePressPlaylist}
        shouldCloseMaxiplayer
      />
    </View>
  );
};

const createStyles = createStationStyle(({ theme }) => ({
  default: { block: { gap: theme.padding.xlarge } },
}));
