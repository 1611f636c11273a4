/*
 * Maps a row's "more" link to a route and its parameters, by media type. An overview keeps the
 * whole address, the detail page needs only the id at its end.
 */
import { CDSMediaTypeEnum } from '@/api/model';

type MoreTarget = { route: 'Overview' | 'SendungDetail'; params: Record<string, unknown> | null };

const getLastPathSegment = (address: string): string => {
  try {
    return new URL(address).pathname.split('/').at(-1) ?? '';
  } catch {
    return '';
  }
};

/** The page behind a row's "more"; its parameters are null when the address leads nowhere. */
export const getMoreTarget = (
  moreUrl: string,
  moreMediaType: CDSMediaTypeEnum | undefined,
  headline: string,
): MoreTarget | undefined => {
  switch (moreMediaType) {
    case CDSMediaTypeEnum.Uebersicht:
      return { route: 'Overview', params: { apiUrl: moreUrl, title: headline } };
    case CDSMediaTypeEnum.LabeledFilter:
    case CDSMediaTypeEnum.Beitrag: {
      const itemUUID = getLastPathSegment(moreUrl);
      return { route: 'SendungDetail', params: itemUUID ? { itemUUID } : null };
    }
    default:
      return undefined;
  }
};
