import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';

/**
 * Names the page in the browser's tab and history. If the header has a text of its own, it keeps it,
 * unless `isInHeader` is true.
 */
export const usePageTitle = (title: string | undefined, isInHeader = false): void => {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    if (title) navigation.setOptions(isInHeader ? { title, headerTitle: title } : { title });
  }, [navigation, title, isInHeader]);
};
