import { readStationTime } from '@/config/stationTime';
import type { CDSDocument } from './model';

/** The last change, which the service sends in milliseconds or as a text; NaN if it is unknown. */
export const getLastModified = ({ lastModified }: CDSDocument): number =>
  Number(lastModified || Number.NaN) || readStationTime(String(lastModified ?? ''));
