/*
 * Builds the rows that the menu puts first for a screen reader: one for each visible tab that the
 * app knows, then one for the live stream. They don't pass through buildSideMenu, so they bring
 * their own texts and press handlers, and their categoryLabel serves groupEntries as the heading.
 * The sheet's ref comes from the screen and is only used at a press.
 */
import { type RefObject } from 'react';
import { ICON_FONT } from '@/components/icons/iconNames';
import { useScreenA11yTexts } from '@/components/a11y/utils';
import { type ActionSheetHandle } from '@/components/player/NewActionSheetStreams';
import { useHandlePressPlayLiveStream } from '@/components/player/useHandlePressPlayLiveStream';
import { station } from '@/config/buildConstants';
import { placeholderTranslator } from '@/config/placeholders';
import { selectEbboConfig } from '@/config/selectors';
import { tabs } from '@/navigation/MainTabNavigator';
import { togglePlay } from '@/player/playing/facade';
import { trackIsLiveStream } from '@/player/predicates';
import { isRegionMissing } from '@/player/radio/streams';
import { CurrentTrackObservable, PlayerIsPlayingStreamAndLive } from '@/player/subjects';
import { navigate } from '@/signals/navigation';
import { useObservable } from '@/signals/useObservable';
import { useAppSelector } from '@/store/hooks';
import { type SideMenuEntry } from './sideMenuConfig';

/** Starts and stops the live stream, whatever else has been played before. */
const useLiveStreamEntry = (sheet: RefObject<ActionSheetHandle | null>): SideMenuEntry => {
  const isPlaying = useObservable(PlayerIsPlayingStreamAndLive);
  // The defaults keep placeholderTranslator supplied with a string if a station has no such texts.
  const { playStream = '', stopStream = '' } = useScreenA11yTexts('sideMenuScreen');
  const chooseRegion = (): void => sheet.current?.show();
  // The same callback serves both ways: it is handed to the play handler here and called directly
  // in start.
  const play = useHandlePressPlayLiveStream(chooseRegion);
  const start = (): void => {
    // A region can be chosen without a connection too.
    if (isRegionMissing() && trackIsLiveStream(CurrentTrackObservable.value)) chooseRegion();
    else play();
  };
  // Label and action both depend on isPlaying from the same render, so a row that offers to stop
  // also stops. Only the other case goes through the question of the region.
  return {
    id: 'playerinSidemenu',
    categoryLabel: 'Livestream',
    icon: ICON_FONT.PLAY,
    displayText: placeholderTranslator(isPlaying ? stopStream : playStream, {
      station: station.toUpperCase(),
    }),
    onPress: () => (isPlaying ? togglePlay() : start()),
  };
};

/** A screen reader reaches the bars at the bottom last, so their actions are also offered here. */
export const useScreenReaderEntries = (
  sheet: RefObject<ActionSheetHandle | null>,
): SideMenuEntry[] => {
  const configured = useAppSelector(selectEbboConfig).tabConfiguration_v2.tabs;
  const liveStream = useLiveStreamEntry(sheet);
  // A tab yields a row only if it is visible in the configuration and its routeName is found among
  // the app's tabs; otherwise the empty list makes flatMap leave it out. The configured order is
  // kept.
  const pages = configured.flatMap(({ label, routeName, visible }): SideMenuEntry[] => {
    const tab = tabs.find(({ name }) => name === routeName);
    if (!visible || !tab) return [];
    // The tabs are screens within Home, so the target is named in two steps.
    const open = (): void => navigate('Home', { screen: tab.name });
    return [
      {
        id: label,
        categoryLabel: 'Navigation',
        displayText: label,
        icon: tab.icons[1],
        onPress: open,
      },
    ];
  });
  // The live stream has to stay last: the rows of the pages then form one unbroken group, and the
  // test picks it by that place.
  return [...pages, liveStream];
};
