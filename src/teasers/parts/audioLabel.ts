/*
 * Joins position, programme, title and remaining time with dashes. Index 0 in a list of 5 starts
 * the label with `Element 1 von 5, Audio Beitrag`, followed by the programme in capitals.
 */
import { type MediaTypeProviderProps } from '@/teasers/types';
import { useRemainingTime } from './duration';
import { getPositionText } from './positionText';

/** An audio's card, as read by a screen reader. */
export const useAudioLabel = ({ item, index, itemLength }: MediaTypeProviderProps): string => {
  const { audioTitle, programmeName = '', title = '' } = item;
  const a11yTeaserCount = getPositionText(index, itemLength);
  return [
    `${a11yTeaserCount}, Audio Beitrag, ${programmeName.toUpperCase()}`,
    audioTitle || title,
    `verbleibende Zeit ${useRemainingTime(item)}`,
  ].join(' - ');
};
