/*
 * Builds the tab navigator that fills `Home` in the root stack. The `tabs` list supplies names and
 * icons, and the components come from the screen table merged with the stacks defined in this
 * folder. The side menu is a tab too, but it is registered apart from the list, so whoever reads
 * `tabs` doesn't meet it.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { Platform, StyleSheet } from 'react-native';
import { ICON_FONT } from '@/components/icons/iconNames';
import { type TabParams } from '@/signals/routes';
import { BottomNavigation } from './BottomNavigation';
import { ContactStackNavigator, EpgStackNavigator, PlaylistStackNavigator } from './PlainTabStack';
import { useScreenTable } from './screenTable';
import { SideMenuStackNavigator } from './SideMenuStack';
import { TabBarIcon } from './TabBarIcon';

/**
 * The second type argument is the navigator's id and has to agree with the `id` prop below.
 */
const Tab = createBottomTabNavigator<TabParams, 'MainTabNav'>();

/**
 * The side menu is excluded because it has no icons, and adding it to the list would register it
 * twice.
 */
type TabEntry = {
  name: Exclude<keyof TabParams, 'SideMenuTab'>;
  /**
   * The order matters: the first icon is for the current tab, the second for the others.
   */
  icons: [focused: string, otherwise: string];
};

/** The tabs of the app, with their icons. */
export const tabs: TabEntry[] = [
  {
    name: 'DiscoverTab',
    icons: [ICON_FONT.TAB_DISCOVER_ACTIVE, ICON_FONT.TAB_DISCOVER_INACTIVE],
  },
  { name: 'SearchTab', icons: [ICON_FONT.TAB_SUCHE_AKTIV, ICON_FONT.TAB_SUCHE_INAKTIV] },
  { name: 'PlaylistTab', icons: [ICON_FONT.TAB_PLAYLIST_ACTIVE, ICON_FONT.TAB_PLAYLIST_INACTIVE] },
  { name: 'ProgrammTab', icons: [ICON_FONT.TAB_PROGRAM_ACTIVE, ICON_FONT.TAB_PROGRAM_INACTIVE] },
  { name: 'ContactTab', icons: [ICON_FONT.TAB_CONTACT_ACTIVE, ICON_FONT.TAB_CONTACT_INACTIVE] },
  {
    name: 'MessengerTab',
    icons: [ICON_FONT.TAB_MESSENGER_ACTIVE, ICON_FONT.TAB_MESSENGER_INACTIVE],
  },
];

/**
 * Typed by tab name through its keys; a tab missing here must have its component in the screen
 * table.
 */
const ownStacks = {
  PlaylistTab: PlaylistStackNavigator,
  ProgrammTab: EpgStackNavigator,
  ContactTab: ContactStackNavigator,
  SideMenuTab: SideMenuStackNavigator,
};

/**
 * Phones remove hidden tabs from the screen. A browser keeps them behind the current one, where
 * they would be visible, read out and focusable.
 */
const hidden = Platform.OS === 'web' ? ({ display: 'none' } as const) : null;

/** In a browser "back" goes through every visit of a tab; on phones through each tab once. */
const backBehavior = Platform.OS === 'web' ? 'fullHistory' : 'history';

/**
 * A tab is first rendered when it is visited and then frozen while another one is in front, which
 * saves renders but also holds back updates until it returns. The side menu turns freezing off and
 * so keeps updating in the background.
 */
export const MainTabNavigator = () => {
  // The own stacks are spread last, so they win if the screen table has an entry of the same name.
  const stacks = { ...useScreenTable(), ...ownStacks };
  return (
    <Tab.Navigator
      id="MainTabNav"
      initialRouteName="DiscoverTab"
      backBehavior={backBehavior}
      screenOptions={({ route, navigation }) => {
        // Options are worked out for each tab, so the current route is looked up and compared by
        // key. In a browser the others get `display: 'none'`; on phones both outcomes add nothing.
        const { routes, index } = navigation.getState();
        return {
          headerShown: false,
          lazy: true,
          freezeOnBlur: true,
          sceneStyle: [styles.scene, routes[index]?.key === route.key ? null : hidden],
        };
      }}
      tabBar={(props) => <BottomNavigation {...props} />}
    >
      {tabs.map(({ name, icons: [iconFocused, iconUnFocused] }) => (
        <Tab.Screen
          key={name}
          name={name}
          component={stacks[name]}
          options={{
            // The flag is true for a single entry, the messenger's, and lets the shared icon
            // component treat that tab differently.
            tabBarIcon: ({ focused, color }) => (
              <TabBarIcon
                focused={focused}
                color={color}
                iconFocused={iconFocused}
                iconUnFocused={iconUnFocused}
                isMessengerTab={name === 'MessengerTab'}
              />
            ),
          }}
        />
      ))}
      <Tab.Screen
        name="SideMenuTab"
        component={stacks.SideMenuTab}
        options={{ freezeOnBlur: false }}
      />
    </Tab.Navigator>
  );
};

/**
 * Together with the transparent content style of `Home` in the root stack, this lets whatever lies
 * behind the tabs show through.
 */
const styles = StyleSheet.create({ scene: { backgroundColor: 'transparent' } });
