import { useWindowDimensions } from 'react-native';
import { useMaxTeaserWidth } from '@/teasers/teaserWidth';
import { useLook } from '@/theme/look';

/** A square that fills a tablet's screen would push its title out of view. */
const MOST_OF_HEIGHT = 0.6;

const useSideRoom = (): number => {
  const { theme, isTablet } = useLook();
  return (isTablet ? 4 : 2) * theme.padding.main;
};

/** Width of a large card; it changes with the window. */
export const useStageWidth = (isSingleTeaser = false): number =>
  useMaxTeaserWidth(isSingleTeaser) - useSideRoom();

/** The same for a square card, with the height of the shade behind its texts. */
export const useStageSquare = (isSingleTeaser = false): { width: number; shade: number } => {
  const { height } = useWindowDimensions();
  const { isTablet } = useLook();
  const full = useStageWidth(isSingleTeaser);
  const width = isTablet ? Math.min(full, Math.round(MOST_OF_HEIGHT * height)) : full;
  return { width, shade: 0.44 * (width + useSideRoom()) };
};
