import { type CDSDocument } from '@/api/model';
import { toDateText } from '@/config/stationTime';

/** What kind of hit this is in a search, and from when. */
export const getSearchSubTitle = (
  kind: 'Audio' | 'Video',
  { broadcastTime }: CDSDocument,
): string => {
  const date = broadcastTime && toDateText(broadcastTime);
  return date ? `${kind}: ${date}` : kind;
};
