import { type CDSDocument } from '@/api/model';
import { toPlainLine } from '@/components/richText/writtenMarkup';
import { useAppDispatch } from '@/store/hooks';
import { displayCopyContextMenu } from '@/store/slices/tempSlice';

/** A document's title and teaser text; empty without a teaser text, which is what people copy. */
const getTextToCopy = ({ title = '', teaserText = [] }: CDSDocument): string =>
  teaserText.some(Boolean) ? `${title}\n${teaserText.map(toPlainLine).join(' ')}` : '';

/** Offers a teaser's text for copying, after a long press. */
export const useCopyTeaser = (item: CDSDocument): (() => void) => {
  const dispatch = useAppDispatch();
  return () => {
    const string = getTextToCopy(item);
    if (string) dispatch(displayCopyContextMenu({ string }));
  };
};
