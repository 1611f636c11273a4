import { getLastModified } from '@/api/lastModified';
import { type CDSDocument } from '@/api/model';
import { sophoraIDfromUrl } from '@/api/urlToTeaser';
import { toStationDate } from '@/config/stationDate';
import { type ScreenTrackingParams } from '@/tracking/pages';

const getContentId = (shareLink?: string): string => {
  try {
    return sophoraIDfromUrl(shareLink);
  } catch {
    return '';
  }
};

/** The analytics service expects the time as hour and second. */
export const getLastUpdate = (item: CDSDocument): string => {
  const date = toStationDate(getLastModified(item));
  return date.isValid ? date.toFormat('dd.MM.yyyy hh:ss') : '';
};

/** The tracking data of a document's page. */
export const getDisplayParams = (item: CDSDocument): ScreenTrackingParams => ({
  param1: item.title,
  sophoraId: getContentId(item.shareLink),
  contentCreator: 'QRX',
  lastEditoralUpdate: getLastUpdate(item),
});
