import { type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { HeaderLogo } from '@/components/images/HeaderLogo';
import { DiscoverScreenHeader } from './DiscoverScreenHeader';

/** The first pages of the large tabs stand below the station's logo. */
export const mainPageOptions: NativeStackNavigationOptions = {
  headerLeft: () => <HeaderLogo />,
  headerRight: () => <DiscoverScreenHeader />,
};
