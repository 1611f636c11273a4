import { type CDSDocument, type CDSTeaserSpecs, CDSTeaserTypeEnum } from '@/api/model';
import { isNGEnabled } from '@/config/getters';
import { isStationStream } from '@/player/radio/streams';
import { getVideoUrl } from '@/player/media/videoData';
import { getLegacyFamily, getProviderKey, isStreamTeaser } from './dispatch';

type Row = { teaserSpecs?: CDSTeaserSpecs };

/** A video card without a video, or a stream card without its stream, has nothing to show. */
const hasLegacyCard = (item: CDSDocument): boolean => {
  const family = getLegacyFamily(item);
  if (family === 'video') return getVideoUrl(item) !== undefined;
  return family !== undefined && (!isStreamTeaser(item) || isStationStream(item.uuid));
};

/**
 * Whether a teaser of this document would show anything in this row. Lists leave out the others,
 * and rows without any teaser, so that pages have no gaps.
 */
export const isTeaserSupported = (item: CDSDocument, { teaserSpecs }: Row): boolean => {
  const key = getProviderKey(item);
  // Football leagues aren't cards: they fill a row of their own, in both generations.
  if (key === 'includeNetcast') return true;
  // The stream carousel draws bubbles whatever the configuration says.
  const isBanner = teaserSpecs?.teaserType === CDSTeaserTypeEnum.BannerTeaserListe;
  return ((isBanner || isNGEnabled()) && key !== 'base') || hasLegacyCard(item);
};
