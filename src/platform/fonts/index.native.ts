/*
 * Bundles the app's font files and loads the listed ones through Expo, under the family names that
 * the caller gives.
 */
import { loadAsync } from 'expo-font';
import { type Fonts } from './types';

export const fonts: Fonts = {
  files: {
    plain: require('@/assets/fonts/text-plain.ttf'),
    bold: require('@/assets/fonts/text-bold.ttf'),
    extraBold: require('@/assets/fonts/text-extrabold.ttf'),
    icons: require('@/assets/fonts/iconfont.ttf'),
  },
  // A family listed twice keeps its last file.
  load: (list) => loadAsync(Object.fromEntries(list.map(({ family, file }) => [family, file]))),
};
