/*
 * Builds the label from a configured text, whose placeholders are filled with title, position and
 * list length, and adds the date of the newest episode if there is one.
 */
import { readDate } from '@/components/a11y/utils';
import { placeholderTranslator } from '@/config/placeholders';
import { selectGeneralScreenA11yTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { type MediaTypeProviderProps } from '@/teasers/types';

/** A programme's card, as read by a screen reader. */
export const useProgrammeLabel = (props: MediaTypeProviderProps): string => {
  const { item, index = 0, itemLength = 0 } = props;
  const { podcastTeaser } = useAppSelector(selectGeneralScreenA11yTexts);
  // Indexes start at 0, but the spoken position starts at 1.
  const data = { title: item.title, index: index + 1, length: itemLength };
  const a11yPodcastTeaser = placeholderTranslator(podcastTeaser, data);
  const date = readDate(item.broadcastTime);
  // An empty date stays falsy and is filtered out below, so no comma is left over.
  const a11yNewest = date && `Neueste Folge: ${date}`;
  return [a11yPodcastTeaser, a11yNewest].filter(Boolean).join(', ');
};
