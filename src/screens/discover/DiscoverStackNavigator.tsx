import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { Platform, View } from 'react-native';
import { HeaderLogo } from '@/components/images/HeaderLogo';
import { renderDetailScreens } from '@/navigation/detailScreens';
import { Burger } from '@/navigation/HeaderButtons';
import { useScreens } from '@/navigation/screenTable';
import { tabStackOptions } from '@/navigation/stackOptions';
import { UpdatedProgrammesListIndicator } from '@/navigation/UpdatedProgrammesListIndicator';
import { DiscoverScreen } from './DiscoverScreen';

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

const transition: NativeStackNavigationOptions =
  Platform.OS === 'ios'
    ? { animation: 'simple_push', animationDuration: 200 }
    : { animation: 'none' };

const stackOptions: NativeStackNavigationOptions = { ...tabStackOptions, ...transition };

const discoverOptions: NativeStackNavigationOptions = {
  headerLeft: () => <HeaderLogo />,
  headerRight: () => (
    <View>
      <Burger />
      <UpdatedProgrammesListIndicator />
    </View>
  ),
};

/** The app's home, and the pages that open on top of it. */
export const DiscoverStackNavigator = () => {
  const getScreen = useScreens();
  return (
    <Stack.Navigator screenOptions={stackOptions}>
      <Stack.Screen name="Discover" component={DiscoverScreen} options={discoverOptions} />
      {renderDetailScreens(Stack, getScreen)}
    </Stack.Navigator>
  );
};
