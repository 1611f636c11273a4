import { type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { HeaderLogo } from '@/components/images/HeaderLogo';
import { DiscoverScreenHeader } from './DiscoverScreenHeader';

/** The first pages of the main tabs show the station's logo in their header. */
export const mainPageOptions: NativeStackNavigationOptions = {
  headerLeft: () => <HeaderLogo />,
  headerRight: () => <DiscoverScreenHeader />,
};
