import { type Route } from '@react-navigation/native';
import { addDays, toDay } from '@/config/stationTime';
import { store } from '@/store/store';
import { type ScreenTrackingParams } from './pages';
import { trackPageDisplay } from './screens';
import { TRACKING_SCREEN_NAMES as names } from './tables';

type PlaylistInfo = { playlistStation?: string; dayDiff?: string };
type CurrentRoute = Pick<Route<string>, 'name'> & { params?: object };
type Tracked = [screenName: string, params?: ScreenTrackingParams];

const trackedRoutes: Readonly<Record<string, Tracked>> = {
  Discover: [names.DISCOVER_SCREEN, { contentCreator: 'QRX' }],
  Settings: [names.SETTINGS_SCREEN],
  SideMenuStacked: [names.SIDEMENU_SCREEN],
  TrafficDetailScreen: [names.TRAFFIC_NRW],
  TrafficPersonalizedDetailScreen: [names.TRAFFIC_MYROUTE],
  TrafficSettings: [names.TRAFFIC_SETTINGS],
  WeatherSettings: [names.WEATHER_SETTINGS],
  AudioFav: [names.AUDIO_FAVORITES_SCREEN],
  SendungenFav: [names.PODCAST_FAVORITES_SCREEN],
  SendungenList: [names.FAVORITES_ALL_SCREEN, { contentCreator: 'QRX' }],
  QuasslPrivacy: [names.PRIVACY_SCREEN],
  QuasslProfile: [names.MESSENGER_PROFILE],
  Contact: [names.CONTACT_SCREEN],
};

/** Each weather place and each guide day has its own route name, so no table can list them. */
const getDynamicPage = ({ name, params }: CurrentRoute): Tracked | undefined => {
  const { trackingScreenName, label } = (params ?? {}) as {
    trackingScreenName?: string;
    label?: string;
  };
  if (trackingScreenName === 'WeatherDetail') {
    // Of two places with the same name, one has its id in the route's name.
    return [names.WEATHER_PERSONALIZED, { param1: label ?? name }];
  }
  if (trackingScreenName === 'Epg') {
    // A day's route, such as "Epg--1", counts from today, also in a tab restored on another day.
    const day = addDays(toDay(Date.now()), Number(name.slice('Epg-'.length)));
    return [names.EPG_SCREEN, { param1: name, param2: day }];
  }
  return undefined;
};

const getTrackedPage = (
  route: CurrentRoute,
  playlist: PlaylistInfo | undefined,
  previous: CurrentRoute | undefined,
): Tracked | undefined => {
  if (route.name.startsWith('Playlist')) {
    const { playlistStation = '', dayDiff = '0' } = playlist ?? {};
    return [names.PLAYLIST_SCREEN, { param1: playlistStation, param2: dayDiff }];
  }
  if (route.name === 'QuasslMessenger') {
    const { isPrivacyChecked } = store.getState().messengerProfile;
    return [isPrivacyChecked ? names.MESSENGER_SCREEN : names.PRIVACY_SCREEN];
  }
  if (route.name === 'Overview') {
    const { title } = (route.params ?? {}) as { title?: string };
    return [names.OVERVIEW, { param1: title, param2: previous?.name }];
  }
  return trackedRoutes[route.name] ?? getDynamicPage(route);
};

/** Reports the page of a route; many routes have no page to report. */
export const trackNavigationChange = (
  route: CurrentRoute,
  playlist?: PlaylistInfo,
  previous?: CurrentRoute,
): void => {
  const page = getTrackedPage(route, playlist, previous);
  if (page) trackPageDisplay(...page);
};
