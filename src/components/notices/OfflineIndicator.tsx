import { Platform, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useHasInetConnection } from '@/signals/connectivity';
import { useTheme } from '@/theme/theme';

/**
 * A coloured strip behind the status bar that shows that there is no connection. Android needs it
 * too, because its status bar no longer has a colour of its own.
 */
export const OfflineIndicator = () => {
  const hasConnection = useHasInetConnection();
  const { top } = useSafeAreaInsets();
  const { error } = useTheme().colors;
  if (hasConnection) return null;
  const height = Platform.OS === 'ios' && top > 20 ? top - 7 : top;
  return (
    <View
      style={{ position: 'absolute', top: 0, left: 0, right: 0, height, backgroundColor: error }}
    />
  );
};
