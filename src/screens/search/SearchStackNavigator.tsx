/*
 * Builds the stack of the search tab, with the search as the first screen and the shared detail
 * screens after it. Detail pages therefore open on top of the search, which stays mounted below
 * them with its text and results.
 */
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { renderDetailScreens } from '@/navigation/detailScreens';
import { Header } from '@/navigation/Header';
import { mainPageOptions } from '@/navigation/mainPageOptions';
import { useScreenTable } from '@/navigation/screenTable';
import { tabStackOptions } from '@/navigation/stackOptions';

/**
 * The route names are plain strings, so the compiler doesn't notice a misspelt one.
 */
const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

const stackOptions: NativeStackNavigationOptions = {
  ...tabStackOptions,
  // Must come after the spread, to win over a header from the shared options.
  header: (props) => <Header {...props} isBlur={false} />,
};

/** The search, and the pages that open from its results. */
export const SearchStackNavigator = () => {
  const screens = useScreenTable();
  return (
    <Stack.Navigator screenOptions={stackOptions}>
      <Stack.Screen
        name="SearchScreen"
        component={screens.SearchScreen}
        options={{ ...mainPageOptions, title: 'Suche', headerTitle: '' }}
      />
      {renderDetailScreens(Stack, screens)}
    </Stack.Navigator>
  );
};
