import { useContentWidth } from './BubbleFrame';

/** Of the place for a picture or a film. */
export const useMediaSize = (): { width: number; height: number } => {
  const width = Math.round(0.6 * useContentWidth());
  return { width, height: Math.round((width * 9) / 16) };
};
