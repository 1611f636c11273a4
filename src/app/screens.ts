/*
 * Maps the route names to the components drawn for them, and settles for each page when its code
 * is loaded. Each `import()` stands inside a function handed to `lazily`, `rarely` or
 * `afterwards`, so its request starts only when that function is called. The stack navigators, the
 * mini player and the curtains are imported statically instead, and are there as soon as this
 * module runs. The loaders pick one named export from their module, because the wrappers expect a
 * promise of the component itself, not of the module.
 */
import { type ComponentType } from 'react';
import { HeaderButtonToCome } from '@/components/controls/HeaderButtonToCome';
import { afterwards, lazily } from '@/components/lazily';
import { MiniPlayer } from '@/screens/player/MiniPlayer';
import { PlayerCurtain } from '@/screens/player/PlayerCurtain';
import { type ScreenTable } from '@/navigation/screenTable';
import { DiscoverStackNavigator } from '@/screens/discover/DiscoverStackNavigator';
import { SearchStackNavigator } from '@/screens/search/SearchStackNavigator';
import { StoryCurtain } from '@/screens/stories/StoryCurtain';

/** For pages that most listeners never open: their code isn't fetched in advance. */
const rarely = (load: () => Promise<ComponentType>) => lazily(load, undefined, false);

// Each of these has two routes.
const guide = lazily(async () => (await import('@/screens/guide/EpgTabNavigator')).EpgTabNavigator);
/**
 * Wrapped once and entered twice, so `Playlist` and `PlaylistMenu` hold the same component object.
 * A separate call in each entry would set up two wrappers around one module.
 */
const playedTracks = lazily(
  async () => (await import('@/screens/playedTracks/PlaylistTabNavigator')).PlaylistTabNavigator,
);
/**
 * `PrivacyPolicy` and `PrivacyPolicyNonModal` share this one component. Its module also supplies
 * the accessibility and imprint pages. A module is loaded and run once, so after one of these
 * pages has been opened, the others find its code already there.
 */
const privacyPolicy = lazily(
  async () => (await import('@/screens/staticPages/StaticSite')).PrivacyPolicyScreen,
);

/**
 * The object is built as soon as this module runs, and reads `guide`, `playedTracks` and
 * `privacyPolicy` at that moment. They must therefore stay above it, because reading a `const`
 * before its declaration throws. The annotation lets the compiler check the entries against
 * `ScreenTable`. An entry's wrapper decides how it loads: `Licenses` goes through `rarely` and
 * isn't fetched in advance, `Imprint` takes the defaults of `lazily`, and `Stories` also hands
 * over `StoryCurtain` as the second argument.
 */
