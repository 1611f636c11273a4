import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';

/** Names the page in the browser's tab and history. The header keeps its own text, if it has one. */
export const usePageTitle = (title: string | undefined): void => {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    if (title) navigation.setOptions({ title });
  }, [navigation, title]);
};
