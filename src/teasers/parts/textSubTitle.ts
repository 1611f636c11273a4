import { type MediaTypeProviderProps, TeaserTypeEnum } from '@/teasers/types';

/** The teaser text: only the normal layout has room for it, unless the row insists. */
export const getTextSubTitle = ({
  item,
  teaserType,
  hideSubTitle = teaserType !== TeaserTypeEnum.TEASER_NORMAL,
}: MediaTypeProviderProps): string | undefined =>
  hideSubTitle ? undefined : item.teaserText?.join(',');
