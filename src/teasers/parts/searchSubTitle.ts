import { DateTime } from 'luxon';
import { type CDSDocument } from '@/api/model';
import { timezone } from '@/config/buildConstants';

/** What kind of hit this is in a search, and from when. */
export const getSearchSubTitle = (
  kind: 'Audio' | 'Video',
  { broadcastTime }: CDSDocument,
): string => {
  const date = DateTime.fromMillis(broadcastTime || Number.NaN, { zone: timezone });
  return date.isValid ? `${kind}: ${date.toFormat('dd.MM.yyyy')}` : kind;
};
