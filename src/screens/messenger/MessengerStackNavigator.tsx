import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { Platform, View } from 'react-native';
import { HeaderLogo } from '@/components/images/HeaderLogo';
import { Header } from '@/navigation/Header';
import { Burger, NavigationCloseButton } from '@/navigation/HeaderButtons';
import { useScreenTable } from '@/navigation/screenTable';
import { tabStackOptions } from '@/navigation/stackOptions';
import { type MessengerStackParams } from '@/signals/routes';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import {
  selectHasProfileItems,
  updatePrivacyChecked,
  updateRegisterMethodEMailChecked,
} from '@/store/slices/messengerProfileSlice';
import { useTheme } from '@/theme/theme';
import { selectAdmittedRoutes } from './gate';
import { Phone } from './Phone';

const Stack = createNativeStackNavigator<MessengerStackParams>();

const stackOptions: NativeStackNavigationOptions = {
  ...tabStackOptions,
  gestureEnabled: false,
  animation: Platform.OS === 'ios' ? 'default' : 'none',
};

const pageOptions: NativeStackNavigationOptions = {
  title: 'Messenger',
  headerTitle: '',
  headerLeft: () => <HeaderLogo />,
  headerRight: () => (
    <View style={{ flexDirection: 'row', alignItems: 'center' }}>
      <Phone />
      <Burger />
    </View>
  ),
};

/** Leaving the registration withdraws the consent; the visible pages follow from that. */
const LeaveRegistration = () => {
  const dispatch = useAppDispatch();
  const leave = (): void => {
    dispatch(updateRegisterMethodEMailChecked(false));
    dispatch(updatePrivacyChecked(false));
  };
  return <NavigationCloseButton onPress={leave} />;
};

const options: Record<keyof MessengerStackParams, NativeStackNavigationOptions> = {
  QuasslMessenger: pageOptions,
  QuasslPrivacy: pageOptions,
  // With a title of its own, a browser's screen reader hears of this step and of the one after it.
  QuasslProfile: { ...pageOptions, title: 'Messenger: Profil' },
  QuasslMailRegistration: {
    title: 'Anmeldung',
    presentation: 'modal',
    headerLeft: () => null,
    headerRight: () => <LeaveRegistration />,
  },
};

const isSameList = (one: readonly string[], other: readonly string[]): boolean =>
  one.join() === other.join();

/**
 * The messenger and its registration. With `hideHeader` the surrounding page shows its own header.
 */
export const MessengerStackNavigator = ({ hideHeader = false }: { hideHeader?: boolean }) => {
  const screens = useScreenTable();
  const routes = useAppSelector(selectAdmittedRoutes, isSameList);
  const { appBackground } = useTheme().colors;
  const showMigrationHint = useAppSelector(selectHasProfileItems);
  const initialParams: Partial<MessengerStackParams> = {
    QuasslMessenger: { hideMiniPlayer: true },
    QuasslProfile: { showMigrationHint },
  };
  return (
    <Stack.Navigator
      screenOptions={{
        ...stackOptions,
        headerShown: !hideHeader,
        // Messages scroll below the header, so it needs a background.
        header: (props) => <Header {...props} backgroundColor={appBackground} />,
      }}
    >
      {routes.map((name) => (
        <Stack.Screen
          key={name}
          name={name}
          component={screens[name]}
          initialParams={initialParams[name]}
          options={options[name]}
        />
      ))}
    </Stack.Navigator>
  );
};

/** The messenger above another page, whose header leads back. */
export const TeaserMessengerStackNavigator = () => <MessengerStackNavigator hideHeader />;