export const screens: ScreenTable = {
  Accessibility: lazily(
    async () => (await import('@/screens/staticPages/StaticSite')).AccessibilityScreen,
  ),
  Developer: rarely(
    async () => (await import('@/screens/developer/DeveloperScreen')).DeveloperScreen,
  ),
  FeatureFlags: rarely(
    async () => (await import('@/screens/developer/FeatureFlagsScreen')).FeatureFlagsScreen,
  ),
  Licenses: rarely(async () => (await import('@/screens/developer/LicensesScreen')).LicensesScreen),
  MyDevice: rarely(async () => (await import('@/screens/developer/MyDeviceScreen')).MyDeviceScreen),
  AudioDetail: lazily(
    async () => (await import('@/screens/programmes/AudioDetailScreen')).AudioDetailScreen,
  ),
  AudioFav: lazily(
    async () => (await import('@/screens/favourites/AudioFavScreenV2')).AudioFavScreenV2,
  ),
  Contact: lazily(async () => (await import('@/screens/contact/ContactScreen')).ContactScreen),
  Imprint: lazily(async () => (await import('@/screens/staticPages/StaticSite')).ImprintScreen),
  PrivacyPolicy: privacyPolicy,
  PrivacyPolicyNonModal: privacyPolicy,
  SendungenFav: lazily(
    async () => (await import('@/screens/favourites/SendungenFavScreenV2')).SendungenFavScreenV2,
  ),
  Settings: lazily(async () => (await import('@/screens/settings/SettingsScreen')).SettingsScreen),
  SideMenuStacked: lazily(
    async () => (await import('@/screens/sideMenu/SideMenuScreenV2')).SideMenuScreenV2,
  ),
  DiscoverTab: DiscoverStackNavigator,
  MiniPlayer,
  // Together with the code of its buttons, so that a press never has to wait for it.
  MaxiPlayerModal: afterwards(async () => {
    // Both requests start at once, so the wait is that of the slower one: with 300 ms and 500 ms
    // it is 500 ms, not 800 ms. The results keep the order of the list, so the player's module
    // must stay first for the destructuring to find it. The handlers' module is loaded but not
    // used here; a later import of it needs no new request. If either import fails, the whole
    // loader rejects, even when the player's own code has arrived.
    const [{ MaxiPlayerModal }] = await Promise.all([
      import('@/screens/player/MaxiPlayerModal'),
      import('@/teasers/actions/handlers'),
    ]);
    // Reached only when both modules are there. Returning before the second one had arrived would
    // show the player with buttons whose code is still on its way.
    return MaxiPlayerModal;
  }, PlayerCurtain),
  Epg: guide,
  ProgramMenu: guide,
  Playlist: playedTracks,
  PlaylistMenu: playedTracks,
  PlaylistPreview: lazily(
    async () => (await import('@/screens/playedTracks/PlaylistPreview')).PlaylistPreview,
  ),
  Overview: lazily(async () => (await import('@/screens/overview/OverviewScreen')).OverviewScreen),
  SearchScreen: lazily(async () => (await import('@/screens/search/SearchScreen')).SearchScreen),
  SearchTab: SearchStackNavigator,
  SendungDetail: lazily(
    async () => (await import('@/screens/programmes/SendungDetailScreen')).SendungDetailScreen,
  ),
  SendungenList: lazily(
    async () => (await import('@/screens/programmes/SendungenListScreen')).SendungenListScreen,
  ),
  Stories: lazily(
    async () => (await import('@/screens/stories/StoriesScreen')).StoriesScreen,
    StoryCurtain,
  ),
  StreamDetail: lazily(
    async () => (await import('@/screens/programmes/StreamDetailScreen')).StreamDetailScreen,
  ),
  TrafficDetail: lazily(
    async () => (await import('@/screens/traffic/TrafficTabNavigator')).TrafficTabNavigator,
  ),
  TrafficHeaderComponent: afterwards(
    async () => (await import('@/screens/traffic/TrafficHeaderComponent')).TrafficHeaderComponent,
    HeaderButtonToCome,
  ),
  TrafficSettings: lazily(
    async () => (await import('@/screens/traffic/TrafficSettingsScreen')).TrafficSettingsScreen,
  ),
  VideoDetail: lazily(
    async () => (await import('@/screens/programmes/VideoDetailScreen')).VideoDetailScreen,
  ),
  WeatherDetail: lazily(
    async () => (await import('@/screens/weather/WeatherDetailNavigator')).WeatherDetailNavigator,
  ),
  WeatherHeaderComponent: afterwards(
    async () => (await import('@/screens/weather/WeatherHeaderComponent')).WeatherHeaderComponent,
    HeaderButtonToCome,
  ),
  WeatherSettings: lazily(
    async () =>
      (await import('@/screens/weather/settings/WeatherSettingsScreen')).WeatherSettingsScreen,
  ),
  MessengerTab: lazily(
    async () =>
      (await import('@/screens/messenger/MessengerStackNavigator')).MessengerStackNavigator,
  ),
  TeaserMessengerStack: lazily(
    async () =>
      (await import('@/screens/messenger/MessengerStackNavigator')).TeaserMessengerStackNavigator,
  ),
  QuasslMessenger: lazily(
    async () =>
      (await import('@/screens/messenger/chat/QuasslMessengerScreen')).QuasslMessengerScreen,
  ),
  QuasslMailRegistration: lazily(
    async () =>
      (await import('@/screens/messenger/registration/QuasslMailRegistration'))
        .QuasslMailRegistration,
  ),
  QuasslPrivacy: lazily(
    async () => (await import('@/screens/messenger/consent/QuasslPrivacy')).QuasslPrivacy,
  ),
  QuasslProfile: lazily(
    async () => (await import('@/screens/messenger/profile/QuasslProfile')).QuasslProfile,
  ),
  RootMiniProfil: rarely(
    async () => (await import('@/screens/messenger/profile/MessengerProfile')).MessengerProfile,
  ),
  RelatedContent: lazily(async () => (await import('@/rows/RelatedContent')).RelatedContent),
};
