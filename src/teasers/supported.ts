import { type CDSDocument, type CDSTeaserSpecs, CDSTeaserTypeEnum } from '@/api/model';
import { isNGEnabled } from '@/config/getters';
import { getLegacyKeys, getProviderKey } from './dispatch';
import { providers } from './providers/providers';
import { legacyFamilies } from './Teaser';
import { mediaProviderTemplates } from './layouts/templates';
import { getTeaserTypeNGFromSpecs, TeaserTypeEnum } from './types';

type Row = { teaserSpecs?: CDSTeaserSpecs };

const hasLegacyFamily = (item: CDSDocument): boolean =>
  getLegacyKeys(item).some((key) => legacyFamilies[key] !== undefined);

/**
 * Whether a teaser of this document in this row would show anything. Lists leave the others out,
 * and a row without any teaser as a whole, so that no page shows gaps.
 */
export const isTeaserSupported = (item: CDSDocument, { teaserSpecs }: Row): boolean => {
  // The stream carousel draws bubbles whatever the configuration says.
  const isBanner = teaserSpecs?.teaserType === CDSTeaserTypeEnum.BannerTeaserListe;
  const key = isBanner || isNGEnabled() ? getProviderKey(item) : 'base';
  if (key === 'base') return hasLegacyFamily(item);
  const type = isBanner ? TeaserTypeEnum.STREAM_BUBBLE : getTeaserTypeNGFromSpecs(teaserSpecs);
  return providers[key] !== undefined && mediaProviderTemplates[type] !== undefined;
};
