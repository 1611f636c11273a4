import { DateTime } from 'luxon';
import { type CDSDocument } from '@/api/model';
import { timezone } from '@/config/buildConstants';

/** When a document was on air, by the station's clock; nothing where it has no such time. */
export const getBroadcastDate = ({ broadcastTime }: CDSDocument): DateTime | undefined => {
  const date = DateTime.fromMillis(broadcastTime ?? Number.NaN, { zone: timezone });
  return date.isValid ? date : undefined;
};
