import { type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { Burger } from './HeaderButtons';
import { Header } from './Header';

/** For stacks inside the tabs: the app's own header lies above the page. */
export const tabStackOptions: NativeStackNavigationOptions = {
  header: (props) => <Header {...props} />,
  headerTransparent: true,
  headerRight: () => <Burger />,
  contentStyle: { backgroundColor: 'transparent' },
};
