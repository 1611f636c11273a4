import { readDate } from '@/components/a11y/utils';
import { placeholderTranslator } from '@/config/placeholders';
import { selectGeneralScreenA11yTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { type MediaTypeProviderProps } from '@/teasers/types';

/** A programme's card, as read by a screen reader. */
export const useProgrammeLabel = (props: MediaTypeProviderProps): string => {
  const { item, index = 0, itemLength = 0 } = props;
  const { podcastTeaser } = useAppSelector(selectGeneralScreenA11yTexts);
  const data = { title: item.title, index: index + 1, length: itemLength };
  const date = readDate(item.broadcastTime);
  return [placeholderTranslator(podcastTeaser, data), date && `Neueste Folge: ${date}`]
    .filter(Boolean)
    .join(', ');
};
