/*
 * Builds the native stack that starts with the Discover screen and adds the detail screens from
 * the shared table. All of them get the options of the tab stacks, with a transition for the
 * platform laid over these.
 */
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { Platform } from 'react-native';
import { renderDetailScreens } from '@/navigation/detailScreens';
import { mainPageOptions } from '@/navigation/mainPageOptions';
import { useScreenTable } from '@/navigation/screenTable';
import { tabStackOptions } from '@/navigation/stackOptions';
import { DiscoverScreen } from './DiscoverScreen';

/**
 * The detail screens come from a table at run time, so the type accepts any route name with
 * optional parameters.
 */
const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

const transition: NativeStackNavigationOptions =
  Platform.OS === 'ios'
    ? { animation: 'simple_push', animationDuration: 200 }
    : { animation: 'none' };

/**
 * The transition is spread last, so its animation wins over one in `tabStackOptions`.
 */
const stackOptions: NativeStackNavigationOptions = { ...tabStackOptions, ...transition };

/** The app's home, and the pages that open on top of it. */
export const DiscoverStackNavigator = () => {
  const screens = useScreenTable();
  // The detail screens come from a plain function call: a navigator accepts only screens, groups
  // and fragments as direct children, not a component that wraps them.
  return (
    <Stack.Navigator screenOptions={stackOptions}>
      <Stack.Screen name="Discover" component={DiscoverScreen} options={mainPageOptions} />
      {renderDetailScreens(Stack, screens)}
    </Stack.Navigator>
  );
};
