import { type createNativeStackNavigator } from '@react-navigation/native-stack';
import { type DetailParams } from '@/signals/routes';
import { type ScreenTable } from './screenTable';

type Stack = ReturnType<typeof createNativeStackNavigator<Record<string, object | undefined>>>;

/** The header names the kind of page; the browser's tab also learns what is on it. */
const details: { name: keyof DetailParams; headerTitle?: string }[] = [
  { name: 'Overview' },
  { name: 'SendungenList', headerTitle: 'Alle Sendungen' },
  { name: 'SendungDetail', headerTitle: 'Sendung' },
  { name: 'AudioDetail', headerTitle: 'Audio' },
  { name: 'StreamDetail', headerTitle: 'Stream' },
  { name: 'VideoDetail', headerTitle: 'Video' },
];

/** The pages that a tab opens on top of its first one; each tab has them in its own stack. */
export const renderDetailScreens = (Stack: Stack, screens: ScreenTable) => (
  <Stack.Group screenOptions={{ headerBackVisible: true }}>
    {details.map(({ name, headerTitle }) => (
      <Stack.Screen
        key={name}
        name={name}
        component={screens[name]}
        options={{ title: headerTitle, headerTitle }}
      />
    ))}
  </Stack.Group>
);
