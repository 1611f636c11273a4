import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { HeaderLogo } from '@/components/images/HeaderLogo';
import { selectEbboConfig } from '@/config/selectors';
import { type TabParams } from '@/signals/routes';
import { useAppSelector } from '@/store/hooks';
import { mainPageOptions } from './mainPageOptions';
import { useScreenTable } from './screenTable';
import { tabStackOptions } from './stackOptions';

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

/** A tab that the station doesn't show can still be opened by a link, and then needs a title. */
const titles: Partial<Record<keyof TabParams, string>> = {
  PlaylistTab: 'Playlist',
  ProgrammTab: 'Programm',
  ContactTab: 'Kontakt',
};

const useTabLabel = (tab: keyof TabParams): string | undefined =>
  useAppSelector(selectEbboConfig).tabConfiguration_v2.tabs.find(
    ({ routeName }) => routeName === tab,
  )?.label ?? titles[tab];

type PlainTabStackProps = {
  tab: keyof TabParams;
  first: 'Playlist' | 'Epg' | 'Contact';
  options?: NativeStackNavigationOptions;
};

/** The stack of a tab with a single page. */
const PlainTabStack = ({ tab, first, options }: PlainTabStackProps) => {
  const screens = useScreenTable();
  const title = useTabLabel(tab);
  return (
    <Stack.Navigator screenOptions={tabStackOptions}>
      <Stack.Screen
        name={first}
        component={screens[first]}
        // From the start, not with the page's code: the logo would vanish and return.
        options={{ title, headerLeft: () => <HeaderLogo />, ...options }}
      />
    </Stack.Navigator>
  );
};

export const PlaylistStackNavigator = () => (
  <PlainTabStack tab="PlaylistTab" first="Playlist" options={mainPageOptions} />
);
export const EpgStackNavigator = () => <PlainTabStack tab="ProgrammTab" first="Epg" />;
export const ContactStackNavigator = () => <PlainTabStack tab="ContactTab" first="Contact" />;
