import { useNavigation } from '@react-navigation/native';
import { type DetailParams } from '@/signals/routes';

type DetailNavigation = {
  navigate: <Name extends keyof DetailParams>(name: Name, params: DetailParams[Name]) => void;
};

/** The navigation of a tab, whose stack holds the detail pages. */
export const useDetailNavigation = () => useNavigation<DetailNavigation>();
