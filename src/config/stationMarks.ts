import { toDay } from './stationTime';

/** The Christmas logo is shown only in this year. The dates are in the station's time zone. */
const season = { theme: 'qrx2', mark: 'qrx2-christmas', first: '2024-12-09', last: '2024-12-20' };

/** The first day of Vivanto's current logo animation. */
const vivantoSince = '2021-04-01';

/** The key of the logo that a station shows today. */
export const getLogoKey = (themeId: string): string => {
  const today = toDay(Date.now());
  const isSeason = season.first <= today && today <= season.last;
  return themeId === season.theme && isSeason ? season.mark : themeId;
};

/** The key of today's opening animation; not every station has one. */
export const getOpeningKey = (themeId: string): string =>
  themeId === 'vivanto' && toDay(Date.now()) < vivantoSince
    ? 'vivanto-earlier'
    : getLogoKey(themeId);
