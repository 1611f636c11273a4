/*
 * Defines the app's outermost stack: the tabs as `Home`, without a header, and the pages that open
 * above them. Options add up from the navigator through nested groups to the single page, and the
 * innermost value wins. Pages go through `renderPage`, which also works out a title size from the
 * page's own options. Phones draw the system's header, a browser gets the app's own, and the
 * messenger uses the app's own on both.
 */
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { Platform, useWindowDimensions, View } from 'react-native';
import { useHeaderInsets } from '@/components/layout/headerInsets';
import { goBack } from '@/signals/navigation';
import { type RootStackParams } from '@/signals/routes';
import { useAppSelector } from '@/store/hooks';
import { getTextFactor } from '@/store/slices/globalSettingsSlice';
import { calcFS } from '@/theme/textScale';
import { useTheme } from '@/theme/theme';
import { Header } from './Header';
import { NavigationCloseButton } from './HeaderButtons';
import { HeaderLeftBack } from './HeaderParts';
import { MainTabNavigator } from './MainTabNavigator';
import { useScreenTable } from './screenTable';
import { getTitleWidth } from './titleWidth';

const Stack = createNativeStackNavigator<RootStackParams>();

const isIos = Platform.OS === 'ios';

/**
 * Spread this object instead of writing the arrow anew: `useTitleStyle` recognises pages with the
 * word beside the arrow by comparing `headerLeft` with this very function.
 */
const back: NativeStackNavigationOptions = {
  headerLeft: () => <HeaderLeftBack onPress={goBack} />,
  headerBackVisible: false,
};

/**
 * An element that renders nothing, rather than undefined, which `BrowserHeader` would replace with
 * its back arrow.
 */
const noBack: NativeStackNavigationOptions = {
  headerLeft: () => null,
  headerBackVisible: false,
};

type StackHeaderProps = Parameters<NonNullable<NativeStackNavigationOptions['header']>>[0];

/** A browser has no system header, so pages above the tabs get the app's own header. */
const BrowserHeader = ({ options, ...props }: StackHeaderProps) => {
  // `Header` normally lies over the page with an absolute position and takes no space, so the
  // wrapper reserves its height.
  const { headerInset } = useHeaderInsets();
  // The default applies only to an undefined `headerLeft`. The system's own arrow is missing in a
  // browser, so pages such as `Developer`, which set nothing, get one here.
  const { headerLeft = () => <HeaderLeftBack onPress={goBack} /> } = options;
  // With `headerBackVisible` on, `Header` would draw a second arrow beside the one from
  // `headerLeft`.
  return (
    <View style={{ height: headerInset }}>
      <Header {...props} options={{ ...options, headerLeft, headerBackVisible: false }} />
    </View>
  );
};

/**
 * Empty on phones, so spreading it sets no `header` and leaves the system's in place.
 */
const browserHeader: NativeStackNavigationOptions =
  Platform.OS === 'web' ? { header: (props) => <BrowserHeader {...props} /> } : {};

const groups = {
  covering: {
    // Nested groups and pages inherit this button unless they set a `headerRight` of their own.
    headerRight: () => <NavigationCloseButton />,
    animation: isIos ? 'simple_push' : 'none',
    animationDuration: 200,
  },
  messenger: {
    // An iPhone's modal page would cover the notices, and keep the app's sheets from opening.
    presentation: isIos ? 'card' : 'modal',
    gestureEnabled: false,
    // The messenger's pages leave room for the header themselves.
    headerTransparent: true,
    // The height applies to the row of buttons and title; the safe area is still added above it.
    header: (props) => <Header {...props} headerHeight={60} />,
  },
  modal: { presentation: 'modal', ...noBack },
} satisfies Record<string, NativeStackNavigationOptions>;

/** At both ends of the system's header. */
const HEADER_SPACE = 16;
/** The widths of its buttons, without the word beside the arrow. */
const BACK_ARROW = 28;
/**
 * Equal to the width set in `NavigationCloseButton`; the two have to change together.
 */
const CLOSE_BUTTON = 40;

/** Systems cut a long title, or draw it over the buttons. It becomes smaller instead. */
const useTitleStyle = () => {
  const { width } = useWindowDimensions();
  const { fonts } = useTheme();
  const textFactor = useAppSelector(getTextFactor);
  // `getTitleWidth` gives a text's width relative to the font size, so multiplying by a size
  // yields points and dividing a space by it yields the largest size that fits.
  const backWidth = getTitleWidth('Zurück') * calcFS(fonts.sizes.baseplus, textFactor);
  return ({ title = '', headerLeft, headerRight }: NativeStackNavigationOptions) => {
    // Compares functions, not what they render: an identical arrow created elsewhere would count
    // as one without the word.
    const left = BACK_ARROW + (headerLeft === back.headerLeft ? backWidth : 0);
    // Pages with an option of their own have no button there.
    const right = headerRight ? 0 : CLOSE_BUTTON;
    // On a width of 390, with a word of 50 beside the arrow and a close button, 390 - 32 - 78 - 40
    // = 240 remains. A title with a relative width of 15 then gets size 16 instead of 18.
    const fitting = (width - 2 * HEADER_SPACE - left - right) / getTitleWidth(title);
    return {
      fontFamily: fonts.families.bold,
      fontSize: Math.min(calcFS(18, textFactor), fitting),
    };
  };
};

