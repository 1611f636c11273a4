/*
 * Builds a card's spoken label from a configured template, the card's position in its row and its
 * title.
 */
import { escapeQuotes } from '@/components/a11y/utils';
import { placeholderTranslator } from '@/config/placeholders';
import { selectDiscoverScreenA11yTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { type LegacyTeaserProps } from '@/teasers/Teaser';

/** "Video Teaser 2 von 5 - Titel": kind and position of a card. */
export const useCardLabel = (
  name: 'teaserVideo' | 'teaserLink' | 'teaserMessenger',
  { index = 0, itemLength }: LegacyTeaserProps,
  title = '',
): string => {
  const template = useAppSelector(selectDiscoverScreenA11yTexts)[name];
  const text = escapeQuotes(title);
  // `index` counts from zero, so index 1 of 5 is read as 2 of 5. Without a length, or with a
  // length of 0, the position would mean nothing and the escaped title stands alone.
  return itemLength
    ? placeholderTranslator(template, { activeItem: index + 1, elements: itemLength, title: text })
    : text;
};
