import { toPlainLine } from '@/components/richText/writtenMarkup';
import { type MediaTypeProviderProps, TeaserTypeEnum } from '@/teasers/types';

/** The teaser text. By default only the normal layout has room for it. */
export const getTextSubTitle = ({
  item,
  teaserType,
  hideSubTitle = teaserType !== TeaserTypeEnum.TEASER_NORMAL,
}: MediaTypeProviderProps): string | undefined =>
  hideSubTitle ? undefined : item.teaserText?.map(toPlainLine).join(',');
