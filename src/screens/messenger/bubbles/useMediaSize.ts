import { useContentWidth } from './BubbleFrame';

/** The size of a picture or a video in the chat. */
export const useMediaSize = (): { width: number; height: number } => {
  const width = Math.round(0.6 * useContentWidth());
  return { width, height: Math.round((width * 9) / 16) };
};