/** The system's header in the station's colours. */
const useThemedHeader = (): NativeStackNavigationOptions => {
  const { id, colors } = useTheme();
  const tints: Partial<Record<typeof id, string>> = {
    vivanto: 'white',
    orbela: colors.primaryColor,
  };
  // Stations that aren't in the table get black.
  const tint = tints[id] ?? 'black';
  return {
    ...browserHeader,
    headerStyle: { backgroundColor: colors.appBackground },
    headerTintColor: tint,
  };
};

export const MainModalNavigator = () => {
  const screens = useScreenTable();
  const { colors } = useTheme();
  const themed = useThemedHeader();
  const getTitleStyle = useTitleStyle();
  // Also spread into pages outside the group that uses it, since groups share nothing with their
  // siblings.
  const flat = { ...themed, headerShadowVisible: false };
  // The lists of days scroll below the header. From the start, or they would grow while they open.
  const aboveDays = { ...flat, ...noBack, headerTransparent: true };
  // Has to be called as a function: the navigator accepts only screens, groups and fragments as
  // children, not a component that wraps a screen. `getTitleStyle` sees just the options passed
  // here, not those of the groups, which is why a missing `headerRight` there stands for the
  // inherited close button.
  const renderPage = (
    name: Exclude<keyof RootStackParams, 'Home'>,
    options: NativeStackNavigationOptions,
  ) => (
    <Stack.Screen
      name={name}
      component={screens[name]}
      options={{ ...options, headerTitleStyle: getTitleStyle(options) }}
    />
  );
  // `Home` comes first and no initial route is named, so the stack starts with the tabs. The modal
  // group lies inside the covering one and keeps its close button and animation, while its own
  // options replace the rest.
  return (
    <Stack.Navigator
      screenOptions={{
        headerTitleAlign: 'center',
        contentStyle: { flex: 1, backgroundColor: colors.appBackground },
      }}
    >
      <Stack.Screen
        name="Home"
        component={MainTabNavigator}
        options={{ headerShown: false, contentStyle: { backgroundColor: 'transparent' } }}
      />
      {renderPage('Stories', {
        title: 'Story',
        headerShown: false,
        contentStyle: { backgroundColor: 'transparent' },
        presentation: 'transparentModal',
        animation: 'slide_from_bottom',
      })}
      <Stack.Group screenOptions={groups.covering}>
        {renderPage('WeatherDetail', { ...flat, ...noBack, title: 'Wetter' })}
        {renderPage('TrafficDetail', { ...flat, ...noBack, title: 'Verkehr' })}
        {renderPage('TeaserMessengerStack', groups.messenger)}
        {renderPage('PlaylistMenu', { ...aboveDays, title: 'Playlist' })}
        {renderPage('ProgramMenu', { ...aboveDays, title: 'Programm' })}
        <Stack.Group screenOptions={flat}>
          {renderPage('Settings', { ...back, title: 'Einstellungen' })}
          {renderPage('WeatherSettings', { ...back, title: 'Orte Verwalten' })}
          {renderPage('TrafficSettings', { ...back, title: 'Meine Strecke' })}
          {renderPage('RootMiniProfil', {
            ...back,
            title: 'Profil bearbeiten',
            // Removes the inherited close button. As the option is set, the title size also
            // reserves no space for it.
            headerRight: () => null,
          })}
          {renderPage('Developer', { title: 'Developer' })}
          {renderPage('MyDevice', { ...back, title: 'My Device' })}
          {renderPage('FeatureFlags', { title: 'FeatureFlags' })}
          {renderPage('Licenses', { ...back, title: 'Pakete' })}
        </Stack.Group>
        <Stack.Group screenOptions={{ ...themed, ...groups.modal }}>
          {renderPage('PrivacyPolicy', { title: 'Datenschutzhinweise' })}
          {renderPage('Imprint', { title: 'Impressum' })}
          {renderPage('Accessibility', { title: 'Barrierefreiheit' })}
        </Stack.Group>
        {renderPage('PrivacyPolicyNonModal', {
          ...themed,
          ...back,
          title: 'Datenschutzhinweise',
          // This page sits outside the `flat` and modal groups, so it brings colours and arrow
          // itself and drops the close button.
          headerRight: () => null,
        })}
      </Stack.Group>
    </Stack.Navigator>
  );
};
