import { type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { View } from 'react-native';
import { HeaderLogo } from '@/components/images/HeaderLogo';
import { Burger } from './HeaderButtons';
import { UpdatedProgrammesListIndicator } from './UpdatedProgrammesListIndicator';

/** The first pages of the large tabs stand below the station's logo. */
export const mainPageOptions: NativeStackNavigationOptions = {
  headerLeft: () => <HeaderLogo />,
  headerRight: () => (
    <View>
      <Burger />
      <UpdatedProgrammesListIndicator />
    </View>
  ),
};
