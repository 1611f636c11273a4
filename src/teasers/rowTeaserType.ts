import { CDSTeaserSpecBooleanEnum, type CDSTeaserSpecs, CDSTeaserTypeEnum } from '@/api/model';
import { TeaserTypeEnum } from './types';

/** The layout that the editors chose for a row. */
export const getTeaserTypeNGFromSpecs = (specs?: CDSTeaserSpecs): TeaserTypeEnum => {
  const isHighlighted = specs?.teaserhighlighting === CDSTeaserSpecBooleanEnum.TRUE;
  switch (specs?.teaserType) {
    case CDSTeaserTypeEnum.TeaserLeiste:
      return TeaserTypeEnum.QUICK;
    case CDSTeaserTypeEnum.LinkListe:
      return isHighlighted ? TeaserTypeEnum.MINI_HIGHLIGHT : TeaserTypeEnum.MINI;
    case CDSTeaserTypeEnum.AufmacherTeaserListe:
      return isHighlighted ? TeaserTypeEnum.TEASER_STAGE_HIGHLIGHT : TeaserTypeEnum.TEASER_STAGE;
    case CDSTeaserTypeEnum.TeaserListe:
      return isHighlighted ? TeaserTypeEnum.TEASER_NORMAL_HIGHLIGHT : TeaserTypeEnum.TEASER_NORMAL;
    default:
      return TeaserTypeEnum.BASE;
  }
};

/**
 * The layout of a row's teasers. Rows without a layout of their own, such as the invitation to write
 * to the station, are drawn as large teasers.
 */
export const getRowTeaserType = (specs?: CDSTeaserSpecs): TeaserTypeEnum => {
  const type = getTeaserTypeNGFromSpecs(specs);
  return type === TeaserTypeEnum.BASE ? TeaserTypeEnum.TEASER_STAGE : type;
};
