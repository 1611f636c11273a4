/*
 * Lets the listener pick a stream from a sheet and writes the choice into the route's params. The
 * sheet's visibility comes from a shared observable, so code elsewhere can open it, while choosing
 * or closing sets it to false here. The choice isn't kept in local state: the new `streamUUID`
 * comes back through the route, and the marked row follows from it.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { ICON_FONT } from '@/components/icons/iconNames';
import { NewActionSheet } from '@/components/sheets/ActionSheet';
import { selectGeneralScreenTexts, selectPlaylistScreenTexts } from '@/config/screenSelectors';
import { useListedStream, usePlaylistsQuery } from '@/player/radio/streams';
import { type PlaylistStream } from '@/player/types';
import { useHasInetConnection } from '@/signals/connectivity';
import { playlistModalIsVisible$ } from '@/signals/playlistModal';
import { useObservable } from '@/signals/useObservable';
import { useAppSelector } from '@/store/hooks';
import { selectSelectedPlaylistDayDiff } from '@/store/slices/tempSlice';
import { trackNavigationChange } from '@/tracking/navigation';

const hide = (): void => playlistModalIsVisible$.next(false);

type StreamParams = { streamUUID?: string };

/**
 * Returns the handler for a chosen stream. It has to be a hook because it reads the navigation and
 * the selected day. Without a selected day it tracks "Playlist-0".
 */
const useChooseStream = () => {
  const navigation = useNavigation<{ setParams: (params: object) => void }>();
  const dayDiff = useAppSelector(selectSelectedPlaylistDayDiff) ?? '-0';
  return ({ uuid, name = '' }: PlaylistStream): void => {
    hide();
    trackNavigationChange({ name: `Playlist${dayDiff}` }, { playlistStation: name, dayDiff });
    // Keeps the selected day, even if the list was opened for a certain day.
    navigation.setParams({ streamUUID: uuid, screen: undefined });
  };
};

/** The sheet that selects the stream whose played tracks are listed. */
export const NewActionSheetPlaylist = () => {
  const isVisible = useObservable(playlistModalIsVisible$);
  const isOnline = useHasInetConnection();
  const { playlistSelectHeader } = useAppSelector(selectPlaylistScreenTexts);
  const { noConnection, noConnectionEmptyRoom } = useAppSelector(selectGeneralScreenTexts);
  const { data: streams = [] } = usePlaylistsQuery();
  // The route may have no params at all. `streamUUID` is then undefined, and `useListedStream`
  // decides which stream counts as listed.
  const { streamUUID } = (useRoute().params ?? {}) as StreamParams;
  const listed = useListedStream(streamUUID);
  const choose = useChooseStream();

  const actions = streams.map((stream) => {
    // Compares with the stream that is really listed, not with the param, so a row can be marked
    // before the listener has chosen one.
    const isChosen = stream.uuid === listed?.uuid;
    return {
      id: stream.uuid,
      label: stream.name ?? '',
      icon: isChosen ? ICON_FONT.RADIOBUTTON_FILLED : ICON_FONT.RADIOBUTTON_EMPTY,
      isChosen,
      handle: () => choose(stream),
    };
  });
  // Offline the sheet still opens, but without streams, and its label explains the missing
  // connection instead of asking for a choice.
  return (
    <NewActionSheet
      isVisible={isVisible}
      closeModal={hide}
      actionGroups={{
        icon: ICON_FONT.PLAYLIST_SWITCH,
        label: isOnline ? playlistSelectHeader : `${noConnection} - ${noConnectionEmptyRoom}`,
        actions: isOnline ? actions : [],
      }}
    />
  );
};
