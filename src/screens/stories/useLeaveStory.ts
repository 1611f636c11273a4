import { useNavigation } from '@react-navigation/native';
import { navigate } from '@/signals/navigation';

/** Returns to the page below the story. */
export const useLeaveStory = (): (() => void) => {
  const navigation = useNavigation();
  return () => {
    // A second press would also close the page below.
    if (!navigation.isFocused()) return;
    if (navigation.canGoBack()) navigation.goBack();
    else navigate('Home');
  };
};
