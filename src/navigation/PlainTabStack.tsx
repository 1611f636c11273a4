import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { selectEbboConfig } from '@/config/selectors';
import { type RouteName, type TabParams } from '@/signals/routes';
import { useAppSelector } from '@/store/hooks';
import { renderDetailScreens } from './detailScreens';
import { useScreens } from './screenTable';
import { tabStackOptions } from './stackOptions';

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

/** Tabs that a station doesn't show can still be opened by a link, and want a name then. */
const titles: Partial<Record<keyof TabParams, string>> = {
  SearchTab: 'Suche',
  PlaylistTab: 'Playlist',
  ProgrammTab: 'Programm',
  ContactTab: 'Kontakt',
  MessengerTab: 'Messenger',
};

const useTabLabel = (tab: keyof TabParams): string | undefined =>
  useAppSelector(selectEbboConfig).tabConfiguration_v2.tabs.find(
    ({ routeName }) => routeName === tab,
  )?.label ?? titles[tab];

type PlainTabStackProps = {
  tab: keyof TabParams;
  first: RouteName;
  hasDetails?: boolean;
};

/** The stack of a tab: its first page, and what can be opened on top of it. */
const PlainTabStack = ({ tab, first, hasDetails = false }: PlainTabStackProps) => {
  const getScreen = useScreens();
  const title = useTabLabel(tab);
  return (
    <Stack.Navigator screenOptions={tabStackOptions}>
      <Stack.Screen name={first} component={getScreen(first)} options={{ title }} />
      {hasDetails ? renderDetailScreens(Stack, getScreen) : null}
    </Stack.Navigator>
  );
};

export const SearchStackNavigator = () => (
  <PlainTabStack tab="SearchTab" first="SearchScreen" hasDetails />
);
export const PlaylistStackNavigator = () => <PlainTabStack tab="PlaylistTab" first="Playlist" />;
export const EpgStackNavigator = () => <PlainTabStack tab="ProgrammTab" first="Epg" />;
export const ContactStackNavigator = () => <PlainTabStack tab="ContactTab" first="Contact" />;
export const MessengerStackNavigator = () => (
  <PlainTabStack tab="MessengerTab" first="QuasslMessenger" />
);
