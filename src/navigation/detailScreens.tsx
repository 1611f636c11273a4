import { type createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ComponentType } from 'react';
import { type DetailParams, type RouteName } from '@/signals/routes';

type Stack = ReturnType<typeof createNativeStackNavigator<Record<string, object | undefined>>>;

const details: { name: keyof DetailParams; title?: string }[] = [
  { name: 'Overview' },
  { name: 'SendungenList', title: 'Alle Sendungen' },
  { name: 'SendungDetail', title: 'Sendung' },
  { name: 'AudioDetail', title: 'Audio' },
  { name: 'StreamDetail', title: 'Stream' },
  { name: 'VideoDetail', title: 'Video' },
];

/** The pages that a tab opens on top of its first one; each tab has them in its own stack. */
export const renderDetailScreens = (
  Stack: Stack,
  getScreen: (name: RouteName) => ComponentType,
) => (
  <Stack.Group screenOptions={{ headerBackVisible: true }}>
    {details.map(({ name, title }) => (
      <Stack.Screen key={name} name={name} component={getScreen(name)} options={{ title }} />
    ))}
  </Stack.Group>
);
