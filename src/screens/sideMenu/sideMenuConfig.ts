import { type ComponentType } from 'react';
import { ICON_FONT } from '@/components/icons/iconNames';
import { type RouteName } from '@/signals/routes';
import { setOnboardingSlides } from '@/store/slices/globalSettingsSlice';
import { store } from '@/store/store';
import { SideMenuFontSizeSwitcher } from './SideMenuFontSizeSwitcher';
import { SideMenuUpdatedProgrammesIndicator } from './SideMenuUpdatedProgrammesIndicator';

export type SideMenuNavigation = {
  navigate: (route: RouteName, params?: object) => void;
  popToTop: () => void;
};

export type SideMenuEntry = {
  id: string;
  displayText: string;
  icon: string;
  /** The key of the heading among the menu's labels. */
  categoryId?: string;
  /** The heading's text, for rows that the configuration doesn't know. */
  categoryLabel?: string;
  /** A web page; ignored if there is a page of the app. */
  externalLink?: string;
  navigateto?: RouteName;
  params?: object;
  /** Shown below the label; handles its own touches. */
  component?: ComponentType;
  /** At the right end of the row. */
  badge?: ComponentType;
  onPress?: (navigation: SideMenuNavigation) => unknown;
};

export type LocalEntry = Partial<SideMenuEntry> & Pick<SideMenuEntry, 'id' | 'icon'>;

/** An empty list of seen slides brings the introduction back. */
const showIntroduction = ({ popToTop }: SideMenuNavigation): void => {
  popToTop();
  store.dispatch(setOnboardingSlides([]));
};

/**
 * All rows that the app supports. The configuration decides which are shown, and in which order.
 */
export const sideMenuConfig: readonly LocalEntry[] = [
  { id: 'weather', icon: ICON_FONT.WEATHER },
  { id: 'traffic', icon: ICON_FONT.TRAFFIC },
  { id: 'hilfe', icon: ICON_FONT.INFO },
  { id: 'termsOfUse', icon: ICON_FONT.TERMSOFUSE },
  { id: 'playlistmenu', icon: ICON_FONT.TAB_PLAYLIST_INACTIVE, navigateto: 'PlaylistMenu' },
  { id: 'program', icon: ICON_FONT.TAB_PROGRAM_INACTIVE, navigateto: 'ProgramMenu' },
  { id: 'settings', icon: ICON_FONT.SETTINGS, navigateto: 'Settings' },
  {
    id: 'profile',
    icon: ICON_FONT.USER_1,
    navigateto: 'QuasslProfile',
    params: { isSettingsProfile: true },
  },
  { id: 'impressum', icon: ICON_FONT.IMPRESSUM, navigateto: 'Imprint' },
  { id: 'dataProtection', icon: ICON_FONT.DATAPROTECTION, navigateto: 'PrivacyPolicy' },
  { id: 'barrierefreiheit', icon: ICON_FONT.A11Y, navigateto: 'Accessibility' },
  { id: 'onboarding', icon: ICON_FONT.INFO, onPress: showIntroduction },
  {
    id: 'devscreen',
    icon: ICON_FONT.DOTS,
    displayText: 'Developer Screen',
    navigateto: 'Developer',
  },
  { id: 'tippspiel', icon: ICON_FONT.TERMSOFUSE },
  { id: 'lastTitle', icon: ICON_FONT.TAB_PLAYLIST_INACTIVE },
  { id: 'favAudios', icon: ICON_FONT.FLAG_INACTIVE, navigateto: 'AudioFav' },
  {
    id: 'favSendungen',
    icon: ICON_FONT.ABONNIEREN,
    navigateto: 'SendungenFav',
    badge: SideMenuUpdatedProgrammesIndicator,
  },
  { id: 'fontSize', icon: ICON_FONT.TEXTFACTOR, component: SideMenuFontSizeSwitcher },
];
