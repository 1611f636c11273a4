import { type CDSDocument } from '@/api/model';
import { toDateText } from '@/config/stationTime';

/** Kind and date of a search result. */
export const getSearchSubTitle = (
  kind: 'Audio' | 'Video',
  { broadcastTime }: CDSDocument,
): string => {
  const date = broadcastTime && toDateText(broadcastTime);
  return date ? `${kind}: ${date}` : kind;
};
