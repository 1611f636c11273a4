import { type MediaTypeProviderProps } from '@/teasers/types';
import { useRemainingTime } from './duration';
import { getPositionText } from './positionText';

/** An audio's card, as read by a screen reader. */
export const useAudioLabel = ({ item, index, itemLength }: MediaTypeProviderProps): string => {
  const { audioTitle, programmeName = '', title = '' } = item;
  return [
    `${getPositionText(index, itemLength)}, Audio Beitrag, ${programmeName.toUpperCase()}`,
    audioTitle || title,
    `verbleibende Zeit ${useRemainingTime(item)}`,
  ].join(' - ');
};
