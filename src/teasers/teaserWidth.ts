import { Dimensions, type ScaledSize, useWindowDimensions } from 'react-native';
import { getTheme } from '@/theme/currentTheme';
import { isTabletWindow } from '@/theme/look';
import { themes } from '@/theme/themes';

const PODCAST_WIDTH = 300;
const PHONE_MAX_WIDTH = 512;

/** Width of one legacy card, in points. */
export const getMaxTeaserWidth = (
  isSingleTeaser: boolean,
  kind?: 'podcast',
  window: Pick<ScaledSize, 'width' | 'height'> = Dimensions.get('window'),
): number => {
  if (kind === 'podcast') return PODCAST_WIDTH;
  const short = Math.min(window.width, window.height);
  if (!isTabletWindow(window.width)) {
    return Math.min(PHONE_MAX_WIDTH, short) - (isSingleTeaser ? 0 : 30);
  }
  const { tabletTeaserMinWidth, tabletTeaserMaxWidth } = themes[getTheme()].layout;
  const isLandscape = window.width >= window.height;
  // A small tablet's only card would otherwise be narrower than one of several.
  const single = Math.max(short - (isLandscape ? 50 : 300), tabletTeaserMinWidth);
  const several = isLandscape ? window.width / 3 : tabletTeaserMaxWidth;
  if (isSingleTeaser) return Math.round(single);
  return Math.min(Math.max(Math.round(short / 2 - 30), tabletTeaserMinWidth), several);
};

/** The same as a hook, which follows the device's rotation. */
export const useMaxTeaserWidth = (isSingleTeaser: boolean): number =>
  getMaxTeaserWidth(isSingleTeaser, undefined, useWindowDimensions());
